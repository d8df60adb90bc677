import type { Store } from '@reduxjs/toolkit';
import { isAlreadyGone } from '@/api/command';
import { fetchPost } from '@/api/posts';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { RootState } from '@/store/state';

/**
 * Fetches a post. One that is gone disappears from all lists, but only if it was published: the server may not know a
 * new one yet.
 */
export async function requestPost(
  { getState, dispatch }: Store<RootState>,
  id: string,
): ReturnType<typeof fetchPost> {
  try {
    return await fetchPost(id);
  } catch (error) {
    const post = getPost(getState(), id);
    if (isAlreadyGone(error) && post.data && post.publishedAt)
      dispatch(domainActionCreators.post.deletePost(id));
    throw error;
  }
}

/** Fetches a post again that the store has. */
export async function refreshPost(store: Store<RootState>, id: string): Promise<void> {
  if (!getPost(store.getState(), id).data) return;
  const { data } = await requestPost(store, id);
  if (data?.data) store.dispatch(domainActionCreators.post.updatePost({ ...data.data, id }));
}
