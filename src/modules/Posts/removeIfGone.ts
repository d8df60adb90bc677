import type { Store } from '@reduxjs/toolkit';
import { isAlreadyGone } from '@/api/command';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { RootState } from '@/store/state';

/**
 * Removes a post from all lists when the server has responded that it is gone. Only once it was published: the server
 * may not know a new one yet.
 */
export function removeIfGone({ getState, dispatch }: Store<RootState>, id: string, error: unknown): void {
  const post = getPost(getState(), id);
  if (isAlreadyGone(error) && post.data && post.publishedAt)
    dispatch(domainActionCreators.post.deletePost(id));
}
