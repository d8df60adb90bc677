import type { Store } from '@reduxjs/toolkit';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { appState } from '@/platform/appState';
import { useAppStore } from './hooks';
import { actionCreators as notificationBar } from './notificationBar/notificationBarSlice';
import { type OptimisticField, trackValue } from './optimisticValue';
import type { RootState } from './state';

export interface OptimisticUpdate<Value> extends OptimisticField<Value> {
  /**
   * Tells the server. What comes after another change must not overtake it: the commands of the outbox see to that
   * themselves, all others go through `sendInOrder`.
   */
  readonly send: (value: Value) => Promise<unknown>;
  /** How long the rider may change their mind before the server is told. */
  readonly pauseMs?: number;
}

/**
 * Carries out what the rider chose: it shows at once, and stays, whatever answers say that were asked for earlier.
 * Resolves when the server has it, and also when a newer choice has taken its place or the rider has signed out. When the
 * server refuses, the store goes back to what the server has, and this rejects.
 */
export async function updateOptimistically<Value>(
  store: Store<RootState>,
  choice: OptimisticUpdate<Value>,
  value: Value,
): Promise<void> {
  const { send, pauseMs } = choice;
  const held = trackValue(store, choice);
  const turn = held.set(value);
  try {
    if (pauseMs) await gracePeriod(store, pauseMs);
    if (!held.isLatest(turn)) return;
    await held.tell(value, send);
    if (held.isLatest(turn)) held.letGo();
  } catch (error) {
    if (error instanceof SessionEnded || !held.isLatest(turn)) return;
    held.goBack();
    throw error;
  }
}

/**
 * Lets the rider think for so long. Who leaves the application has done so: the phone may stop it soon. So has who signs
 * out: it has to be sent while it can still be sent in their name.
 */
export const gracePeriod = ({ getState, subscribe }: Store<RootState>, ms: number) =>
  new Promise<void>((resolve) => {
    const { isAuthenticated } = getState().auth;
    const end = () => {
      clearTimeout(timer);
      for (const stop of stopListening) stop();
      resolve();
    };
    const timer = setTimeout(end, ms);
    const stopListening = [
      appState.listen((state) => state === 'background' && end()),
      subscribe(() => isAuthenticated && !getState().auth.isAuthenticated && end()),
    ];
  });

/** Shows what the server has just accepted, and keeps it against answers that were asked for earlier. */
export function keepConfirmed<Value>(
  store: Store<RootState>,
  shown: OptimisticField<Value>,
  value: Value,
): void {
  const held = trackValue(store, shown);
  held.learn(value);
  held.set(value);
  held.letGo();
}

/**
 * Gives `updateOptimistically` for a tap: a refusal is logged and told to the rider, in these words or in the server's own. Resolves with
 * whether there was none.
 */
export function useOptimisticUpdate() {
  const store = useAppStore();
  return async <Value>(choice: OptimisticUpdate<Value>, value: Value, sorry?: string): Promise<boolean> => {
    try {
      await updateOptimistically(store, choice, value);
      return true;
    } catch (error) {
      logger.error(error);
      store.dispatch(notificationBar.addError(error, sorry));
      return false;
    }
  };
}
