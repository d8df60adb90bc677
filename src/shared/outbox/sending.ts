import type { QueuedCommand } from '@/api/outboxEntries';

/** How far something is that the rider has written. */
export type Sending = 'waiting' | 'refused' | 'answered';

export const sendingOf = ({ isRefused, isAnswered }: QueuedCommand): Sending =>
  isRefused ? 'refused' : isAnswered ? 'answered' : 'waiting';
