/**
 * Changes that riders see before the server has responded. What to use for a new one, each with a file as an example:
 *
 * - A value, such as whether a post is liked, or whether a photo is in a gallery: `useOptimisticUpdate`,
 *   src/modules/Posts/useToggleLike.ts. Settings have `useSaveSettings`, the rider's own profile `useUpdateMyProfile`.
 * - A record that disappears: the same with `deletionOf`, src/modules/Tracking/details/useDeleteRide.ts.
 * - A record that is changed in a form: save it first, then call `keepSaved` and change it in the store,
 *   src/modules/Garage/editor/useProductSave.ts.
 * - A record that appears: save it first, then add it to the store, src/modules/Posts/save/usePostSave.ts.
 * - A message or a comment: its list shows what the outbox contains, src/modules/Posts/comments/useQueuedComments.ts.
 * - A club or its members, which are in the Realtime Database: `sendClubCommand`, src/modules/Clubs/useJoinClub.ts.
 * - A chat that disappears, which is there too: src/modules/Chat/rooms/useDeleteRoom.ts.
 *
 * Give the command a rule in src/api/outboxRules.ts: then it waits for a connection, and changes arrive in order.
 */

import type { Store } from '@reduxjs/toolkit';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { appState } from '@/platform/appState';
import { useAppStore } from './hooks';
import { actionCreators as notificationBar } from './notificationBar/notificationBarSlice';
import { type OptimisticField, trackValue } from './optimisticValue';
import type { RootState } from './state';

export type { OptimisticField };

export interface OptimisticUpdate<Value> extends OptimisticField<Value> {
  /**
   * Sends the value to the server. Changes have to arrive in order: the outbox sees to that for its commands, all
   * others go through `sendInOrder`.
   */
  readonly send: (value: Value) => Promise<unknown>;
  /** How long the rider may change their mind before the value is sent. */
  readonly pauseMs?: number;
}

/**
 * Shows what the rider chose at once, sends it, and protects it from older responses. Resolves with true when the
 * server has accepted it, and with undefined when a newer choice has replaced it or the rider has signed out. When the
 * server refuses, the store is rolled back and this rejects.
 */
export async function updateOptimistically<Value>(
  store: Store<RootState>,
  update: OptimisticUpdate<Value>,
  value: Value,
): Promise<true | undefined> {
  const { send, pauseMs } = update;
  const tracked = trackValue(store, update);
  const change = tracked.set(value);
  try {
    if (pauseMs) await gracePeriod(store, pauseMs);
    if (!tracked.isLatest(change)) return undefined;
    await tracked.sendValue(value, send);
    if (!tracked.isLatest(change)) return undefined;
    tracked.endWhenSettled();
    return true;
  } catch (error) {
    if (error instanceof SessionEnded || !tracked.isLatest(change)) return undefined;
    tracked.rollBack();
    throw error;
  }
}

/**
 * Waits, in case the rider changes their mind. The wait ends early when the application goes to the background, where
 * the phone may soon stop it, and at a logout, while the session can still be used.
 */
export const gracePeriod = ({ getState, subscribe }: Store<RootState>, ms: number) =>
  new Promise<void>((resolve) => {
    const { isAuthenticated } = getState().auth;
    const finish = () => {
      clearTimeout(timer);
      for (const unsubscribe of subscriptions) unsubscribe();
      resolve();
    };
    const timer = setTimeout(finish, ms);
    const subscriptions = [
      appState.subscribe((state) => state === 'background' && finish()),
      subscribe(() => isAuthenticated && !getState().auth.isAuthenticated && finish()),
    ];
  });

/** Shows what the server has just accepted, and protects it from older responses. */
export function showConfirmed<Value>(
  store: Store<RootState>,
  field: OptimisticField<Value>,
  value: Value,
): void {
  const tracked = trackValue(store, field);
  tracked.confirm(value);
  tracked.set(value);
  tracked.endWhenSettled();
}

/**
 * Returns `updateOptimistically` for event handlers: a failure is logged, with `tag` if there is one, and shown to the
 * rider, with the server's message or else `fallbackMessage`. It resolves with false.
 */
export function useOptimisticUpdate(tag?: string) {
  const store = useAppStore();
  return async <Value>(
    update: OptimisticUpdate<Value>,
    value: Value,
    fallbackMessage?: string,
  ): Promise<boolean | undefined> => {
    try {
      return await updateOptimistically(store, update, value);
    } catch (error) {
      logger.tag(tag).error(error);
      store.dispatch(notificationBar.addError(error, fallbackMessage));
      return false;
    }
  };
}
