import { useSyncExternalStore } from 'react';
import { pushApiAction } from '@/api/actions';
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import { InviteStatus } from '@/model/community';
import type { UserClubRole } from '@/model/records';
import { delay } from '@/platform/delay';
import { createObservable } from '@/platform/observable';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';

/** The commands about clubs and their members. */
export type ClubCommand = keyof typeof appliedConditions;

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

/** What is true of the database's values below the clubs' path once a command has been applied. */
type Conditions = readonly (readonly [
  path: readonly string[],
  isMet: (value: unknown, firstValue: unknown) => boolean,
])[];

const exists = (value: unknown) => value !== null;
const isMissing = (value: unknown) => value === null;
const toRole = (value: unknown) => (value ?? {}) as UserClubRole;

/** By command. The paths differ: riders can read only their own role, and moderators also the club's lists. */
const appliedConditions = {
  [ActionTypes.JOIN_CLUB]: (club, user) => [
    [
      ['user-roles', club, user],
      (value, firstValue) =>
        Boolean(toRole(value).role) ||
        toRole(value).inviteStatus === InviteStatus.requestedJoin ||
        // A request that is declined at once may never appear as pending.
        !checkObjectsAreEqual(value, firstValue),
    ],
  ],
  [ActionTypes.LEAVE_CLUB]: (club, user) => [[['user-roles', club, user], (value) => !toRole(value).role]],
  [ActionTypes.INVITE_TO_CLUB]: (club, user) => [[['invites', club, user], exists]],
  [ActionTypes.APPROVE_CLUB_INVITE]: (club, user) => [[['members', club, user], exists]],
  [ActionTypes.DECLINE_CLUB_INVITE]: (club, user) => [
    [['pending', club, user], isMissing],
    // A member who is not pending any more has been accepted, not declined.
    [['members', club, user], isMissing],
  ],
  [ActionTypes.PROMOTE_CLUB_MEMBER]: (club, user) => [[['member-roles', club, 'moderator', user], exists]],
  [ActionTypes.DEMOTE_CLUB_MEMBER]: (club, user) => [
    [['member-roles', club, 'moderator', user], isMissing],
    [['members', club, user], exists],
  ],
  [ActionTypes.BAN_CLUB_MEMBER]: (club, user) => [[['banned', club, user], exists]],
  [ActionTypes.UNBAN_CLUB_MEMBER]: (club, user) => [[['banned', club, user], isMissing]],
  [ActionTypes.ARCHIVE_CLUB]: (club) => [[['directory', club, 'archived'], (value) => value === true]],
  [ActionTypes.UNARCHIVE_CLUB]: (club) => [[['directory', club, 'archived'], (value) => value !== true]],
} satisfies Partial<Record<ActionTypes, (club: string, user: string) => Conditions>>;

/**
 * How long the database may lag behind the server's response. Joining and inviting wait longer, since their buttons
 * would offer the same again. They don't wait for ever: a request that is declined at once may never appear.
 */
const databaseLagMs = (type: ClubCommand): number =>
  type === ActionTypes.JOIN_CLUB || type === ActionTypes.INVITE_TO_CLUB ? 60_000 : 5_000;
/** After a failed command: how long to wait for the database to show that it was applied nevertheless. */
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
    () => pending.get().findLast((command) => command.clubId === clubId && command.userId === userId)?.type,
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
  send: () => Promise<unknown> = () => pushApiAction(action),
): Promise<void> {
  const command = toPendingCommand(action);
  changed.set(new Set(changed.get()).add(command.clubId));
  pending.set([...pending.get(), command]);
  const [applied, stopWatching] = watchDatabase(command);
  const finish = () => {
    stopWatching();
    const all = pending.get();
    if (all.includes(command)) pending.set(all.filter((other) => other !== command));
  };
  void applied.then(finish);
  try {
    await Promise.race([send(), applied]);
    setTimeout(finish, databaseLagMs(command.type));
  } catch (error) {
    const isDone = !(error instanceof SessionEnded) && (await isAppliedSoon(applied));
    finish();
    if (!isDone) throw error;
  }
}

/** Commands name the club and the member in different fields. */
function toPendingCommand({ type, data }: ClubAction): PendingClubCommand {
  const { clubId, club, _id, user } = data as {
    readonly clubId?: string;
    readonly club?: { readonly _id: string };
    readonly _id?: string;
    readonly user?: { readonly userId: string };
  };
  return { type, clubId: clubId ?? club?._id ?? _id ?? '', userId: user?.userId };
}

/** Returns a promise that resolves when the database shows the change, and a function that unsubscribes. */
function watchDatabase({
  type,
  clubId,
  userId = '',
}: PendingClubCommand): readonly [Promise<void>, () => void] {
  const conditions = appliedConditions[type](clubId, userId);
  const areMet = conditions.map(() => false);
  const firstValues = new Map<number, unknown>();
  let unsubscribers: readonly (() => void)[] = [];
  const applied = new Promise<void>((resolve) => {
    unsubscribers = conditions.map(([path, isMet], index) =>
      realtimeDatabase.subscribe(
        databasePath('clubs', ...path),
        {},
        ({ value }) => {
          if (!firstValues.has(index)) firstValues.set(index, value);
          areMet[index] = isMet(value, firstValues.get(index));
          if (areMet.every(Boolean)) resolve();
        },
        // Without permission to read this path, only the server's response counts.
        () => {},
      ),
    );
  });
  const unsubscribeAll = () => {
    for (const unsubscribe of unsubscribers) unsubscribe();
  };
  return [applied, unsubscribeAll];
}

const isAppliedSoon = (applied: Promise<void>) =>
  Promise.race([applied.then(() => true), delay(CONFIRMATION_MS).then(() => false)]);
