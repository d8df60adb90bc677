import type { UnknownAction } from '@reduxjs/toolkit';
import { createComment } from '@/api/posts';
import { Analytics, Prefixes } from '@/core/analytics';
import type { Comment } from '@/model/records';
import { domainActionCreators, feedActionCreators } from '@/store/domain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { WrittenComment } from './CommentsScreen';

/** What is commented on. */
interface Thread extends Pick<Comment, 'ownerId' | 'type'> {
  readonly id: string;
  /** Counts one more. */
  readonly count: (id: string) => UnknownAction;
}

/** Gives what sends a comment and puts it into its thread. Rejects when the server did not take it. */
export function useSaveComment(thread: Thread, origin = '', viewedCommentPreview = false) {
  const dispatch = useAppDispatch();
  const accountTypes = useAppSelector(({ myProfile }) => myProfile.accountTypes);
  const { id: threadId, ownerId, type, count } = thread;
  return async (written: WrittenComment): Promise<void> => {
    const comment = { ...written, accountTypes, ownerId, type };
    const { id } = await createComment(comment);

    const shown = { ...comment, id, createdAt: Date.now(), optimistic: true };
    dispatch(domainActionCreators.updateComment(id, shown, `${threadId}:comments`));
    dispatch(feedActionCreators.prependComments(threadId, [id], {}));
    dispatch(count(threadId));
    Analytics.logEvent(Prefixes.POST).comment().sendWithParameters({
      postId: threadId,
      ownerId,
      mediaType: null,
      userId: written.userId,
      origin,
      viewedCommentPreview,
    });
  };
}
