import type { QueuedCommand } from '@/api/outboxEntries';

/** The delivery state of a message or a comment. */
export type DeliveryState = 'waiting' | 'refused' | 'delivered';

export const deliveryStateOf = ({ isRefused, deliveredAt }: QueuedCommand): DeliveryState =>
  isRefused ? 'refused' : deliveredAt ? 'delivered' : 'waiting';
