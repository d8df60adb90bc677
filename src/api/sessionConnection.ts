import { SessionEnded } from '@/core/sessionEnded';

interface SessionConnection {
  /** The id of the signed-in rider; empty while nobody is. */
  getRiderId(): string;
  /** Empty while nobody is signed in. */
  getAccessToken(): string;
  /**
   * Resolves with a new token in place of the refused one, or with nothing when there is no session to refresh. If it
   * rejects, the refused request rejects with the same error.
   */
  refreshAccessToken(refused: string): Promise<string | null>;
}

let session: SessionConnection | undefined;

/** From now on, requests to Brumo's own server carry the rider's access token, which is refreshed when refused. */
export function connectSession(connection: SessionConnection): void {
  session = connection;
}

/** `undefined` until the application has started. */
export const connectedSession = (): SessionConnection | undefined => session;

/**
 * The id of the rider whose session this is, or an empty string. It decides whose data is kept, shown and sent; for the
 * id in what is sent there is `getCurrentUserId`.
 */
export const getSessionRiderId = (): string => session?.getRiderId() ?? '';

/**
 * For requests that do not use `http`, such as uploads: rejects with `SessionEnded` when their rider has signed out
 * before the end.
 */
export async function forCurrentRider<Result>(work: Promise<Result>): Promise<Result> {
  const requester = getSessionRiderId();
  await Promise.allSettled([work]);
  assertSameRider(requester);
  return work;
}

/** Throws `SessionEnded` when `requester` is not signed in any more. Requests without a rider are always accepted. */
export function assertSameRider(requester: string | undefined): void {
  if (requester && requester !== getSessionRiderId()) throw new SessionEnded('The requester has signed out');
}
