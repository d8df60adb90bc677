import type { OptimisticField } from '../optimisticUpdate';
import { actionCreators as entities } from './entityStore';

/** Posts, comments, and the products of a garage. */
type Deletable = 'posts' | 'comments' | `${string}:${string}`;

/** Whether the rider has deleted a record. Lists and screens leave out what is `isDeleted`. */
export const deletionOf = (type: Deletable, id: string): OptimisticField<boolean> => ({
  subject: `delete:${id}`,
  read: ({ domain }) => domain[type]?.[id]?.isDeleted ?? false,
  show: (isDeleted) => entities.updateSingleEntity(type)(id, { isDeleted }),
});

/** Whether the rider has hidden a post. It stays hidden, although the server's other lists still contain it. */
export const hidingOf = (id: string): OptimisticField<boolean> => ({
  subject: `hide:${id}`,
  read: ({ domain }) => domain.posts[id]?.isHidden ?? false,
  show: (isHidden) => entities.updateSingleEntity('posts')(id, { isHidden }),
});
