/*
 * Tests a conversation from both sides by sending commands and then reading the stored rooms,
 * messages and unread counts directly. In each helper the first phone is the owner of the copy and
 * the second is the partner.
 */
import { ActionTypes } from '../../src/model/commands';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
beforeEach(async () => {
  brumo = await startTestServices();
  [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
});
afterEach(() => brumo.close());

const room = (owner: Phone, partner: Phone) =>
  brumo.services.database.get(`/chats/rooms/${owner.id}/${partner.id}`);
/**
 * A deleted conversation reads as null, which becomes an empty list here.
 */
const messages = (owner: Phone, partner: Phone) =>
  Object.values(brumo.services.database.get(`/chats/conversations/${owner.id}/${partner.id}`) ?? {});
const unread = (owner: Phone, partner: Phone) =>
  brumo.services.documents.get(`user-chatrooms-meta/${owner.id}/rooms/${partner.id}`);

test('a message reaches both sides, and each deletes only its own copy', async () => {
  // The false `userName` is ignored, as the server takes the sender's name from its own records.
  const sent = { receiverId: bob.id, text: 'Ride on Sunday?', userName: 'Somebody else' };
  await ada.command(ActionTypes.SEND_MESSAGE, sent);
  await ada.command(ActionTypes.SEND_MESSAGE, { ...sent, text: 'Or Saturday' });
  for (const [owner, partner] of [
    [ada, bob],
    [bob, ada],
  ] as const)
    expect(messages(owner, partner)).toEqual([
      expect.objectContaining({ text: 'Ride on Sunday?', userId: ada.id }),
      expect.objectContaining({ text: 'Or Saturday', userId: ada.id }),
    ]);
  // Only the recipient's room is marked unread; its counter rises by one per message, here to 2.
  expect(room(ada, bob)).toMatchObject({ preview: 'Or Saturday', hasUnread: false });
  expect(room(bob, ada)).toMatchObject({ preview: 'Or Saturday', hasUnread: true });
  expect(unread(bob, ada)).toEqual({ unreadCount: 2 });

  await bob.command(ActionTypes.MESSAGE_VIEWED, { userId: ada.id });
  expect(room(bob, ada)).toMatchObject({ hasUnread: false });
  // The document remains with a count of 0 instead of being removed.
  expect(unread(bob, ada)).toEqual({ unreadCount: 0 });

  await bob.command(ActionTypes.DELETE_CHATROOM, { roomId: ada.id });
  expect([room(bob, ada), messages(bob, ada)]).toEqual([null, []]);
  // Ada still has both messages after Bob deletes his room.
  expect(messages(ada, bob)).toHaveLength(2);
});
