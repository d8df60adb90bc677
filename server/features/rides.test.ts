/*
 * Runs the life of a ride against a test server with two phones: one rider announces, uploads,
 * edits and deletes, and the other one tries to read or change the result. All tests share one
 * server, but each gets two new riders. The ids of the rides have to differ between tests, since
 * an id stays with the rider who announced it first.
 */
import { ActionTypes } from '../../src/model/commands';
import { ActivityPrivacyMode, DomainObjects } from '../../src/model/entities';
import type { Post, RidePostData } from '../../src/model/records';
import type { Page } from '../core/paging';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
let count = 0;
beforeAll(async () => {
  brumo = await startTestServices();
});
beforeEach(async () => {
  // New names for each test, because the riders of earlier tests still exist on the shared server.
  count += 1;
  [ada, bob] = await Promise.all([brumo.signUp(`ada${count}`), brumo.signUp(`bob${count}`)]);
});
afterAll(() => brumo.close());

/**
 * The latitude is also the timestamp, so one number is enough to recognise a position.
 */
const fixes = (...latitudes: number[]) =>
  latitudes.map((latitude) => ({ coords: { latitude, longitude: 14, speed: 20 }, timestamp: latitude }));

const announce = (phone: Phone, id: string, windows: string[], userContent = {}) =>
  phone.command<{ coordinates: object[] }>(ActionTypes.CREATE_ACTIVITY, {
    id,
    coordinates: windows.map((window) => ({ id: window, syncStatus: 'PENDING' })),
    userContent: { title: 'Home', text: '', ...userContent },
    measurements: { distance: 1_000, maxSpeed: 40 },
    metadata: { deviceId: 'x' },
    startTime: 1,
    endTime: 2,
  });

/**
 * The raw list has one position more than the other: latitude 1 gives 1 and 1.5. This shows which
 * of the two lists a route was made of.
 */
const send = (phone: Phone, activityId: string, id: string, latitude: number) =>
  phone.command<{ post: Post } | undefined>(ActionTypes.UPLOAD_COORDINATES_WINDOW, {
    activityId,
    id,
    coordinates: fixes(latitude),
    rawCoordinates: fixes(latitude, latitude + 0.5),
  });

const ridesOf = async (phone: Phone, rider = ada) =>
  (await phone.request<Page<Post>>(`GET v2/users/${rider.id}/activities`)).body.data;

const routeOf = (phone: Phone, activityId: string) =>
  phone.request<{ coords: object }[]>(`GET v2/activities/${activityId}/coordinates`);

test('a ride is published once and completely, however often its phone repeats the upload', async () => {
  await announce(ada, 'pass', ['a', 'b']);
  // The second window arrives first, so that the route below proves the order of the announcement
  // and not that of arrival.
  await send(ada, 'pass', 'b', 2);
  expect(await ridesOf(ada)).toEqual([]);
  expect((await routeOf(ada, 'pass')).status).toBe(404);

  // Repeating the announcement tells the phone which windows are still to be sent.
  const { body } = await announce(ada, 'pass', ['a', 'b']);
  expect(body.coordinates).toEqual([
    { id: 'a', syncStatus: 'PENDING' },
    { id: 'b', syncStatus: 'SYNCED' },
  ]);
  // Window 'a' was the last one missing, so this response brings the post.
  const sent = await send(ada, 'pass', 'a', 1);
  expect(sent.body?.post.data).toMatchObject({ activityId: 'pass', measurements: { distance: 1_000 } });
  // The first response was lost, and the rider has changed the title since.
  await announce(ada, 'pass', ['a', 'b'], { title: 'Over the pass' });
  // An array has to match in length too, so a second post of the same ride would fail here.
  expect(await ridesOf(bob)).toMatchObject([
    { id: sent.body?.post.id, data: { userContent: { title: 'Over the pass' } } },
  ]);
  expect(JSON.stringify(await ridesOf(bob))).not.toContain('deviceId');
  // Window 'a' gives 1 and 1.5, window 'b' gives 2 and 2.5. Strict equality also proves that
  // speeds and timestamps are left out.
  expect((await routeOf(bob, 'pass')).body).toEqual(
    [1, 1.5, 2, 2.5].map((latitude) => ({ coords: { latitude, longitude: 14 } })),
  );
});

test('only their own rider sees private rides and hidden speeds', async () => {
  await announce(ada, 'secret', ['a'], { privacyMode: ActivityPrivacyMode.Private });
  const post = (await send(ada, 'secret', 'a', 1)).body?.post;
  expect((await ridesOf(ada)).map(({ id }) => id)).toContain(post?.id);
  expect((await ridesOf(bob)).map(({ id }) => id)).not.toContain(post?.id);
  // The answer is 404 and not 403, as if the post didn't exist.
  expect((await bob.request(`GET v2/posts/${post?.id}`)).status).toBe(404);
  expect((await routeOf(bob, 'secret')).status).toBe(404);

  await ada.command(ActionTypes.UPDATE_ACTIVITY, {
    id: 'secret',
    coordinates: [],
    userContent: { title: 'Told at last', hideSpeeds: true, privacyMode: ActivityPrivacyMode.Public },
  });
  const seenBy = async (phone: Phone) =>
    (await phone.request<{ data: Post }>(`GET v2/posts/${post?.id}`)).body.data.data as RidePostData;
  // A hidden speed is shown as 0, while the distance stays visible.
  expect((await seenBy(bob)).measurements).toMatchObject({ distance: 1_000, maxSpeed: 0 });
  expect((await seenBy(ada)).measurements.maxSpeed).toBe(40);
  // Both raw positions of the single window are still there: the empty list of coordinates in the
  // update has not removed them.
  expect((await routeOf(bob, 'secret')).body).toHaveLength(2);
});

test('nobody can change the ride of another rider', async () => {
  await announce(ada, 'own', ['a']);
  const { body } = await send(ada, 'own', 'a', 1);
  const id = body?.post.id;
  const refused = await Promise.all([
    announce(bob, 'own', []),
    send(bob, 'own', 'a', 50),
    bob.command(ActionTypes.UPDATE_ACTIVITY, { id: 'own', userContent: {} }),
    bob.command(ActionTypes.DELETE_ACTIVITY, { id }),
    bob.command(ActionTypes.PUBLISH_POST_TO_FEED, { id }),
    bob.request(`POST v2/gallery/${DomainObjects.Activity}/own/uploads`, { media: [] }),
  ]);
  // In the order of the calls: the id is taken, the ride is not found for upload and update, and
  // the last three are forbidden.
  expect(refused.map(({ status }) => status)).toEqual([409, 404, 404, 403, 403, 403]);

  await ada.command(ActionTypes.DELETE_ACTIVITY, { id });
  expect((await ridesOf(ada)).map((post) => post.id)).not.toContain(id);
  expect((await routeOf(ada, 'own')).status).toBe(404);
});
