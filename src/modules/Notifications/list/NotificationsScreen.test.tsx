/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as api from '@/api/notifications';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { NotificationCategories } from '@/model/notifications';
import { SignedInRoutes } from '@/model/routes';
import { actionCreators as session } from '@/store/auth/authSlice';
import type { Phone } from '../../../../server/testServices';
import { actAs } from '../../../../test/actAs';
import { holdResponses } from '../../../../test/holdResponses';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { openScreens } from '../../../../test/openScreens';
import { pause, until } from '../../../../test/until';
import { loadLatest } from '../loadNotifications';
import { NotificationsScreen } from './NotificationsScreen';

const HOUR = 3_600_000;

let ada: Phone;
beforeAll(async () => {
  ada = await actAs('ada');
});
beforeEach(() => {
  for (const { id } of localServices.services.tables.notifications.values())
    localServices.services.tables.notifications.delete(id);
});

function createNotification(body: string, hoursAgo: number) {
  localServices.services.tables.notifications.put(body, {
    id: body,
    to: ada.id,
    body,
    createdAt: Date.now() - hoursAgo * HOUR,
    isViewed: false,
    category: NotificationCategories.admin,
    navigationRoute: SignedInRoutes.Chats,
  });
}

async function open() {
  const { store } = createBrumoStore();
  store.dispatch(session.loginSuccess(ada.session));
  openScreens({ Notifications: NotificationsScreen }, [{ name: 'Notifications' }], store);
  await pause();
  return store;
}
const onServer = (id: string) => localServices.services.tables.notifications.get(id);
const press = (name: string | RegExp) => fireEvent.press(screen.getAllByRole('button', { name })[0] as never);

test('notifications are grouped by age, and new ones are held back until the rider asks for them', async () => {
  for (const [body, hours] of [
    ['Tea', 2],
    ['Fuel', 30],
    ['Rain', 72],
    ['Frost', 240],
  ] as const)
    createNotification(body, hours);
  const store = await open();
  await until(() => screen.getByText('Tea'));
  const texts = screen.getAllByText(/^(Tea|Fuel|Rain|Frost|Today|Yesterday|This week|Earlier)$/);
  expect(texts.map(({ props }) => [props.children].flat().join(''))).toEqual([
    'Today',
    'Tea',
    'Yesterday',
    'Fuel',
    'This week',
    'Rain',
    'Earlier',
    'Frost',
  ]);

  createNotification('News', -0.001);
  await act(() => loadLatest(store));
  expect(screen.queryByText('News')).toBeNull();
  press('1 New Notification');
  screen.getByText('News');
});

test.each([
  ['in their order', [0, 1]],
  ['the later one first', [1, 0]],
])('two that come shortly after each other are both shown, with responses %s', async (_, order) => {
  createNotification('Tea', 2);
  const store = await open();
  await until(() => screen.getByText('Tea'));
  createNotification('Fog', -0.001);
  const responses = [await holdResponses(() => loadLatest(store))];
  createNotification('Ice', -0.002);
  responses.push(await holdResponses(() => loadLatest(store)));
  for (const index of order) await act(async () => responses[index]?.release());
  expect(store.getState().notifications.keys).toEqual(['Ice', 'Fog', 'Tea']);
  press('2 New Notifications');
  screen.getByText('Fog');
});

test('an empty list says so, also when the server sends no cursor', async () => {
  jest.spyOn(api, 'fetchNotifications').mockResolvedValueOnce({ data: [], cursors: {} });
  await open();
  await until(() => screen.getByText('View all your notifications here'));
});

test('a deletion can be undone, and is sent after three seconds', async () => {
  createNotification('Tea', 2);
  await open();
  await until(() => screen.getByText('Tea'));
  press('Delete: Tea');
  expect(screen.queryByText('Tea')).toBeNull();
  press('Undo: Tea');
  screen.getByText('Tea');
  press('Delete: Tea');
  await until(() => onServer('Tea') === undefined);
  expect(await receivedCommands(ActionTypes.DELETE_NOTIFICATION)).toHaveLength(1);
});

test('what the server refuses is undone', async () => {
  const warn = jest.spyOn(logger, 'warn').mockReturnValue();
  createNotification('Tea', 2);
  await open();
  await until(() => screen.getByText('Tea'));
  await stageFault(ActionTypes.MARK_ALL_AS_READ, { status: 403 });
  press('Mark all as read');
  await until(() => screen.getByRole('button', { name: 'Mark all as read' }));
  expect(onServer('Tea')?.isViewed).toBe(false);
  expect(warn).toHaveBeenCalledWith('Failed to mark all notifications as read');
  press('Mark all as read');
  await until(() => screen.queryByRole('button', { name: /^Mark/ }) === null);

  await stageFault(ActionTypes.DELETE_NOTIFICATION, { status: 403 });
  press('Delete: Tea');
  await until(() => screen.getByText('Tea'));
});
