import { useSyncExternalStore } from 'react';
import { pushApiAction } from '@/api/actions';
import shortId from '@/api/shortId';
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import { InviteStatus } from '@/model/community';
import type { UserClubRole } from '@/model/records';
import { delay } from '@/platform/delay';
import { createObservable } from '@/platform/observable';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { isEqual } from '@/store/domain/isEqual';

/** The commands about clubs and their members. */
export type ClubCommand = keyof typeof outcomes;

interface ClubAction {
  readonly type: ClubCommand;
  readonly data: unknown;
}

/** A command about a club that the Realtime Database does not reflect yet. */
interface PendingClubCommand {
  readonly type: ClubCommand;
  readonly clubId: string;
  /** The member whom the command is about, if any. */
  readonly userId?: string;
}

/** What the database holds below the clubs' path once a command has been applied. */
type Outcome = readonly (readonly [
  path: readonly string[],
  isSo: (value: unknown, before: unknown) => boolean,
])[];

const isThere = (value: unknown) => value !== null;
const isAway = (value: unknown) => value === null;
const standing = (value: unknown) => (value ?? {}) as UserClubRole;

/** By command. The paths differ because riders may read only their own role, and moderators the club's lists. */
const outcomes = {
  [ActionTypes.JOIN_CLUB]: (club, user) => [
    [
      ['user-roles', club, user],
      (value, before) =>
        Boolean(standing(value).role) ||
        standing(value).inviteStatus === InviteStatus.requestedJoin ||
        // A request that is declined at once may never appear as pending.
        !isEqual(value, before),
    ],
  ],
  [ActionTypes.LEAVE_CLUB]: (club, user) => [[['user-roles', club, user], (value) => !standing(value).role]],
  [ActionTypes.INVITE_TO_CLUB]: (club, user) => [[['invites', club, user], isThere]],
  [ActionTypes.APPROVE_CLUB_INVITE]: (club, user) => [[['members', club, user], isThere]],
  [ActionTypes.DECLINE_CLUB_INVITE]: (club, user) => [
    [['pending', club, user], isAway],
    // A member who is not pending any more has been accepted, not declined.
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
} satisfies Partial<Record<ActionTypes, (club: string, user: string) => Outcome>>;

/** How long the database may lag behind the server's response. */
const LAG_MS = 5_000;
/** After a failed command: how long to wait for the database to show that the change was made all the same. */
const CONFIRMATION_MS = 500;

/** Commands that are pending, oldest first. */
const pending = createObservable<readonly PendingClubCommand[]>([]);
/** The ids of the clubs that were changed on this device since the application started. */
const changed = createObservable<ReadonlySet<string>>(new Set());

/** All pending commands, for lists of clubs. */
export const usePendingClubCommands = () => useSyncExternalStore(pending.subscribe, pending.get);

/** The newest pending command for a club, or for a member of it. Shared by all buttons that can send one. */
export const usePendingClubCommand = (clubId: string, userId?: string) =>
  useSyncExternalStore(
    pending.subscribe,
    () => pending.get().findLast((change) => change.clubId === clubId && change.userId === userId)?.type,
  );

/** Whether search results for a club may be outdated, because it was changed on this device. */
export const useWasClubChanged = (clubId: string) =>
  useSyncExternalStore(changed.subscribe, () => changed.get().has(clubId));

/**
 * Sends a command about a club. Resolves when the server responds or the database shows the change, whichever comes
 * first: responses get lost, and somebody else may have made the same change. Rejects when neither happens.
 */
export async function sendClubCommand(
  action: ClubAction,
  // Each command gets an id of its own. Otherwise promoting somebody again after a demotion would be taken for a retry
  // of the first promotion, if the response to that was lost.
  send: () => Promise<unknown> = () => pushApiAction(action, undefined, shortId()),
): Promise<void> {
  const change = describe(action);
  changed.set(new Set(changed.get()).add(change.clubId));
  pending.set([...pending.get(), change]);
  const [shown, stopWatching] = watchDatabase(change);
  const end = () => {
    stopWatching();
    const all = pending.get();
    if (all.includes(change)) pending.set(all.filter((other) => other !== change));
  };
  void shown.then(end);
  try {
    await Promise.race([send(), shown]);
    setTimeout(end, LAG_MS);
  } catch (error) {
    const isDone = !(error instanceof SessionEnded) && (await isShownSoon(shown));
    end();
    if (!isDone) throw error;
  }
}

/** Commands name the club and the member in different fields. */
function describe({ type, data }: ClubAction): PendingClubCommand {
  const { clubId, club, _id, user } = data as {
    readonly clubId?: string;
    readonly club?: { readonly _id: string };
    readonly _id?: string;
    readonly user?: { readonly userId: string };
  };
  return { type, clubId: clubId ?? club?._id ?? _id ?? '', userId: user?.userId };
}

/** Returns a promise that resolves when the database shows the change, and a function that stops listening. */
function watchDatabase({
  type,
  clubId,
  userId = '',
}: PendingClubCommand): readonly [Promise<void>, () => void] {
  const outcome = outcomes[type](clubId, userId);
  const known = outcome.map(() => false);
  const before = new Map<number, unknown>();
  let stops: readonly (() => void)[] = [];
  const shown = new Promise<void>((resolve) => {
    stops = outcome.map(([path, isSo], place) =>
      realtimeDatabase.subscribe(
        databasePath('clubs', ...path),
        {},
        ({ value }) => {
          if (!before.has(place)) before.set(place, value);
          known[place] = isSo(value, before.get(place));
          if (known.every(Boolean)) resolve();
        },
        // Without permission to read this path, only the server's response counts.
        () => {},
      ),
    );
  });
  return [shown, () => stops.map((stop) => stop())];
}

const isShownSoon = (shown: Promise<void>) =>
  Promise.race([shown.then(() => true), delay(CONFIRMATION_MS).then(() => false)]);
