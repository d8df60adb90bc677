import { ActionTypes } from '@/model/commands';
import { useOutbox } from '@/shared/hooks/useOutbox';
import { useStableValue } from '@/shared/hooks/useStableValue';
import { type DeliveryState, deliveryStateOf } from '@/shared/outbox/deliveryState';

/** A message in the outbox. It stays there until the conversation has shown the server's copy. */
export interface QueuedMessage {
  /** The command's id. On most servers, their copy of the message has the same one. */
  readonly _id: string;
  readonly partner: string;
  readonly text: string;
  readonly createdAt: number;
  readonly state: DeliveryState;
  /** When the server has accepted it. */
  readonly deliveredAt?: number;
}

/** The rider's messages in the outbox, to all partners, in the order in which they are sent. Refused ones come last. */
export function useQueuedMessages(): readonly QueuedMessage[] {
  const messages = useOutbox(ActionTypes.SEND_MESSAGE).map((entry): QueuedMessage => {
    const { command, deliveredAt } = entry;
    const { data, createdAt } = command.action;
    const { receiverId, text } = data as { readonly receiverId: string; readonly text: string };
    const state = deliveryStateOf(entry);
    return { _id: command.id, partner: receiverId, text, createdAt, state, deliveredAt };
  });
  const isRefused = ({ state }: QueuedMessage) => state === 'refused';
  return useStableValue([
    ...messages.filter((message) => !isRefused(message)),
    ...messages.filter(isRefused),
  ]);
}
