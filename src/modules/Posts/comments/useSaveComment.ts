import type { UnknownAction } from '@reduxjs/toolkit';
import { createComment } from '@/api/posts';
import type { Comment } from '@/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { WrittenComment } from './CommentsScreen';
import { setCommentOrigin } from './countComment';

/** The post or event that is commented on. */
interface Thread extends Pick<Comment, 'ownerId' | 'type'> {
  readonly id: string;
  /** Creates the action that adds one to the comment count. */
  readonly incrementCount: (id: string) => UnknownAction;
}

/** Returns a function that sends a comment. The thread shows it from the outbox. Rejects when the server refuses. */
export function useSaveComment(thread: Thread, origin = '', viewedCommentPreview = false) {
  const dispatch = useAppDispatch();
  const accountTypes = useAppSelector(({ myProfile }) => myProfile.accountTypes);
  const { id: threadId, ownerId, type, incrementCount } = thread;
  return async (comment: WrittenComment): Promise<void> => {
    dispatch(incrementCount(threadId));
    setCommentOrigin(comment.clientId, { origin, viewedCommentPreview });
    await createComment({ ...comment, accountTypes, ownerId, type });
  };
}
