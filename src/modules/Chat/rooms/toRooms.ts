import type { Room } from '@/model/records';
import type { QueuedMessage } from '../useQueuedMessages';

export interface ListedRoom extends Room {
  /** The rider's messages that are still in the outbox. The last one is shown with its state. */
  readonly queued: readonly QueuedMessage[];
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
      const last = own.at(-1);
      if (!last || last.createdAt < room.updatedAt) return { ...room, queued: own };
      return { ...room, queued: own, preview: last.text, updatedAt: last.createdAt };
    })
    .sort((one, other) => other.updatedAt - one.updatedAt);
}

/** The name and picture are empty, as they come from the partner's profile. */
const NEW_ROOM = { userName: '', avatar: '', preview: '', updatedAt: 0, hasUnread: false };
