import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { reverseRichText } from '../../src/model/mentions';
import { NotificationCategories } from '../../src/model/notifications';
import type { Message, Room, RoomMeta } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asText, type Complete } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { asLimitedText } from '../core/limitedText';
import type { Services } from '../core/services';
import { databasePath } from '../firebase/databaseTree';
import { clubUser } from './clubMembers';
import { notify } from './notifications';
import { canSee } from './visibleRiders';

/**
 * Conversations between two riders. Each rider has a copy of the conversation and of its room in the realtime
 * database, and a count of unread messages in Firestore.
 */
export const chat: Feature = {
  commands: {
    [ActionTypes.SEND_MESSAGE]: ({ receiverId, text: sent }, { id, rider, services }) => {
      const { database, now } = services;
      const partner = asText(receiverId);
      const text = asLimitedText(sent).trim();
      if (partner === rider || !canSee(services, rider, partner))
        throw new Refusal(403, 'cannot_meet', ({ refusals }) => refusals.cannotWrite);
      if (!text) return;
      const sender = clubUser(services, rider);
      const sides = [
        [rider, partner],
        [partner, rider],
      ] as const;
      const rooms = sides.map((side) => database.get(databasePath('chats', 'rooms', ...side)) as Room | null);
      // Later than the last message: two messages with the same time would have no order.
      const createdAt = Math.max(now(), ...rooms.map((room) => (room?.updatedAt ?? 0) + 1));
      const message: Complete<Message> = { ...sender, text, createdAt };
      for (const [owner, other] of sides) {
        database.set(databasePath('chats', 'conversations', owner, other, id), message);
        openRoom(services, owner, other, {
          preview: text,
          hasUnread: owner === partner,
          updatedAt: createdAt,
        });
      }
      updateUnreadCount(services, partner, rider, (count) => count + 1);
      notify(services, {
        to: partner,
        author: rider,
        key: 'chat.message',
        data: { message: reverseRichText(text) },
        category: NotificationCategories.message,
        isListed: false,
        route: SignedInRoutes.Conversation,
        params: { receiverId: rider, userName: sender.userName, profileId: partner, fromPush: true },
        channels: [channels.messages(), channels.message(rider)],
      });
    },

    // Creates the room before the first message.
    [ActionTypes.SAVE_CHATROOM]: ({ userId }, { rider, services }) => {
      const partner = asText(userId);
      if (partner === rider || !canSee(services, rider, partner)) throw new Refusal(403, 'cannot_meet');
      if (!services.database.get(databasePath('chats', 'rooms', rider, partner)))
        openRoom(services, rider, partner, { preview: '', hasUnread: false, updatedAt: services.now() });
    },

    [ActionTypes.MESSAGE_VIEWED]: ({ userId }, { rider, services }) => {
      const { database } = services;
      const room = databasePath('chats', 'rooms', rider, asText(userId));
      // The application sends this for every change of an open conversation, so it only writes if something changes.
      if (database.get(`${room}/hasUnread`) === true) database.set(`${room}/hasUnread`, false);
      updateUnreadCount(services, rider, asText(userId), () => 0);
    },

    [ActionTypes.DELETE_CHATROOM]: ({ roomId }, { rider, services }) => {
      const partner = asText(roomId);
      for (const part of ['rooms', 'conversations'])
        services.database.set(databasePath('chats', part, rider, partner), null);
      updateUnreadCount(services, rider, partner, () => 0);
    },
  },
};

function openRoom(
  services: Services,
  owner: string,
  partner: string,
  state: Pick<Room, 'preview' | 'hasUnread' | 'updatedAt'>,
): void {
  const { userName, avatar } = clubUser(services, partner);
  services.database.set(databasePath('chats', 'rooms', owner, partner), {
    ...state,
    userName,
    avatar,
    isBlocked: false,
  } satisfies Omit<Room, '_id'>);
}

/**
 * The document stays when the count is 0, even for a deleted room: without any document the application would keep
 * showing the last sum.
 */
function updateUnreadCount(
  { documents }: Services,
  rider: string,
  partner: string,
  change: (count: number) => number,
): void {
  const path = databasePath('user-chatrooms-meta', rider, 'rooms', partner);
  const meta = documents.get(path) as Partial<RoomMeta> | undefined;
  const unreadCount = change(meta?.unreadCount ?? 0);
  if (unreadCount !== meta?.unreadCount) documents.set(path, { unreadCount } satisfies RoomMeta);
}
