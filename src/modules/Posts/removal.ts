import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { OptimisticUpdate } from '@/store/optimisticUpdate';

/** The optimistic update that removes a post from all lists. It returns if the server refuses. */
export const removal = (id: string, send: () => Promise<unknown>): OptimisticUpdate<boolean> => ({
  subject: `delete:${id}`,
  read: (state) => Boolean(getPost(state, id).isDeleted),
  show: (isDeleted) => domainActionCreators.post.updatePost({ id, isDeleted }),
  send,
});
