import { fetchPost } from '@/api/posts';
import { type FetchState, useFetch } from '@/shared/hooks/useFetch';
import { getPost, type StoredPost, useUpdatePost } from '@/store/domain/posts';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { removeIfGone } from './removeIfGone';

interface FetchedPost extends FetchState {
  /** The store's copy, also before the response arrives. */
  readonly post: StoredPost;
}

/** Fetches a post for a screen of its own, and keeps it in the store when the feeds that contain it are closed. */
export function useFetchPost(id: string): FetchedPost {
  const post = useAppSelector((state) => getPost(state, id));
  const updatePost = useUpdatePost();
  const store = useAppStore();
  const fetching = useFetch(
    id,
    () =>
      fetchPost(id).catch((error) => {
        removeIfGone(store, id, error);
        throw error;
      }),
    ({ data }) => {
      if (data?.data) updatePost({ ...data.data, id }, id);
    },
  );
  return { post, ...fetching };
}
