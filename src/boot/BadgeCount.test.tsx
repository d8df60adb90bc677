/** @localServices */
import { screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import { logger } from '@/core/logger';
import { NotificationCategories } from '@/model/notifications';
import { ChatHeaderIcon } from '@/modules/Chat/ChatHeaderIcon';
import { UnreadMessagesCountProvider } from '@/modules/Chat/UnreadMessagesCountProvider';
import { NotificationHeaderIcon } from '@/modules/Notifications/NotificationHeaderIcon';
import { UnreadNotificationsCountProvider } from '@/modules/Notifications/UnreadNotificationsCountProvider';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import * as documentDatabase from '@/platform/documentDatabase';
import { localNotifications } from '@/platform/localNotifications';
import { blockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { actionCreators as session } from '@/store/auth/authSlice';
import type { StoredNotification } from '../../server/core/tables';
import { actAs } from '../../test/actAs';
import { localServices, stageFault } from '../../test/localServices';
import { allowLogged } from '../../test/logged';
import { mockAppState } from '../../test/mockAppState';
import { renderInApp } from '../../test/render';
import { signInAs } from '../../test/signInAs';
import { until } from '../../test/until';
import { BadgeCount } from './BadgeCount';

afterEach(() => jest.restoreAllMocks());

// Follows one sum through three changes: 51 notifications and 3 messages make 54, one notification
// less makes 53, and at last the messages header loses its number.
test('headers and the application’s icon show how much is unread, and update when the rider comes back', async () => {
  const setAppState = mockAppState();
  // Passes through the background first, so that "active" is a change of state and counts as a
  // return.
  const comeBack = () => {
    setAppState('background');
    setAppState('active');
  };
  // It has to return a promise, because `BadgeCount` calls `catch` on the result.
  const badge = jest.spyOn(localNotifications, 'setBadgeCount').mockResolvedValue();
  // Keeps the expected warning out of the log, and lets the test wait for it below.
  const warnings = jest.spyOn(logger, 'warn').mockReturnValue();
  const { tables, documents } = localServices.services;

  const ada = await signInAs('ada');
  const { store } = createBrumoStore();
  store.dispatch(session.loginSuccess(ada.session));

  const notification: StoredNotification = {
    id: '',
    to: ada.id,
    createdAt: 0,
    isViewed: false,
    category: NotificationCategories.like,
    body: '',
  };
  // One more than the header writes out: 51 is shown as "50+", and 50, after the deletion below,
  // as "50".
  for (let id = 0; id < 51; id++) tables.notifications.put(`${id}`, { ...notification, id: `${id}` });
  documents.set(`user-chatrooms-meta/${ada.id}/rooms/tomas`, { unreadCount: 2 });
  documents.set(`user-chatrooms-meta/${ada.id}/rooms/bob`, { unreadCount: 1 });
  // Eve is blocked by the context below, so her 7 messages must not count: 2 + 1 = 3.
  documents.set(`user-chatrooms-meta/${ada.id}/rooms/eve`, { unreadCount: 7 });
  const blocked = [{ _id: 'eve', username: 'Eve' }];

  renderInApp(
    <AppNavigationContainer>
      <blockedProfilesContext.Provider
        value={{ youBlocked: blocked, blockedYou: [], both: blocked, block: jest.fn(), unblock: jest.fn() }}
      >
        <UnreadNotificationsCountProvider>
          <UnreadMessagesCountProvider>
            <BadgeCount />
            <NotificationHeaderIcon />
            <ChatHeaderIcon />
          </UnreadMessagesCountProvider>
        </UnreadNotificationsCountProvider>
      </blockedProfilesContext.Provider>
    </AppNavigationContainer>,
    store,
  );
  // A single call is expected. If `BadgeCount` didn't wait for both counts, a call with 51 or 3
  // could come before the one with 54.
  await until(() => badge.mock.calls.length > 0);
  // The badge never shows a smaller number before both counts are known.
  expect(badge.mock.calls).toEqual([[54]]);
  screen.getByRole('button', { name: 'Notifications: 50+' });
  screen.getByRole('button', { name: 'Messages: 3' });

  // The server now counts 50, but the staged error makes the first reading after a return fail.
  // The last known count has to stay, rather than turn into nothing.
  tables.notifications.delete('0');
  await stageFault('GET api/v2/notifications/count', { status: 500 });
  comeBack();
  // The warning shows that the failed request is over. Without this wait, the next check would
  // pass before the answer had come.
  await until(() => warnings.mock.calls.length === 1);
  screen.getByRole('button', { name: 'Notifications: 50+' });

  // The fault was used up by the first return, so this one gets the new count: 50 + 3 = 53.
  comeBack();
  await until(() => badge.mock.lastCall?.[0] === 53);
  screen.getByRole('button', { name: 'Notifications: 50' });

  // Messages update without a return to the application, as their documents are subscribed to.
  // Only those of the blocked Eve are left, so the count is 0 and the button's name has no number.
  for (const partner of ['tomas', 'bob']) documents.delete(`user-chatrooms-meta/${ada.id}/rooms/${partner}`);
  await until(() => screen.getByRole('button', { name: 'Messages' }));
});

// Both sources fail here. Each must end up as 0 and not stay `undefined`, for which `BadgeCount`
// would wait without ever setting a number.
test('a count that cannot be read is left out of the number', async () => {
  const badge = jest.spyOn(localNotifications, 'setBadgeCount').mockResolvedValue();
  // Reports the error at once, even before the caller has got the function to unsubscribe with.
  const refuse = (_: unknown, __: unknown, onError: (error: Error) => void) => {
    onError(new Error('No permission'));
    return () => {};
  };
  jest.spyOn(documentDatabase, 'subscribeToDocuments').mockImplementation(refuse);
  allowLogged('No permission', 'api/v2/notifications/count');
  await actAs();
  await stageFault('GET api/v2/notifications/count', { status: 500 });
  renderInApp(
    <UnreadNotificationsCountProvider>
      <UnreadMessagesCountProvider>
        <BadgeCount />
      </UnreadMessagesCountProvider>
    </UnreadNotificationsCountProvider>,
  );
  await until(() => expect(badge.mock.calls).toEqual([[0]]));
});
