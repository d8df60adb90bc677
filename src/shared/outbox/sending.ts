import type { QueuedCommand } from '@/api/outboxEntries';

/** The delivery state of a message or a comment. */
export type Sending = 'waiting' | 'refused' | 'answered';

export const sendingOf = ({ isRefused, isAnswered }: QueuedCommand): Sending =>
  isRefused ? 'refused' : isAnswered ? 'answered' : 'waiting';
