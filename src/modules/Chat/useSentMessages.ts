import { ActionTypes } from '@/model/commands';
import { useKeepEqual } from '@/shared/hooks/useKeepEqual';
import { useOutbox } from '@/shared/hooks/useOutbox';
import { type Sending, sendingOf } from '@/shared/outbox/sending';

/** A message in the outbox. It stays there until the conversation has shown the server's copy. */
export interface SentMessage {
  /** The server's copy has the same id. */
  readonly _id: string;
  readonly partner: string;
  readonly text: string;
  readonly createdAt: number;
  readonly state: Sending;
}

/** The rider's messages in the outbox, to all partners, in the order in which they are sent. Refused ones come last. */
export function useSentMessages(): readonly SentMessage[] {
  const messages = useOutbox(ActionTypes.SEND_MESSAGE).map((entry): SentMessage => {
    const { command } = entry;
    const { data, createdAt } = command.action;
    const { receiverId, text } = data as { readonly receiverId: string; readonly text: string };
    return { _id: command.id, partner: receiverId, text, createdAt, state: sendingOf(entry) };
  });
  const isRefused = ({ state }: SentMessage) => state === 'refused';
  return useKeepEqual([...messages.filter((message) => !isRefused(message)), ...messages.filter(isRefused)]);
}
