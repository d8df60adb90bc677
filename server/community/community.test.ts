// biome-ignore lint/style/noRestrictedImports: the application decides which screens a notification can open
import { parseDestination } from '@/shared/navigation/destinations';
import { DomainObjects } from '../../src/model/entities';
import { mentionsRegx, parseId, toEntityType } from '../../src/model/mentions';
import { type RunningServices, startServices } from '../services';
import { demonstrationRiders } from '.';

/**
 * Months count from zero, so this is Wednesday, 12 May 2027. Times in the drafts are relative to
 * today, and a fixed day keeps the results from depending on when the tests run.
 */
const today = Date.UTC(2027, 4, 12, 9, 30);
const running: RunningServices[] = [];

/**
 * Port 0 lets the system pick a free port, so several communities can run side by side. Each is
 * remembered at once, so that it is closed even if its test fails.
 */
const start = async () => {
  const services = await startServices({ port: 0, dataFolder: null, now: () => today });
  running.push(services);
  return services;
};

afterAll(() => Promise.all(running.map((services) => services.close())));

/**
 * A path without data gives an empty list, so that whatever should be there is reported as a fault
 * instead of ending the test with an exception.
 */
const keysAt = ({ services }: RunningServices, path: string) =>
  Object.keys(services.database.get(path) ?? {});

test('everything refers to what is there, and nobody did anything before they joined or after today', async () => {
  const community = await start();
  const { tables } = community.services;
  const clubs = new Set(keysAt(community, '/clubs/directory'));
  // Whatever is neither a club nor an event is looked up among the profiles, so an unknown type or
  // an empty id counts as missing.
  const exists = (type: string | undefined, id: string) =>
    type === DomainObjects.Club
      ? clubs.has(id)
      : type === DomainObjects.Event
        ? tables.events.has(id)
        : tables.profiles.has(id);

  const faults: string[] = [];
  // Collects faults instead of stopping at the first, so one run shows them all. `undefined`
  // counts as a fault too.
  const check = (isValid: boolean | undefined, fault: string) => isValid || faults.push(fault);
  const checkText = (where: string, richText?: string | null) => {
    for (const [token] of richText?.matchAll(mentionsRegx) ?? [])
      check(exists(toEntityType(token), parseId(token) ?? ''), `${where} mentions nobody: ${token}`);
  };
  // A missing time becomes 0, which is 1970 and thus before anybody joined. An unknown rider is
  // taken to have joined today, so whatever they did earlier is reported under "Nobody".
  const checkTime = (what: string, rider: string, at = 0) => {
    const { username, createdAt = today } = tables.profiles.get(rider) ?? {};
    check(at >= createdAt && at <= today, `${username ?? 'Nobody'} ${what} at ${new Date(at).toISOString()}`);
  };

  for (const { id, data, ownerId, locationId, attachments, createdAt, ...post } of tables.posts.values()) {
    const text = 'userContent' in data ? data.userContent : data;
    checkTime(`wrote "${text.text}"`, ownerId, createdAt);
    checkText(`The post "${text.text}"`, text.richText);
    check(
      !locationId || keysAt(community, `/clubs/members/${locationId}`).includes(ownerId),
      `"${text.text}" is no member's post`,
    );
    // A post without attachments passes; an attachment that refers to nothing does not.
    check(
      attachments?.every(({ domainRef }) => domainRef && exists(domainRef.type, domainRef.id)) ?? true,
      `"${text.text}" shows nothing`,
    );
    check(
      post.likeCount === tables.likes.filter(({ sink }) => sink === id).length,
      `Likes of "${text.text}"`,
    );
    check(
      post.commentCount === tables.comments.filter(({ threadId }) => threadId === id).length,
      `Comments on "${text.text}"`,
    );
  }
  for (const { text, richText, userId, threadId, createdAt } of tables.comments.values()) {
    checkTime(`commented "${text}"`, userId, createdAt);
    checkText(`The comment "${text}"`, richText);
    check(tables.posts.has(threadId) || tables.events.has(threadId), `"${text}" is a comment on nothing`);
  }
  // Likes and reservations have the same shape: `source` is the rider, `sink` the post or event.
  for (const { source, sink, createdAt } of [...tables.likes.values(), ...tables.reservations.values()]) {
    checkTime('liked or went to something', source, createdAt);
    check(tables.posts.has(sink) || tables.events.has(sink), `${source} likes nothing`);
  }
  for (const { id, title, ownerId, createdAt, rsvpCount, commentCount } of tables.events.values()) {
    checkTime(`planned ${title}`, ownerId, createdAt);
    const statuses = tables.reservations.filter(({ sink }) => sink === id).map(({ status }) => status);
    // Counts are stored with the event, apart from the reservations, so the two could drift apart.
    for (const [status, count] of Object.entries(rsvpCount))
      check(count === statuses.filter((found) => found === status).length, `${status} of ${title}`);
    check(
      commentCount === tables.comments.filter(({ threadId }) => threadId === id).length,
      `Comments on ${title}`,
    );
  }
  for (const { body, navigationRoute, navigationParams } of tables.notifications.values())
    check(
      Boolean(parseDestination(navigationRoute, navigationParams)),
      `The notification "${body}" opens nothing`,
    );
  expect(faults).toEqual([]);
});

test('the same day brings the same community', async () => {
  const contents = ({ services: { tables, database }, url }: RunningServices) => {
    const { accounts, ...others } = tables;
    const all = [
      Object.values(others).map((table) => [...table.entries()]),
      database.get('/clubs'),
      database.get('/chats'),
    ];
    // Each community has its own port, so its address has to go before the texts can be equal.
    return JSON.stringify(all).replaceAll(url, '');
  };
  const [one, other] = [await start(), await start()];
  // Comparing to `true` keeps two very long texts out of the message when this fails.
  expect(contents(one) === contents(other)).toBe(true);
});

test.each(demonstrationRiders)(
  '$email can sign in and has news, chats and clubs',
  async ({ email, password }) => {
    const community = await start();
    const response = await fetch(`${community.url}/api/v1/session/login`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ email, password, deviceId: 'phone' }),
    });
    // The profile's id links the login to the notifications, chats and clubs below.
    const { user } = (await response.json()) as { user: { profile: string } };
    const unread = community.services.tables.notifications.filter(
      ({ to, isViewed }) => to === user.profile && !isViewed,
    );
    expect(unread.length).toBeGreaterThan(0);
    expect(keysAt(community, `/chats/rooms/${user.profile}`).length).toBeGreaterThan(2);
    expect(keysAt(community, `/clubs/users/${user.profile}`).length).toBeGreaterThan(2);
  },
);
