import type { OptimisticField } from '../optimisticUpdate';
import { actionCreators as entities } from './entityStore';

/** Posts, comments, and the products of a garage. */
type Deletable = 'posts' | 'comments' | `${string}:${string}`;

/** Whether the rider has deleted or hidden a record. Lists and screens leave out what is `isDeleted`. */
export const deletionOf = (type: Deletable, id: string): OptimisticField<boolean> => ({
  subject: `delete:${id}`,
  read: ({ domain }) => domain[type]?.[id]?.isDeleted ?? false,
  show: (isDeleted) => entities.updateSingleEntity(type)(id, { isDeleted }),
});
