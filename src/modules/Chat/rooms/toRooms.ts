import type { Room } from '@/model/records';
import type { SentMessage } from '../useSentMessages';

export interface ListedRoom extends Room {
  /** What the rider has sent here and not seen there yet: the last of it is what they should know of. */
  readonly sent: readonly SentMessage[];
}

/** The rooms by their latest message, also those that the server will only open with the message that waits. */
export function toRooms(known: readonly Room[], sent: readonly SentMessage[]): readonly ListedRoom[] {
  const isOpen = (partner: string) => known.some(({ _id }) => _id === partner);
  const unopened = [...new Set(sent.map(({ partner }) => partner))].filter((partner) => !isOpen(partner));
  return [...known, ...unopened.map((_id) => ({ ...UNOPENED, _id }))]
    .map((room): ListedRoom => {
      const own = sent.filter(({ partner }) => partner === room._id);
      const last = own.at(-1);
      if (!last || last.createdAt < room.updatedAt) return { ...room, sent: own };
      return { ...room, sent: own, preview: last.text, updatedAt: last.createdAt };
    })
    .sort((one, other) => other.updatedAt - one.updatedAt);
}

/** The partner's profile says who they are. */
const UNOPENED = { userName: '', avatar: '', preview: '', updatedAt: 0, hasUnread: false };
