/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import type { ReactTestInstance } from 'react-test-renderer';
import { outbox } from '@/api/outbox';
import { connectSession } from '@/api/sessionConnection';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import * as actionSheet from '@/platform/actionSheet';
import { signInWithCustomToken } from '@/platform/authentication';
import * as textInput from '@/platform/ColoredTextInput';
import { keyValueStore } from '@/platform/keyValueStore';
import { realtimeDatabase } from '@/platform/realtimeDatabase';
import { blockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { actionCreators as session } from '@/store/auth/authSlice';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import type { Phone } from '../../../server/testServices';
import { actAs, switchRider } from '../../../test/actAs';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { mockAppState } from '../../../test/mockAppState';
import { mockConnection } from '../../../test/mockConnection';
import { openScreens } from '../../../test/openScreens';
import { pause, until } from '../../../test/until';
import { Conversation } from './conversation/Conversation';
import { sendEarlierDrafts } from './conversation/sendEarlierDrafts';
import { ChatScreen } from './rooms/ChatScreen';

/**
 * Shared by the tests, except for the one on saving drafts, which creates its own. What one test
 * leaves in it is still there for the next, so most tests write to a partner of their own.
 */
const { store } = createBrumoStore();
/**
 * The text that the tests expect in the notification bar after the server has answered with status
 * 500.
 */
const fallbackMessage = 'Something went wrong, please try again';
const bar = () => store.getState().notificationBar;
let ada: Phone;
let bert: Phone;
let cleo: Phone;
let dana: Phone;

beforeAll(async () => {
  jest.spyOn(textInput, 'placeCursor').mockReturnValue();
  ada = await actAs('ada');
  // The awaits inside the array run one after another, so the riders are signed up in this order.
  [bert, cleo, dana] = [await signUp('Bert'), await signUp('Cleo'), await signUp('Dana')];
  // Firebase comes before the application's session, in the same order as in a real sign-in, since
  // the screens begin to load data once a session exists.
  await signInWithCustomToken(ada.session.firebaseToken ?? '');
  store.dispatch(session.loginSuccess(ada.session));
});

/**
 * The account is created with the name in lower case, and the command then sets the name that the
 * screens show. Tests that look for a partner by name need this second step.
 */
async function signUp(username: string): Promise<Phone> {
  const phone = await localServices.signUp(username.toLowerCase());
  await phone.command(ActionTypes.PROFILE_VIEW_UPDATE, { username });
  return phone;
}

/**
 * Sends as `from`, past the screens of the application. A given `id` fixes the command's id, which
 * lets a test pretend that a certain message has arrived before. `act` covers the updates that
 * this causes in mounted screens.
 */
const write = (from: Phone, to: Phone, text: string, id?: string) =>
  act(() => from.command(ActionTypes.SEND_MESSAGE, { receiverId: to.id, text }, id));
/**
 * `as const` keeps the name as a literal type, which the typed routes of `openScreens` can be
 * checked against.
 */
const conversationWith = (partner: Phone) =>
  ({ name: 'Conversation', params: { receiverId: partner.id } }) as const;
/** The messages, the newest first, then the text in the input. */
const texts = () => screen.queryAllByText(/^(One|Two|Three|Lost|Found)$/).map(textOf);
/**
 * Joins nested text parts recursively, so a message that is rendered in several pieces still
 * compares as one string.
 */
const textOf = (part: ReactTestInstance | string): string =>
  typeof part === 'string' ? part : part.children.map(textOf).join('');
/**
 * Goes through the input and the button like a rider. It doesn't wait for the server, so calls in
 * a row queue up several messages.
 */
function send(text: string) {
  fireEvent.changeText(screen.getByLabelText('Type a message...'), text);
  fireEvent.press(screen.getByRole('button', { name: 'Send' }));
}

/**
 * Reads the partner's copy of the conversation from the services' database, so it tells what was
 * delivered and not what the screen claims. It covers messages from Ada only, and is empty if
 * there are none.
 */
const receivedBy = (partner: Phone) =>
  Object.values(
    localServices.services.database.get(`/chats/conversations/${partner.id}/${ada.id}`) ?? {},
  ).map(({ text }) => text);

// The faults are used up in the order of the messages: 'One' is slow, 'Two' and 'Lost' are
// refused, and the response to 'Three' is lost. So 'Three' has to be repeated without arriving
// twice.
test('messages arrive in order and once each; a refused one shows an error, and can be sent again or deleted', async () => {
  const hank = await signUp('Hank');
  const choose = jest.spyOn(actionSheet, 'showActionSheet');
  await stageFault(ActionTypes.SEND_MESSAGE, { delayMs: 100 });
  await stageFault(ActionTypes.SEND_MESSAGE, { status: 500, times: 2 });
  await stageFault(ActionTypes.SEND_MESSAGE, { drop: 'response' });
  openScreens({ Conversation }, [conversationWith(hank)], store);
  for (const text of ['One', 'Two', 'Lost', 'Three']) send(text);
  // Unsent text in the input must survive all that follows, which is why 'Found' ends each
  // expected list.
  fireEvent.changeText(screen.getByLabelText('Type a message...'), 'Found');
  await until(() => expect(texts()).toEqual(['Three', 'Lost', 'Two', 'One', 'Found']));
  // The refused messages have moved to the newest end, in front of 'Three', and keep their order
  // among themselves.
  await until(() => expect(texts()).toEqual(['Lost', 'Two', 'Three', 'One', 'Found']));
  expect(bar().errorMessage).toBe(fallbackMessage);
  await until(() => expect(receivedBy(hank)).toEqual(['One', 'Three']));

  // The action sheet resolves with the index of the chosen entry. Here 1 deletes the message, and
  // the 0 below sends it again.
  choose.mockResolvedValueOnce(1);
  fireEvent.press(screen.getByRole('button', { name: 'Not sent: Lost' }));
  await until(() => expect(texts()).toEqual(['Two', 'Three', 'One', 'Found']));
  choose.mockResolvedValueOnce(0);
  fireEvent.press(screen.getByRole('button', { name: 'Not sent: Two' }));
  // 'Two' now arrives after 'Three', as it was sent again later. The screen shows the same order.
  await until(() => expect(receivedBy(hank)).toEqual(['One', 'Three', 'Two']));
  await until(() => expect(screen.queryByText('Not sent')).toBeNull());
  expect(texts()).toEqual(['Two', 'Three', 'One', 'Found']);
  fireEvent.changeText(screen.getByLabelText('Type a message...'), '');
});

test('a message is shown once, although the server gives its copy another id', async () => {
  const gwen = await localServices.signUp('gwen');
  const { database } = localServices.services;
  const set = database.set.bind(database);
  // The pattern matches the end of any path that contains `conversations`, so each stored message
  // gets `-copy` after its id. The application then can't recognise its own message by the id
  // alone.
  const keep = jest
    .spyOn(database, 'set')
    .mockImplementation((path, value) => set(path.replace(/(?<=conversations.*)$/, '-copy'), value));
  openScreens({ Conversation }, [conversationWith(gwen)], store);
  // 'One' is sent twice on purpose: both must stay, so equal text isn't enough to treat two
  // messages as one.
  for (const text of ['One', 'Two', 'One']) send(text);
  await until(() => expect(receivedBy(gwen)).toEqual(['One', 'Two', 'One']));
  await until(() => expect(texts()).toEqual(['One', 'Two', 'One']));
  keep.mockRestore();
});

test("unsent messages in an earlier version's draft are sent, unless they have arrived", async () => {
  // The id equals the `_id` of the first unseen message below. That one counts as delivered, so
  // only 'Lost' may still be sent.
  await write(ada, cleo, 'Found', 'found');
  const unseen = ['Found', 'Lost'].map((text) => ({ _id: text.toLowerCase(), text, createdAt: 1 }));
  // `text` is what the rider was still typing. It must remain in the input, where `texts` finds
  // 'One' at the end, and must not be sent.
  const form = { text: 'One', unseen };
  store.dispatch(drafts.saveDraft(draftKey(ada.id, `conversation/${cleo.id}`), { basis: form, form }));
  sendEarlierDrafts(store);
  openScreens({ Conversation }, [conversationWith(cleo)], store);
  await until(() => expect(receivedBy(cleo)).toEqual(['Found', 'Lost']));
  await until(() => expect(texts()).toEqual(['Lost', 'Found', 'One']));
});

test('a waiting message is shown in the list of chats, also when the server has no room for it yet', async () => {
  const finn = await signUp('Finn');
  // Two dropped requests keep the message waiting long enough to open the list and see it there.
  // The server knows nothing of it at that time.
  await stageFault(ActionTypes.SEND_MESSAGE, { drop: 'request', times: 2 });
  openScreens({ Conversation }, [conversationWith(finn)], store);
  send('Tomorrow?');
  screen.unmount();
  openScreens({ Chats }, [{ name: 'Chats' }], store);
  // The matches come in the order of the screen, so this checks the name, the text and the note of
  // the row together.
  const row = () => screen.queryAllByText(/^(Finn|Not sent yet|Tomorrow\?)$/).map(textOf);
  await until(() => expect(row()).toEqual(['Finn', 'Tomorrow?', 'Not sent yet']));
  // The note disappears once the message is delivered, while the row remains.
  await until(() => expect(row()).toEqual(['Finn', 'Tomorrow?']));
  await until(() => expect(receivedBy(finn)).toEqual(['Tomorrow?']));
});

test("the list of chats says of a refused message, and not of the next one, that it isn't sent", async () => {
  const iris = await signUp('Iris');
  await stageFault(ActionTypes.SEND_MESSAGE, { status: 500 });
  openScreens({ Conversation }, [conversationWith(iris)], store);
  const row = () => screen.queryAllByText(/^(Not sent|Early|Later)$/).map(textOf);
  send('Early');
  // Leaving before the refusal would test a waiting message instead of a refused one.
  await until(() => screen.getByText('Not sent'));
  screen.unmount();
  const list = openScreens({ Chats }, [{ name: 'Chats' }], store);
  await until(() => expect(row()).toEqual(['Early', 'Not sent']));
  list.unmount();
  openScreens({ Conversation }, [conversationWith(iris)], store);
  // The services' clock stands still.
  localServices.advanceTime(60_000);
  // The minute that was added to the clock makes this message newer than the refused one, so the
  // list shows 'Later' and no longer the note about 'Early'.
  send('Later');
  await until(() => expect(receivedBy(iris)).toEqual(['Later']));
  screen.unmount();
  openScreens({ Chats }, [{ name: 'Chats' }], store);
  await until(() => expect(row()).toEqual(['Later']));
});

test('a conversation in front is reported as read with each message, when there is a connection', async () => {
  mockAppState();
  // Returns a switch for the connection, which the second half of the test uses.
  const setConnected = mockConnection();
  const reports = () => receivedCommands(ActionTypes.MESSAGE_VIEWED);
  await write(bert, ada, 'One');
  // Bio lies on top, so the conversation is mounted but hidden. Its message is found only with
  // `includeHiddenElements`.
  const { navigation } = openScreens(
    { Conversation, Bio: null },
    [conversationWith(bert), { name: 'Bio' }],
    store,
  );
  // The checks below compare with this number, so reports from before don't matter.
  const before = (await reports()).length;
  await until(() => screen.getByText('One', { includeHiddenElements: true }));
  // Gives a wrong report the time to arrive. Without the pause, the check that nothing was sent
  // would pass too early.
  await pause();
  expect(await reports()).toHaveLength(before);
  // Coming to the front reports the conversation once, and the rider's own message then reports it
  // a second time.
  act(() => navigation.goBack());
  await until(async () => expect(await reports()).toHaveLength(before + 1));
  send('Two');
  await until(async () => expect(await reports()).toHaveLength(before + 2));

  setConnected(false);
  await write(bert, ada, 'Three');
  await until(() => expect(texts()).toContain('Three'));
  // 'Three' is already on the screen but must not be reported while there is no connection. The
  // third report follows when the connection is back.
  await pause();
  expect(await reports()).toHaveLength(before + 2);
  setConnected(true);
  await until(async () => expect(await reports()).toHaveLength(before + 3));

  // Opening the conversation again reports it again.
  screen.unmount();
  openScreens({ Conversation }, [conversationWith(bert)], store);
  await until(async () => expect(await reports()).toHaveLength(before + 4));
});

test('a draft is saved now and then, and at once when the rider leaves the application', async () => {
  const setAppState = mockAppState();
  // This store hides the shared one, because the test needs a persistor whose writing it can
  // control.
  const { store, persistor } = createBrumoStore();
  store.dispatch(session.loginSuccess(ada.session));
  openScreens({ Conversation }, [conversationWith(bert)], store);
  await until(() => persistor.isRestored());
  // Finishes the writing that is due so far, so that what is found in the storage at the end comes
  // from the step into the background.
  await persistor.flush();
  // Android stops all timers in the background.
  const timers = jest.spyOn(globalThis, 'setTimeout').mockReturnValue(0 as never);
  const { drafts } = store.getState();
  for (const text of ['S', 'Su', 'Sunday?'])
    fireEvent.changeText(screen.getByLabelText('Type a message...'), text);
  // The same object as before the typing shows that the store isn't updated with each key.
  expect(store.getState().drafts).toBe(drafts);
  setAppState('background');
  // Lets pending promises finish without `setTimeout`, which doesn't work at this point.
  await new Promise(setImmediate);
  timers.mockRestore();
  expect(await keyValueStore.get('drafts')).toContain('Sunday?');
});

/** The rider has blocked Dana. */
function Chats() {
  const blocked = useContext(blockedProfilesContext);
  return (
    <blockedProfilesContext.Provider value={{ ...blocked, youBlocked: [{ _id: dana.id, username: 'Dana' }] }}>
      <ChatScreen />
    </blockedProfilesContext.Provider>
  );
}

test('rooms are sorted by their latest message; a deleted one comes back when the server refuses, or with the next message', async () => {
  const [gina, hugo] = [await signUp('Gina'), await signUp('Hugo')];
  await write(ada, hugo, 'Hi');
  // The services' clock doesn't move by itself. Without this step, the messages of Hugo and Gina
  // would have the same time and the order would be undecided.
  localServices.advanceTime(1);
  await write(dana, ada, 'Buy my bike');
  await write(gina, ada, 'Now');
  openScreens({ Chats }, [{ name: 'Chats' }], store);
  // Dana wrote as well, and the pattern would find her name. That she is missing from the expected
  // lists proves that blocked riders are left out.
  const rooms = () => screen.queryAllByText(/^(Gina|Hugo|Dana)$/).map(({ props }) => props.children);
  const deleteFirst = () => fireEvent.press(screen.getByRole('button', { name: 'Delete: Gina' }));
  await until(() => expect(rooms()).toEqual(['Gina', 'Hugo']));
  await until(() => screen.getByLabelText('Unread'));

  // The delay leaves time to see the list without Gina before the refusal brings her back.
  await stageFault(ActionTypes.DELETE_CHATROOM, { status: 500, delayMs: 50 });
  deleteFirst();
  // Checked without waiting: the row disappears at once, before the server has answered. The
  // success message must not appear that early.
  expect(rooms()).toEqual(['Hugo']);
  expect(bar().successMessage).toBe('');
  await until(() => expect(rooms()).toEqual(['Gina', 'Hugo']));
  expect(bar()).toMatchObject({ successMessage: '', errorMessage: fallbackMessage });

  deleteFirst();
  // The row is gone before the request arrives, so the screen can't tell when the server has the
  // deletion. The next message must come after that.
  await until(async () => (await receivedCommands(ActionTypes.DELETE_CHATROOM)).length === 1);
  await pause();
  expect(rooms()).toEqual(['Hugo']);
  // A new message makes a deleted room visible again.
  await write(gina, ada, 'Still there?');
  await until(() => expect(rooms()).toEqual(['Gina', 'Hugo']));

  // A lost response is no refusal: the room must stay deleted, and the rider is told of the
  // success in the end.
  await loseResponses(ActionTypes.DELETE_CHATROOM);
  deleteFirst();
  await until(async () => (await receivedCommands(ActionTypes.DELETE_CHATROOM)).length === 3);
  await pause();
  expect(rooms()).toEqual(['Hugo']);
  expect(bar().successMessage).toBe('Chat has been deleted');
});

test('a message that is written right after its chat was deleted stays', async () => {
  const ivan = await signUp('Ivan');
  await write(ivan, ada, 'Hi');
  const { navigation } = openScreens({ Chats: ChatScreen, Conversation }, [{ name: 'Chats' }], store);
  await until(() => screen.getByRole('button', { name: 'Delete: Ivan' }));
  // Holds the deletion back, so that the rider can open the conversation and write while it is
  // still under way.
  await stageFault(ActionTypes.DELETE_CHATROOM, { delayMs: 100 });
  fireEvent.press(screen.getByRole('button', { name: 'Delete: Ivan' }));
  act(() => navigation.navigate('Conversation', conversationWith(ivan).params));
  send('One');
  await until(() => expect(receivedBy(ivan)).toContain('One'));
  // The message alone doesn't prove the point; the deletion must have reached the server as well
  // before the stored copies are compared.
  await until(async () =>
    expect(await receivedCommands(ActionTypes.DELETE_CHATROOM)).toContainEqual(
      expect.objectContaining({ data: { roomId: ivan.id } }),
    ),
  );
  const own = localServices.services.database.get(`/chats/conversations/${ada.id}/${ivan.id}`);
  // The expected array has one element, so 'Hi' must be gone and 'One' must be the only message
  // left in Ada's copy.
  expect(Object.values(own ?? {})).toMatchObject([{ text: 'One' }]);
});

test('a conversation that failed to load can be reloaded', async () => {
  // The failure below is logged, so the test announces it beforehand.
  allowLogged('permission_denied');
  await write(dana, ada, 'One');
  // Each subscription fails at once, and the returned function has nothing to end.
  const subscribe = jest
    .spyOn(realtimeDatabase, 'subscribe')
    .mockImplementation((_path, _query, _onData, onError) => {
      onError(new Error('permission_denied'));
      return () => {};
    });
  openScreens({ Conversation }, [conversationWith(dana)], store);
  await until(() => screen.getByText('Tap to reload'));
  // Has to come before the press, or the reload would run into the same failure.
  subscribe.mockRestore();
  fireEvent.press(screen.getByText('Tap to reload'));
  await until(() => expect(texts()).toContain('One'));
});

test('messages that wait at a logout are sent when their rider is back, and nobody else sees them', async () => {
  const erin = await localServices.signUp('erin');
  // Connects the requests to this store, so that the outbox sees who is signed in after each
  // change of rider. No new access token is offered when one is refused.
  connectSession({
    getRiderId: () => store.getState().auth.user.profile,
    getAccessToken: () => store.getState().auth.accessToken,
    refreshAccessToken: async () => null,
  });
  // The delay holds 'One' at the server while 'Two' still waits, so the logout happens between the
  // two.
  await stageFault(ActionTypes.SEND_MESSAGE, { delayMs: 300 });
  openScreens({ Conversation }, [conversationWith(erin)], store);
  for (const text of ['One', 'Two']) send(text);
  await pause();

  // The first round signs in Cleo, who must see nothing and must not cause 'Two' to be sent. The
  // second brings Ada back, who sees both messages, and only then does 'Two' arrive.
  for (const [rider, seen, received] of [
    [cleo, [], ['One']],
    [ada, ['Two', 'One'], ['One', 'Two']],
  ] as const) {
    // The screen is closed first, as it belongs to the rider who is about to leave.
    screen.unmount();
    store.dispatch(session.logout());
    await until(() => expect(store.getState().auth.accessToken).toBe(''));
    // 'One' was already on its way and still arrives after the logout. The list must not contain
    // 'Two'.
    await until(() => expect(receivedBy(erin)).toEqual(['One']));
    await signInWithCustomToken(rider.session.firebaseToken ?? '');
    store.dispatch(session.loginSuccess(rider.session));
    outbox.resume();
    openScreens({ Conversation }, [conversationWith(erin)], store);
    // Gives a message that is wrongly sent or shown the time to appear, as the expected state may
    // already hold at the start.
    await pause();
    await until(() => expect(texts()).toEqual(seen));
    await until(() => expect(receivedBy(erin)).toEqual(received));
  }
  switchRider(ada);
});
