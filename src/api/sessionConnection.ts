import { SessionEnded } from '@/core/sessionEnded';

export interface SessionConnection {
  /** The id of the signed-in rider; empty while nobody is. */
  getRider(): string;
  /** Empty while nobody is signed in. */
  getAccessToken(): string;
  /**
   * Gives a token in place of the one that was refused; nothing when there is no session to renew. Where it fails, the
   * refused request fails for the same reason.
   */
  renewAccessToken(refused: string): Promise<string | null>;
}

let session: SessionConnection | undefined;

/** From now on requests to Brumo's own server speak for the signed-in rider, whose refused token is renewed. */
export function connectSession(connection: SessionConnection): void {
  session = connection;
}

/** Nothing until the application has started. */
export const connectedSession = (): SessionConnection | undefined => session;

/** Whose answers are welcome at the moment: the signed-in rider's id, or nothing. */
export const currentRider = (): string => session?.getRider() ?? '';

/** For work that goes past `http`, such as an upload: it rejects with `SessionEnded` when who began it has left by its end. */
export async function forCurrentRider<Result>(work: Promise<Result>): Promise<Result> {
  const requester = currentRider();
  await Promise.allSettled([work]);
  assertSameRider(requester);
  return work;
}

/** What a visitor asked for is welcome to whoever has signed in since. */
export function assertSameRider(requester: string | undefined): void {
  if (requester && requester !== currentRider()) throw new SessionEnded('Who asked for this has left');
}
