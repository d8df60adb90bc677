import { outboxEntries } from '@/api/outboxEntries';
import { pinPost, unpinPost } from '@/api/posts';
import { currentRider } from '@/api/sessionConnection';
import { ActionTypes } from '@/model/commands';
import type { Post } from '@/model/records';
import { feedActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { OptimisticUpdate } from '@/store/optimisticUpdate';
import type { RootState } from '@/store/state';

/** The posts that a list shows above the others. */
export const getPinned = ({ feed }: RootState, namespace: string): readonly string[] =>
  feed[namespace]?.pinnedKeys ?? [];

/** Pins a post in its list, or takes it down. */
export const pinning = (namespace: string, post: Post): OptimisticUpdate<readonly string[]> => ({
  subject: `pinned:${namespace}`,
  read: (state) => getPinned(state, namespace),
  show: (keys) => feedActionCreators.updatePinnedKeys(namespace, keys),
  send: (keys) => (keys.includes(post.id) ? pinPost(post) : unpinPost(post)),
});

const PINS: ReadonlySet<ActionTypes> = new Set([ActionTypes.PIN_POST, ActionTypes.UNPIN_POST]);

/** Whether the server has still to take a pin in the same club: all members are told of each. */
export const isPinUnderWay = (state: RootState, { locationId }: Post): boolean =>
  outboxEntries.all().some(({ rider, command: { action } }) => {
    if (rider !== currentRider() || !PINS.has(action.type)) return false;
    const other = getPost(state, (action.data as { readonly id: string }).id);
    return other.data !== undefined && other.locationId === locationId;
  });
