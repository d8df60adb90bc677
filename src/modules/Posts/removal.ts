import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { OptimisticUpdate } from '@/store/optimisticUpdate';

/** Takes a post off all lists at once. It comes back if the server refuses. */
export const removal = (id: string, send: () => Promise<unknown>): OptimisticUpdate<boolean> => ({
  subject: `delete:${id}`,
  read: (state) => Boolean(getPost(state, id).isDeleted),
  show: (isDeleted) => domainActionCreators.post.updatePost({ id, isDeleted }),
  send,
});
