import { ActionTypes } from '@/model/commands';
import { useKeepEqual } from '@/shared/hooks/useKeepEqual';
import { useOutbox } from '@/shared/hooks/useOutbox';
import { type Sending, sendingOf } from '@/shared/outbox/sending';

/** A message of which the rider has not seen the server's copy. */
export interface SentMessage {
  /** The server gives its copy the same. */
  readonly _id: string;
  readonly partner: string;
  readonly text: string;
  readonly createdAt: number;
  readonly state: Sending;
}

/** What the rider has sent to anybody, in the order in which it will arrive. What was refused waits at the end for them. */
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
