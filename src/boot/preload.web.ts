/**
 * Preloads the signed-in screens of a rider with a session, while the first script still runs. `Boot` requests them
 * again, and reports a failure.
 */
if (localStorage.getItem('session.accessToken')) import('./SignedIn').catch(() => {});

export {};
