/*
 * Tests the badge count and the handling of taps against a simulated phone, whose state the mocked
 * package reads and writes. That state outlives a test, so each test first sets the badge or tap
 * it relies on.
 */
import { Platform } from 'react-native';
import { localNotifications } from './localNotifications';

/**
 * Jest lifts the `jest.mock` calls above these lines and lets their factories refer only to outer
 * variables whose names begin with "mock".
 */
const mockPhone = { badge: 0, lastTap: null as object | null };
const mockLauncher = { setCount: jest.fn(async () => {}) };

jest.mock('expo', () => ({ requireNativeModule: () => mockLauncher }));

jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  getBadgeCountAsync: async () => mockPhone.badge,
  setBadgeCountAsync: async (count: number) => {
    mockPhone.badge = count;
  },
  getLastNotificationResponse: () => mockPhone.lastTap,
  clearLastNotificationResponse: () => {
    mockPhone.lastTap = null;
  },
  addNotificationResponseReceivedListener: () => ({ remove: () => {} }),
}));

const tapOn = (data: object, trigger: object | null = null) => ({
  notification: { request: { content: { data }, trigger } },
});

function receiveTaps() {
  const taps: object[] = [];
  // Unsubscribes at once, which is enough: `onTap` hands over the launching tap before it returns.
  localNotifications.onTap((data) => taps.push(data))();
  return taps;
}

test('two push messages at once count as two', async () => {
  await localNotifications.setBadgeCount(3);
  // Unless the changes are queued, both calls could read 3 and both write 4.
  await Promise.all([localNotifications.incrementBadgeCount(), localNotifications.incrementBadgeCount()]);
  expect(await localNotifications.getBadgeCount()).toBe(5);
});

test('Android gets every number, and no call that removes the notifications', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await localNotifications.setBadgeCount(3);
  await localNotifications.incrementBadgeCount();
  await localNotifications.setBadgeCount(0);
  // The 4 shows that the count was read back as 3 before it was raised.
  expect(mockLauncher.setCount.mock.calls).toEqual([[3], [4], [0]]);
});

test('the tap that launched the application is reported once', () => {
  mockPhone.lastTap = tapOn({ route: 'Post' });
  expect(receiveTaps()).toEqual([{ route: 'Post' }]);
  expect(receiveTaps()).toEqual([]);
});

test('taps on push messages are left to push messaging', () => {
  mockPhone.lastTap = tapOn({ route: 'Post' }, { type: 'push' });
  expect(receiveTaps()).toEqual([]);
});
