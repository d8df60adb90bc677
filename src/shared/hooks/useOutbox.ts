import { useSyncExternalStore } from 'react';
import { outboxEntries, type QueuedCommand } from '@/api/outboxEntries';
import { getSessionRiderId } from '@/api/sessionConnection';
import type { ActionTypes } from '@/model/commands';

/**
 * The rider's commands of one type that are waiting in the outbox, or that the server has refused. They survive a
 * restart. `outbox.retry` and `outbox.remove` take the command's id.
 */
export function useOutbox(type: ActionTypes): readonly QueuedCommand[] {
  const rider = useSyncExternalStore(outboxEntries.subscribe, getSessionRiderId);
  const entries = useSyncExternalStore(outboxEntries.subscribe, outboxEntries.all);
  return entries.filter((entry) => entry.rider === rider && entry.command.action.type === type);
}
