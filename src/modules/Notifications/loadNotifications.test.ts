/*
 * Runs `loadLatest` and `loadOlder` against a real store and a mocked API, to check which cursors
 * they send when the responses contain none.
 */
import * as api from '@/api/notifications';
import { createBrumoStore } from '@/appStore';
import type { Notification } from '@/model/records';
import { loadLatest, loadOlder } from './loadNotifications';

test('where the server sends no cursors, the times of the first and the last notification take their place', async () => {
  const { store } = createBrumoStore();
  const fetchPage = jest.spyOn(api, 'fetchNotifications');
  const respondWith = (...times: readonly number[]) => {
    const data = times.map((createdAt) => ({ id: `${createdAt}`, createdAt }) as Notification);
    fetchPage.mockResolvedValueOnce({ data, cursors: {} });
  };
  respondWith(5, 4);
  await loadLatest(store);
  respondWith(3);
  await loadOlder(store);
  respondWith(6);
  await loadLatest(store);
  // The page before had no cursor for an older one.
  await loadOlder(store);
  // The list starts as 5, 4, so the older page is requested after 4 and the newer one before 5.
  // The fourth load sends nothing, since `after` is `null` by then.
  expect(fetchPage.mock.calls).toEqual([[{}], [{ after: 4 }], [{ before: 5 }]]);
  expect(store.getState().notifications.keys).toEqual(['6', '5', '4', '3']);
});
