/**
 * Why an answer was dropped: who asked has signed out since, or somebody else has signed in. It ends what waited for the
 * answer, and that is all: nobody is there to read of it, so it is neither logged nor told.
 */
export class SessionEnded extends Error {
  override name = 'SessionEnded';
}

/** The same for a command that was not sent, since its rider has changed their mind: a newer one has taken its place. */
export class Superseded extends SessionEnded {
  override name = 'Superseded';
}

/** Passed to `catch` where nobody waits for the result: ignores a logout, and throws everything else again. */
export function ignoreSessionEnded(error: unknown): void {
  if (!(error instanceof SessionEnded)) throw error;
}
