import { outboxEntries } from '@/api/outboxEntries';
import { pinPost, unpinPost } from '@/api/posts';
import { getSessionRiderId } from '@/api/sessionConnection';
import { ActionTypes } from '@/model/commands';
import type { Post } from '@/model/records';
import { feedActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { OptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';

/** The ids of the posts that are pinned in a list. */
export const getPinnedIds = ({ feed }: RootState, namespace: string): readonly string[] =>
  feed[namespace]?.pinnedKeys ?? [];

/** The optimistic update that pins a post in its list, or unpins it. */
export const pinUpdate = (namespace: string, post: Post): OptimisticUpdate<readonly string[]> => ({
  subject: `pinned:${namespace}`,
  read: (state) => getPinnedIds(state, namespace),
  show: (keys) => feedActionCreators.updatePinnedKeys(namespace, keys),
  send: (keys) => (keys.includes(post.id) ? pinPost(post) : unpinPost(post)),
});

const PIN_ACTIONS: ReadonlySet<ActionTypes> = new Set([ActionTypes.PIN_POST, ActionTypes.UNPIN_POST]);

/**
 * Whether the outbox still contains a pin or unpin for the same club. Until it is sent, the menu offers no other: all
 * members are notified of each.
 */
export const isPinPending = (state: RootState, { locationId }: Post): boolean =>
  outboxEntries.all().some(({ rider, command: { action } }) => {
    if (rider !== getSessionRiderId() || !PIN_ACTIONS.has(action.type)) return false;
    const other = getPost(state, (action.data as { readonly id: string }).id);
    return other.data !== undefined && other.locationId === locationId;
  });
