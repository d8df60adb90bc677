import type { QueuedCommand } from '@/api/outboxEntries';

/** The delivery state of a message or a comment. */
export type DeliveryState = 'waiting' | 'refused' | 'answered';

export const deliveryStateOf = ({ isRefused, isAnswered }: QueuedCommand): DeliveryState =>
  isRefused ? 'refused' : isAnswered ? 'answered' : 'waiting';
