import { useEffect, useEffectEvent } from 'react';
import { outbox } from '@/api/outbox';
import type { QueuedCommand } from '@/api/outboxEntries';
import type { NewComment } from '@/api/posts';
import { ActionTypes } from '@/model/commands';
import type { Comment } from '@/model/records';
import { useOutbox } from '@/shared/hooks/useOutbox';
import { type DeliveryState, deliveryStateOf } from '@/shared/outbox/deliveryState';
import { useAppSelector } from '@/store/hooks';

/** A comment as its thread shows it. */
export interface ShownComment extends Comment {
  /** Of one that is in the outbox, until the thread has the server's copy. */
  readonly state?: DeliveryState;
}

/** What the rider has written in a thread and its pages don't hold yet, oldest first. */
export function useSentComments(threadId: string): readonly ShownComment[] {
  const keys = useAppSelector(({ feed }) => feed[`${threadId}:comments`]?.keys);
  const sent = useOutbox(ActionTypes.SAVE_COMMENT).filter((entry) => contentOf(entry).threadId === threadId);
  // What was answered before the thread opens comes with its pages, in its place, unless it was deleted meanwhile.
  const forgetAnswered = useEffectEvent(() => {
    for (const { command, isAnswered } of sent) if (isAnswered) outbox.remove(command.id);
  });
  useEffect(() => forgetAnswered(), []);
  useEffect(() => {
    for (const { command, isAnswered } of sent)
      if (isAnswered && keys?.includes(command.id)) outbox.remove(command.id);
  }, [sent, keys]);
  return sent.map(toComment);
}

const contentOf = ({ command }: QueuedCommand) => command.action.data as NewComment;

/** The same one for the same entry: its row is not drawn anew. */
const comments = new WeakMap<QueuedCommand, ShownComment>();

function toComment(sent: QueuedCommand): ShownComment {
  const { id, action } = sent.command;
  const comment = comments.get(sent) ?? {
    ...contentOf(sent),
    id,
    userId: sent.rider,
    createdAt: action.createdAt,
    optimistic: true,
    state: deliveryStateOf(sent),
  };
  comments.set(sent, comment);
  return comment;
}
