import { fetchPost } from '@/api/posts';
import { type FetchState, useFetch } from '@/shared/hooks/useFetch';
import { getPost, type StoredPost, useUpdatePost } from '@/store/domain/posts';
import { useAppSelector } from '@/store/hooks';

interface FetchedPost extends FetchState {
  /** What the store has of it, from the beginning. */
  readonly post: StoredPost;
}

/** A post for a screen of its own: it stays in the store when the feeds that showed it let go of it. */
export function useFetchPost(id: string): FetchedPost {
  const post = useAppSelector((state) => getPost(state, id));
  const updatePost = useUpdatePost();
  const fetching = useFetch(
    id,
    () => fetchPost(id),
    ({ data }) => {
      if (data?.data) updatePost({ ...data.data, id }, id);
    },
  );
  return { post, ...fetching };
}
