import type { Post } from '@/model/records';
import { type FetchState, useFetch } from '@/shared/hooks/useFetch';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { getPost, type StoredPost, useUpdatePost } from '@/store/domain/posts';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { requestPost } from './requestPost';

interface FetchedPost extends FetchState {
  /** The store's copy, also before the response arrives. */
  readonly post: StoredPost;
  /** The same, but only if a screen can show it: not after its deletion, nor while its author is blocked. */
  readonly visiblePost: Post | undefined;
}

/** Fetches a post for a screen of its own, and keeps it in the store when the feeds that contain it are closed. */
export function useFetchPost(id: string): FetchedPost {
  const post = useAppSelector((state) => getPost(state, id));
  const isBlocked = useIsBlocked(post.data && post.ownerId);
  const updatePost = useUpdatePost();
  const store = useAppStore();
  const fetching = useFetch(
    id,
    () => requestPost(store, id),
    ({ data }) => {
      if (data?.data) updatePost({ ...data.data, id }, id);
    },
  );
  return { post, visiblePost: post.data && !post.isDeleted && !isBlocked ? post : undefined, ...fetching };
}
