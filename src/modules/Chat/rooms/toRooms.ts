import type { Room } from '@/model/records';
import type { QueuedMessage } from '../useQueuedMessages';

export interface ListedRoom extends Room {
  /** The rider's messages that are still in the outbox. */
  readonly queued: readonly QueuedMessage[];
  /** The one of them that the row shows, with its state: the latest, unless the server has a later message. */
  readonly latest?: QueuedMessage;
}

/** Sorts the rooms by their latest message. Adds rooms for first messages that are still in the outbox. */
export function toRooms(known: readonly Room[], queued: readonly QueuedMessage[]): readonly ListedRoom[] {
  const hasRoom = (partner: string) => known.some(({ _id }) => _id === partner);
  const newPartners = [...new Set(queued.map(({ partner }) => partner))].filter(
    (partner) => !hasRoom(partner),
  );
  return [...known, ...newPartners.map((_id) => ({ ...NEW_ROOM, _id }))]
    .map((room): ListedRoom => {
      const own = queued.filter(({ partner }) => partner === room._id);
      const latest = [...own].sort((one, other) => one.createdAt - other.createdAt).at(-1);
      if (!latest || latest.createdAt < room.updatedAt) return { ...room, queued: own };
      return { ...room, queued: own, latest, preview: latest.text, updatedAt: latest.createdAt };
    })
    .sort((one, other) => other.updatedAt - one.updatedAt);
}

/** The name and picture are empty, as they come from the partner's profile. */
const NEW_ROOM = { userName: '', avatar: '', preview: '', updatedAt: 0, hasUnread: false };
