import { useEffect, useEffectEvent } from 'react';
import { outbox } from '@/api/outbox';
import type { QueuedCommand } from '@/api/outboxEntries';
import { isExecuted } from '@/api/pendingRequests';
import type { NewComment } from '@/api/posts';
import { ActionTypes } from '@/model/commands';
import type { Comment } from '@/model/records';
import { useOutbox } from '@/shared/hooks/useOutbox';
import { type DeliveryState, deliveryStateOf } from '@/shared/outbox/deliveryState';
import { useAppSelector } from '@/store/hooks';

/** A comment as its thread shows it. */
export interface ShownComment extends Comment {
  /** Set while the comment is in the outbox, until the thread has the server's copy. */
  readonly state?: DeliveryState;
}

/** The rider's own comments that the thread's pages don't contain yet, oldest first. */
export function useQueuedComments(threadId: string): readonly ShownComment[] {
  const keys = useAppSelector(({ feed }) => feed[`${threadId}:comments`]?.keys);
  const queued = useOutbox(ActionTypes.SAVE_COMMENT).filter(
    (entry) => contentOf(entry).threadId === threadId,
  );
  // Comments that the server had before the thread opened are removed from the outbox: the thread's pages contain them,
  // unless they were deleted meanwhile.
  const removeExecuted = useEffectEvent(() => {
    for (const { command, deliveredAt } of queued) if (isExecuted(deliveredAt)) outbox.remove(command.id);
  });
  useEffect(() => removeExecuted(), []);
  useEffect(() => {
    for (const { command, deliveredAt } of queued)
      if (deliveredAt && keys?.includes(command.id)) outbox.remove(command.id);
  }, [queued, keys]);
  return queued.map(toComment);
}

const contentOf = ({ command }: QueuedCommand) => command.action.data as NewComment;

/** Caches the comment of each outbox entry, so that its row is not rendered again. */
const comments = new WeakMap<QueuedCommand, ShownComment>();

function toComment(entry: QueuedCommand): ShownComment {
  const { id, action } = entry.command;
  const comment = comments.get(entry) ?? {
    ...contentOf(entry),
    id,
    userId: entry.rider,
    createdAt: action.createdAt,
    optimistic: true,
    state: deliveryStateOf(entry),
  };
  comments.set(entry, comment);
  return comment;
}
