/**
 * Who stayed signed in sees the riders' screens first: they load while the rest of the first script still runs. `Boot` asks
 * for them again, and tells of a failure.
 */
if (localStorage.getItem('session.accessToken')) import('./SignedIn').catch(() => {});

export {};
