/** @localServices */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { actionCreators as notifications } from '@/modules/Notifications/notificationsSlice';
import {
  UnreadNotificationsCountProvider,
  useUnreadNotificationsCountContext,
} from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { localNotifications } from '@/platform/localNotifications';
import { type PushMessage, pushMessages } from '@/platform/pushMessages';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { actAs } from '../../test/actAs';
import { receivedCommands } from '../../test/localServices';
import { renderInApp } from '../../test/render';
import { pause, until } from '../../test/until';
import { PushNotifications } from './PushNotifications';

/**
 * The listeners that the component registers. The setup's render replaces them before each test,
 * and a test delivers a message by calling one.
 */
let arrive: (message: PushMessage) => void;
let open: (message: PushMessage) => void;
const display = jest.spyOn(localNotifications, 'display').mockResolvedValue();
const navigate = jest.spyOn(TopLevelNavigation, 'navigate').mockReturnValue();
const warn = jest.spyOn(logger, 'warn').mockReturnValue();

/**
 * Makes the shared unread count visible as text, such as "1 unread".
 */
const Count = () => <Text>{useUnreadNotificationsCountContext()} unread</Text>;

beforeAll(() => actAs('ada'));
beforeEach(async () => {
  // Forgets the recorded calls but keeps the mocked implementations above, so the counts below
  // start at zero for each test.
  jest.clearAllMocks();
  jest.spyOn(pushMessages, 'onMessage').mockImplementation((listener) => {
    arrive = listener;
    return () => {};
  });
  jest.spyOn(pushMessages, 'onOpened').mockImplementation((listener) => {
    open = listener;
    return () => {};
  });
  const { store } = renderInApp(
    <UnreadNotificationsCountProvider>
      <Count />
      <PushNotifications />
    </UnreadNotificationsCountProvider>,
  );
  // Marks Bob's chat as the one on screen. A message with this channel among its own is treated as
  // seen.
  store.dispatch(notifications.setSuppressor(['message-bob']));
  await pause();
});

/**
 * The ids of the messages marked as read so far, in one flat list. It can hold ids from earlier
 * tests, so a caller compares with an earlier length or looks for its own id.
 */
const read = async () => (await receivedCommands(ActionTypes.MARK_AS_READ)).flatMap(({ data }) => data);

const words = { title: 'Bob', body: 'liked your ride' };
// A flag left out means that the effect must not happen. Showing and counting are separate: a chat
// message is shown but not counted, as its isVisible is 'false', and one without words is counted
// but not shown. An empty list of channels still passes as a list, whereas a missing one stops
// both.
test.each<[string, PushMessage, { isShown?: boolean; isCounted?: boolean; isRead?: boolean }]>([
  [
    'something for the list',
    { notification: words, data: { channels: 'likes,post-1', isVisible: 'true' } },
    { isShown: true, isCounted: true },
  ],
  [
    'a chat message',
    { notification: words, data: { channels: 'messages,message-eve', isVisible: 'false' } },
    { isShown: true },
  ],
  [
    'what the rider is looking at',
    { notification: words, data: { id: 'seen', channels: 'messages,message-bob', isVisible: 'true' } },
    { isRead: true },
  ],
  ['without words', { data: { channels: 'likes', isVisible: 'true' } }, { isCounted: true }],
  [
    'with an empty list of channels',
    { notification: words, data: { channels: '', isVisible: 'true' } },
    { isShown: true, isCounted: true },
  ],
  ['without a channel', { notification: words, data: { isVisible: 'true' } }, {}],
  ['without anything', {}, {}],
])('a message arrives in front: %s', async (_, message, { isShown, isCounted, isRead }) => {
  const before = await read();
  act(() => arrive(message));
  // Gives a command time to reach the server. Without it, the check for an unwanted one could pass
  // too early.
  await pause();
  expect(display.mock.calls.length).toBe(isShown ? 1 : 0);
  screen.getByText(`${isCounted ? 1 : 0} unread`);
  // Looks at what this message has added to the list.
  expect((await read()).slice(before.length)).toEqual(isRead ? ['seen'] : []);
});

// The last entry holds the arguments expected for navigate, and is empty when nothing may open.
// Data arrives as strings and is reduced to what the screen takes: 'false' becomes the boolean
// false, and fields such as id or foreign are dropped.
test.each<[string, PushMessage['data'], unknown[]]>([
  [
    'a ride',
    { route: 'ActivityDetails', activityId: '7', id: 'a', foreign: 'x' },
    ['ActivityDetails', { activityId: '7' }],
  ],
  [
    'a club post, with what it says of the club',
    { route: 'Post', postId: '7', ownerId: 'c', name: 'Owls', isPrivate: 'false', id: 'b' },
    ['Post', { postId: '7', ownerId: 'c', club: { name: 'Owls', isPrivate: false, ownedByMe: false } }],
  ],
  ['no post', { route: 'Post', id: 'c' }, []],
  ['a screen of another version', { route: 'Garage3D', id: 'd' }, []],
  ['no screen', { id: 'e' }, []],
])('a tapped message that names %s is read and opens that or nothing', async (_, data, expected) => {
  await act(async () => open({ data }));
  // Flattening turns one call into its arguments, and no call into an empty list.
  expect(navigate.mock.calls.flat()).toEqual(expected);
  // A message that leads nowhere leaves exactly one warning, and one that opens a screen leaves
  // none.
  expect(warn.mock.calls.length).toBe(expected.length > 0 ? 0 : 1);
  // Reading does not depend on the destination. The command arrives some time after the tap, hence
  // the repeated check.
  await until(async () => expect(await read()).toContain(data?.id));
});
