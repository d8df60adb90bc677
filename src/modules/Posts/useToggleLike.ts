import type { Store } from '@reduxjs/toolkit';
import { likePost, unlikePost } from '@/api/posts';
import type { Post } from '@/model/records';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { type OptimisticField, type OptimisticUpdate, useOptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';
import { postOwner } from './postOwner';

/** A like that is undone within this time is not sent, and the author is not notified. */
const DEBOUNCE_MS = 2_000;

/** Returns a function that toggles the like of a post, and returns whether it is liked now. */
export function useToggleLike(): (post: Post) => boolean {
  const store = useAppStore();
  const update = useOptimisticUpdate();
  return (post) => {
    // Read from the store, not from the last render: the second of two quick taps must undo the first.
    const isLiked = !getPost(store.getState(), post.id).likedByMe;
    void update(likeUpdate(post, store), isLiked);
    return isLiked;
  };
}

const { addLike, removeLike } = domainActionCreators.post;

/** The optimistic field for whether the rider likes a post. */
export const likeOf = (postId: string): OptimisticField<boolean> => ({
  subject: `like:${postId}`,
  read: (state) => Boolean(getPost(state, postId).likedByMe),
  show: (isLiked) => (isLiked ? addLike(postId) : removeLike(postId)),
});

const likeUpdate = (post: Post, store: Store<RootState>): OptimisticUpdate<boolean> => ({
  ...likeOf(post.id),
  async send(isLiked) {
    const { id, data, media, coverImageUrl, imageUrls } = post;
    const hasImage = Boolean(coverImageUrl || imageUrls?.length);
    const likeArguments = [postOwner(post), id, data.type, media?.type, hasImage] as const;
    if (!isLiked) return unlikePost(...likeArguments);
    const { myProfile } = store.getState();
    return likePost(...likeArguments, myProfile.username, getUserAvatarUrl(myProfile));
  },
  pauseMs: DEBOUNCE_MS,
});
