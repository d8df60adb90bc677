import type { UnknownAction } from '@reduxjs/toolkit';
import { createComment } from '@/api/posts';
import { Analytics, Prefixes } from '@/core/analytics';
import type { Comment } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { WrittenComment } from './CommentsScreen';

/** What is commented on. */
interface Thread extends Pick<Comment, 'ownerId' | 'type'> {
  readonly id: string;
  /** Counts one more. */
  readonly count: (id: string) => UnknownAction;
}

/** Gives what sends a comment. Its thread finds it in the outbox. Rejects when the server does not take it. */
export function useSaveComment(thread: Thread, origin = '', viewedCommentPreview = false) {
  const dispatch = useAppDispatch();
  const accountTypes = useAppSelector(({ myProfile }) => myProfile.accountTypes);
  const { id: threadId, ownerId, type, count } = thread;
  return async (written: WrittenComment): Promise<void> => {
    dispatch(count(threadId));
    await createComment({ ...written, accountTypes, ownerId, type });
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
