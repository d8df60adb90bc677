/**
 * Rejects what waits for a response when its rider has signed out, or somebody else has signed in. It is neither logged
 * nor shown, because nobody is there to read it.
 */
export class SessionEnded extends Error {
  override name = 'SessionEnded';
}

/**
 * Rejects a command that is not sent any more, because the rider replaced it with a newer one or deleted it. Like every
 * `SessionEnded`, it is neither logged nor shown.
 */
export class Superseded extends SessionEnded {
  override name = 'Superseded';
}

/** Passed to `catch` where nobody waits for the result: ignores a logout, and throws everything else again. */
export function ignoreSessionEnded(error: unknown): void {
  if (!(error instanceof SessionEnded)) throw error;
}
