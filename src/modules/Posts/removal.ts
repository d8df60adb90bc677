import type { Store } from '@reduxjs/toolkit';
import { isAlreadyGone } from '@/api/command';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { OptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';

/** The optimistic update that removes a post from all lists. It returns if the server refuses. */
export const removal = (id: string, send: () => Promise<unknown>): OptimisticUpdate<boolean> => ({
  subject: `delete:${id}`,
  read: (state) => Boolean(getPost(state, id).isDeleted),
  show: (isDeleted) => domainActionCreators.post.updatePost({ id, isDeleted }),
  send,
});

/**
 * Removes a post from all lists when the server has answered that it is gone. Only once it was published: the server may
 * not know a new one yet.
 */
export function removeIfGone({ getState, dispatch }: Store<RootState>, id: string, error: unknown): void {
  const post = getPost(getState(), id);
  if (isAlreadyGone(error) && post.data && post.publishedAt)
    dispatch(domainActionCreators.post.deletePost(id));
}
