import { useSyncExternalStore } from 'react';
import { type ApiAction, pushApiAction } from '@/api/actions';
import shortId from '@/api/shortId';
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import { InviteStatus } from '@/model/community';
import type { UserClubRole } from '@/model/records';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { isEqual } from '@/store/domain/isEqual';

/** Something that was asked of a club, as long as the Realtime Database does not show it. */
export interface ClubChange {
  readonly type: ActionTypes;
  readonly clubId: string;
  /** Whose place in the club it is about, if it is about somebody's. */
  readonly userId?: string;
}

/** What there is below the clubs' path once a command is done. */
type Outcome = readonly (readonly [
  path: readonly string[],
  isSo: (value: unknown, before: unknown) => boolean,
])[];

const isThere = (value: unknown) => value !== null;
const isAway = (value: unknown) => value === null;
const standing = (value: unknown) => (value ?? {}) as UserClubRole;

/** By command. Riders read their own standing, and those who manage a club its lists. */
const outcomes: Readonly<Partial<Record<ActionTypes, (club: string, user: string) => Outcome>>> = {
  [ActionTypes.JOIN_CLUB]: (club, user) => [
    [
      ['user-roles', club, user],
      (value, before) =>
        Boolean(standing(value).role) ||
        standing(value).inviteStatus === InviteStatus.requestedJoin ||
        // Who is declined at once may never be seen as waiting.
        !isEqual(value, before),
    ],
  ],
  [ActionTypes.LEAVE_CLUB]: (club, user) => [[['user-roles', club, user], (value) => !standing(value).role]],
  [ActionTypes.INVITE_TO_CLUB]: (club, user) => [[['invites', club, user], isThere]],
  [ActionTypes.APPROVE_CLUB_INVITE]: (club, user) => [[['members', club, user], isThere]],
  [ActionTypes.DECLINE_CLUB_INVITE]: (club, user) => [
    [['pending', club, user], isAway],
    // Else somebody has let them in.
    [['members', club, user], isAway],
  ],
  [ActionTypes.PROMOTE_CLUB_MEMBER]: (club, user) => [[['member-roles', club, 'moderator', user], isThere]],
  [ActionTypes.DEMOTE_CLUB_MEMBER]: (club, user) => [
    [['member-roles', club, 'moderator', user], isAway],
    [['members', club, user], isThere],
  ],
  [ActionTypes.BAN_CLUB_MEMBER]: (club, user) => [[['banned', club, user], isThere]],
  [ActionTypes.UNBAN_CLUB_MEMBER]: (club, user) => [[['banned', club, user], isAway]],
  [ActionTypes.ARCHIVE_CLUB]: (club) => [[['directory', club, 'archived'], (value) => value === true]],
  [ActionTypes.UNARCHIVE_CLUB]: (club) => [[['directory', club, 'archived'], (value) => value !== true]],
};

/** The database may be this much slower than the answer. */
const LAG_MS = 5_000;
/** So long it may take to say that a refused command was not needed. */
const SECOND_OPINION_MS = 500;

/** Oldest first. A new list at each change. */
let underWay: readonly ClubChange[] = [];
/** The ids of the clubs that were changed from this device since the application began. */
const changed = new Set<string>();
const listeners = new Set<() => void>();

function setUnderWay(next: readonly ClubChange[]): void {
  underWay = next;
  for (const listener of listeners) listener();
}

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** All that is under way, for lists of clubs. */
export const useClubChanges = () => useSyncExternalStore(listen, () => underWay);

/** The newest command that is under way for a club, or for a rider's place in it: every button for it knows. */
export const useClubChange = (clubId: string, userId?: string) =>
  useSyncExternalStore(
    listen,
    () => underWay.findLast((change) => change.clubId === clubId && change.userId === userId)?.type,
  );

/** Whether what a search had found of a club may be out of date by what was done here. */
export const useWasChanged = (clubId: string) => useSyncExternalStore(listen, () => changed.has(clubId));

/**
 * Changes something about a club. It is done when the server or the database says so, whichever comes first: answers get
 * lost, and somebody else may have done the same. Rejects when neither does.
 */
export async function changeClub(
  action: ApiAction,
  // An id of its own: the answer to the last promotion may be lost, although the database has shown it. After a demotion the
  // next one would be taken for the same.
  send: () => Promise<unknown> = () => pushApiAction(action, undefined, shortId()),
): Promise<void> {
  const change = describe(action);
  changed.add(change.clubId);
  setUnderWay([...underWay, change]);
  const [shown, stopLooking] = lookFor(change);
  const end = () => {
    stopLooking();
    if (underWay.includes(change)) setUnderWay(underWay.filter((other) => other !== change));
  };
  void shown.then(end);
  try {
    await Promise.race([send(), shown]);
    setTimeout(end, LAG_MS);
  } catch (error) {
    const isDone = !(error instanceof SessionEnded) && (await isSoon(shown));
    end();
    if (!isDone) throw error;
  }
}

/** Commands name a club and its rider in several ways. */
function describe({ type, data }: ApiAction): ClubChange {
  const { clubId, club, _id, user } = data as {
    readonly clubId?: string;
    readonly club?: { readonly _id: string };
    readonly _id?: string;
    readonly user?: { readonly userId: string };
  };
  return { type, clubId: clubId ?? club?._id ?? _id ?? '', userId: user?.userId };
}

/** Gives what resolves when the database shows the change, and what ends the looking. */
function lookFor({ type, clubId, userId = '' }: ClubChange): readonly [Promise<void>, () => void] {
  const outcome = outcomes[type]?.(clubId, userId) ?? [];
  const known = outcome.map(() => false);
  const before = new Map<number, unknown>();
  let stops: readonly (() => void)[] = [];
  const shown = new Promise<void>((resolve) => {
    stops = outcome.map(([path, isSo], place) =>
      realtimeDatabase.listen(
        databasePath('clubs', ...path),
        {},
        ({ value }) => {
          if (!before.has(place)) before.set(place, value);
          known[place] = isSo(value, before.get(place));
          if (known.every(Boolean)) resolve();
        },
        // Who may not look there goes by the answer alone.
        () => {},
      ),
    );
  });
  return [shown, () => stops.map((stop) => stop())];
}

const isSoon = (shown: Promise<void>) =>
  Promise.race([
    shown.then(() => true),
    new Promise<boolean>((done) => setTimeout(() => done(false), SECOND_OPINION_MS)),
  ]);
