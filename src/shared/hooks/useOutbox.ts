import { useSyncExternalStore } from 'react';
import { outboxEntries, type QueuedCommand } from '@/api/outboxEntries';
import { currentRider } from '@/api/sessionConnection';
import type { ActionTypes } from '@/model/commands';

/**
 * What the rider has sent of one type and the server has not taken yet, or has refused. It is there again after a restart.
 * `outbox.retry` and `outbox.remove` take the command's id.
 */
export function useOutbox(type: ActionTypes): readonly QueuedCommand[] {
  const rider = useSyncExternalStore(outboxEntries.listen, currentRider);
  const entries = useSyncExternalStore(outboxEntries.listen, outboxEntries.all);
  return entries.filter((entry) => entry.rider === rider && entry.command.action.type === type);
}
