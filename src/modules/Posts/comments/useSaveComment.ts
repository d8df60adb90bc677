import { createComment } from '@/api/posts';
import type { Comment } from '@/model/records';
import { useAppSelector } from '@/store/hooks';
import type { WrittenComment } from './CommentsScreen';
import { setCommentOrigin } from './countComment';

/**
 * Returns a function that sends a comment on a post or an event, given its owner and type. The thread shows it from the
 * outbox. Rejects when the server refuses.
 */
export function useSaveComment(
  { ownerId, type }: Pick<Comment, 'ownerId' | 'type'>,
  origin = '',
  viewedCommentPreview = false,
) {
  const accountTypes = useAppSelector(({ myProfile }) => myProfile.accountTypes);
  return async (comment: WrittenComment): Promise<void> => {
    setCommentOrigin(comment.clientId, { origin, viewedCommentPreview });
    await createComment({ ...comment, accountTypes, ownerId, type });
  };
}
