/*
 * Sends a comment and, once the server has answered, adds it to the store, raises the post's count
 * and logs the event. A rejected request therefore leaves the thread, the count and the analytics
 * as they were.
 */
import { createComment } from '@/api/posts';
import { Analytics, Prefixes } from '@/core/analytics';
import type { Post } from '@/model/records';
import { domainActionCreators, feedActionCreators } from '@/store/domain';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { postOwner } from '../postOwner';
import type { WrittenComment } from './CommentsScreen';

/** Gives what sends a comment on a post and puts it into the thread. Rejects when the server did not take it. */
export function useSavePostComment(post: Post, origin = '', viewedCommentPreview = false) {
  const dispatch = useAppDispatch();
  const accountTypes = useAppSelector(({ myProfile }) => myProfile.accountTypes);
  return async (written: WrittenComment): Promise<void> => {
    const ownerId = postOwner(post);
    const comment = { ...written, accountTypes, ownerId, type: post.data.type };
    const { id } = await createComment(comment);

    const namespace = `${post.id}:comments`;
    // The server's id identifies the comment from here on, while its time comes from the device's
    // clock.
    const shown = { ...comment, id, createdAt: Date.now(), optimistic: true };
    dispatch(domainActionCreators.updateComment(id, shown, namespace));
    // The record is stored before its id enters the list, so the list doesn't name a comment that
    // the store lacks.
    dispatch(feedActionCreators.prependComments(post.id, [id], {}));
    dispatch(domainActionCreators.post.incrementCommentCount(post.id));
    Analytics.logEvent(Prefixes.POST).comment().sendWithParameters({
      postId: post.id,
      ownerId,
      mediaType: null,
      userId: written.userId,
      origin,
      viewedCommentPreview,
    });
  };
}
