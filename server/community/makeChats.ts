/*
 * Turns the drafted conversations into rooms and messages for both riders. The records are
 * gathered in one flat map from database path to record and written in a single update at the end,
 * while the unread counters go straight to the document store.
 */
import type { Message, Room } from '../../src/model/records';
import type { Services } from '../core/services';
import { clubUser } from '../features/clubMembers';
import { databasePath } from '../firebase/databaseTree';
import { HOUR, MINUTE } from './clock';
import { chats } from './content/chats';
import { idOf, riderId } from './ids';

/** Creates the conversations: each of the two riders has a copy of the room and of its messages. */
export function makeChats(services: Services, today: number): void {
  const records: Record<string, Message | Omit<Room, '_id'>> = {};
  for (const { between, ago, unread = 0, messages } of chats) {
    const updatedAt = Math.round(today - ago * HOUR);
    const [first, second] = between.map((rider) => clubUser(services, riderId(rider)));
    // A conversation is left out entirely when either of its riders isn't found.
    if (!first || !second) continue;
    // Only the first rider of a pair can have unread messages; the second one's copy gets 0.
    for (const [reader, partner, unseen] of [[first, second, unread] as const, [second, first, 0] as const]) {
      const path = [reader.userId, partner.userId] as const;
      records[databasePath('rooms', ...path)] = {
        userName: partner.userName,
        avatar: partner.avatar,
        preview: messages.at(-1)?.slice(2) ?? '',
        updatedAt,
        hasUnread: unseen > 0,
      };
      for (const [index, message] of messages.entries()) {
        // Built from first and second, not from reader and partner, so both copies of a message
        // share one id.
        const id = idOf('message', `${first.userId}-${second.userId}-${index}`);
        // The last message falls on updatedAt and earlier ones lie 4 minutes apart: three messages
        // come 8, 4 and 0 minutes before it. The first two characters of a draft only mark the
        // sender, so they are cut from the text.
        records[databasePath('conversations', ...path, id)] = {
          text: message.slice(2),
          createdAt: updatedAt - (messages.length - 1 - index) * 4 * MINUTE,
          ...(message.startsWith('>') ? first : second),
        };
      }
      services.documents.set(`user-chatrooms-meta/${reader.userId}/rooms/${partner.userId}`, {
        unreadCount: unseen,
      });
    }
  }
  services.database.update('/chats', records);
}
