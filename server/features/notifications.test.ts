/*
 * Checks the notification feature on started test services, with bob causing notifications and ada
 * receiving them. The tests mostly call `notify` directly and then look at both outcomes: the list
 * and unread count that ada's phone requests, and the arguments that reach `pushes.send`. Services
 * and riders are new for each test, so no list, block or muted channel carries over. The clock
 * moves by hand, which makes order and ages exact.
 */
import { ActionTypes } from '../../src/model/commands';
import { NotificationCategories } from '../../src/model/notifications';
import type { Notification } from '../../src/model/records';
import type { Page } from '../core/paging';
import { type Phone, startTestServices, type TestServices } from '../testServices';
import { notify } from './notifications';

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
beforeEach(async () => {
  brumo = await startTestServices();
  [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
});
afterEach(() => brumo.close());

/**
 * The clock moves before each call, so no two likes share a `createdAt` and the last one has age
 * 0.
 */
function like(times = 1) {
  for (let count = 0; count < times; count += 1) {
    brumo.advanceTime(1_000);
    notify(brumo.services, {
      to: ada.id,
      author: bob.id,
      key: 'likes.like',
      data: { domain: 'rides' },
      category: NotificationCategories.like,
      channels: ['likes'],
    });
  }
}

/**
 * With two per page, five notifications need three requests (2 + 2 + 1). `query` is appended to
 * the limit, so it has to begin with `&`.
 */
const page = async (query = '') =>
  (await ada.request<Page<Notification>>(`GET v2/notifications?limit=2${query}`)).body;

test('notifications come in pages, newest first, and new ones can be requested separately', async () => {
  like(5);
  const first = await page();
  const second = await page(`&after=${first.cursors.after}`);
  const third = await page(`&after=${second.cursors.after}`);
  const all = [first, second, third].flatMap(({ data }) => data);
  expect(all.map(({ createdAt }) => brumo.services.now() - createdAt)).toEqual([
    0, 1_000, 2_000, 3_000, 4_000,
  ]);
  expect(third.cursors.after).toBeNull();

  // `before` asks for what is newer than the first page, which is nothing until the next like.
  expect((await page(`&before=${first.cursors.before}`)).data).toEqual([]);
  like();
  const news = await page(`&before=${first.cursors.before}`);
  expect(news.data).toHaveLength(1);
  expect(news.cursors.after).toBeNull();
  expect(news.data[0]).toMatchObject({
    body: 'liked your ride',
    localized: { key: 'server.notifications.likes.like', data: { domain: 'rides' } },
  });
});

test('only their own rider reads and deletes notifications', async () => {
  like(3);
  // The limit of two applies here as well: these are the two newest of three.
  const ids = (await page()).data.map(({ id }) => id);
  const [id] = ids;
  // Ids of somebody else's notifications are skipped without an error, and the reply is bob's own
  // unread count.
  expect((await bob.command(ActionTypes.MARK_AS_READ, ids)).body).toEqual({ count: 0 });
  // The `userId` sent here has no effect, because the command compares the recipient with the
  // signed-in rider.
  expect((await bob.command(ActionTypes.DELETE_NOTIFICATION, { id, userId: ada.id })).body).toEqual({
    count: 0,
  });
  expect((await ada.request('GET v2/notifications/count')).body).toEqual({ count: 3 });

  // Three unread minus the two just marked leaves one.
  expect((await ada.command(ActionTypes.MARK_AS_READ, ids)).body).toEqual({ count: 1 });
  // The deleted notification was already read, so the unread count stays at one.
  expect((await ada.command(ActionTypes.DELETE_NOTIFICATION, { id })).body).toEqual({ count: 1 });
  await ada.command(ActionTypes.MARK_ALL_AS_READ, {});
  expect((await ada.request('GET v2/notifications/count')).body).toEqual({ count: 0 });
});

test('notifications of a blocked rider are hidden', async () => {
  like();
  // Blocking happens after the like was stored: the entry is filtered out on reading, for the list
  // and the count alike.
  await ada.command(ActionTypes.BLOCK, { sink: bob.id });
  expect((await page()).data).toEqual([]);
  expect((await ada.request('GET v2/notifications/count')).body).toEqual({ count: 0 });
});

test('a name stands only before texts that continue it, and blocked riders are hidden either way', async () => {
  brumo.services.tables.profiles.update(bob.id, { username: 'Bob' });
  like();
  brumo.advanceTime(1_000);
  notify(brumo.services, {
    to: ada.id,
    author: bob.id,
    key: 'clubs.promoted',
    data: { club: 'Night Owls' },
    category: NotificationCategories.club,
    channels: [],
  });
  // The promotion is newer and comes first. Its text is a sentence of its own, so `authorName` is
  // left out.
  const { data } = await page();
  expect(data.map(({ authorName, body }) => [authorName, body])).toEqual([
    [undefined, "You've been made a moderator of Night Owls"],
    ['Bob', 'liked your ride'],
  ]);
  await ada.command(ActionTypes.BLOCK, { sink: bob.id });
  expect((await page()).data).toEqual([]);
});

test('the title of a push message is the name of the rider who caused it', () => {
  const send = jest.spyOn(brumo.services.pushes, 'send');
  brumo.services.tables.profiles.update(bob.id, { username: 'Bob' });
  like();
  // There is no `author`, so the name comes from `data.authorName`, which overrides the default in
  // `notify`.
  notify(brumo.services, {
    to: ada.id,
    key: 'clubs.pinned',
    data: { club: 'Night Owls', authorName: 'Cleo' },
    category: NotificationCategories.club,
    channels: [],
  });
  expect(send.mock.calls.map(([, { notification }]) => [notification?.title, notification?.body])).toEqual([
    ['Bob', 'liked your ride'],
    ['Cleo', 'just made a Featured Post on Night Owls'],
  ]);
});

test('a rider who mutes all clubs gets no push message about any of them', async () => {
  const send = jest.spyOn(brumo.services.pushes, 'send');
  const notifyIn = (channel: string) =>
    notify(brumo.services, {
      to: ada.id,
      key: 'clubs.pinned',
      category: NotificationCategories.club,
      channels: [channel],
    });
  // Mutes the domain, not a single channel. `notify` checks a channel's own key and then its
  // domain, so `club-dawn-posts` is covered.
  await ada.command(ActionTypes.SAVE_SETTINGS, { channels: { club: { domain: 'club', subscribed: false } } });
  notifyIn('club-dawn-posts');
  expect(send).not.toHaveBeenCalled();
  // A channel of another domain still gets through, which shows that the silence above came from
  // the setting.
  notifyIn('event-scheduling');
  expect(send).toHaveBeenCalledTimes(1);
});

test("a push message is in the language of its rider's last request", async () => {
  const send = jest.spyOn(brumo.services.pushes, 'send');
  brumo.services.tables.profiles.update(bob.id, { username: 'Bob' });
  // The unknown `xx` is passed over for `de-AT`, which gives German. Alone, it leads to English
  // and doesn't keep the Polish of the round before.
  for (const language of ['xx,de-AT;q=0.9,en;q=0.8', 'pl', 'xx']) {
    const headers = { 'x-access-token': ada.session.accessToken, 'Accept-Language': language };
    // Only the header matters here. The request has to finish before the like, since the push text
    // is chosen when `notify` runs.
    await fetch(`${brumo.services.origin}/api/v2/notifications/count`, { headers });
    like();
  }
  expect(send.mock.calls.map(([, { notification }]) => [notification?.title, notification?.body])).toEqual([
    ['Bob', 'gefällt dein Fahrt-Beitrag'],
    ['Bob', 'polubił Twój przejazd'],
    ['Bob', 'liked your ride'],
  ]);
});
