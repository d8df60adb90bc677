/*
 * Runs the life of an event through the test server: planning, reservations, changes, cancelling,
 * ending, pictures and the map. Before each test Ada plans the event 'soup' and Bob stands by as
 * guest or onlooker. Time moves only where a test advances the server's clock, which is how events
 * come to an end.
 */
import { ActionTypes } from '../../src/model/commands';
import type { Event, Notification, RiderProfile } from '../../src/model/records';
import type { Page } from '../core/paging';
import { type Phone, startTestServices, type TestServices } from '../testServices';

const MINUTES = 60_000;

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
// Riders sign up before the event is planned, because Ada sends the command. Coordinates are given
// as longitude, then latitude, so 'soup' lies at 179 degrees east, close to the date line that the
// map test crosses.
beforeEach(async () => {
  brumo = await startTestServices();
  [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
  await plan('soup', [179, 10]);
});
afterEach(() => brumo.close());

/**
 * Plans an event that starts in ten minutes and lasts ten, so it is over once the clock is
 * advanced by 30. The changes are spread last and can break one field at a time. Returns the
 * status, so that refusals can be tested.
 */
async function plan(id: string, coordinates: readonly number[], changes: object = {}) {
  const startDate = brumo.services.now() + 10 * MINUTES;
  const event = {
    title: 'Soup',
    startDate,
    endDate: startDate + 10 * MINUTES,
    location: { location: { coordinates } },
  };
  return (await ada.command(ActionTypes.CREATE_EVENT, { ...event, ...changes }, id)).status;
}

const reserve = (phone: Phone, status: string) =>
  phone.command(ActionTypes.ADD_EVENT_RESERVATION, { id: 'soup', status });
const read = async (phone: Phone) => (await phone.request<{ data: Event }>('GET v2/events/soup')).body.data;

test('an event counts the latest reservation of each rider', async () => {
  // The second 'accepted' must not count again, and 'interested' must take back the first:
  // accepted goes 1, 1, 0 and interested ends at 1.
  for (const status of ['accepted', 'accepted', 'interested']) await reserve(bob, status);
  expect((await reserve(bob, 'perhaps')).status).toBe(422);
  const rsvpCount = { accepted: 0, interested: 1, declined: 0 };
  expect(await read(bob)).toMatchObject({ rsvpStatus: 'interested', rsvpCount });
  // The counts are the same for everybody, but rsvpStatus is the reader's own.
  expect(await read(ada)).toMatchObject({ rsvpStatus: null, rsvpCount });
  const guests = await ada.request<Page<{ _id: string }>>(
    'GET v2/events/soup/reservations?status=interested',
  );
  expect(guests.body.data).toEqual([expect.objectContaining({ _id: bob.id })]);
});

test('only the organiser cancels an event; its guests are notified, and it accepts no more reservations', async () => {
  await reserve(bob, 'accepted');
  expect((await bob.command(ActionTypes.CANCEL_EVENT, { id: 'soup' })).status).toBe(403);
  await ada.command(ActionTypes.CANCEL_EVENT, { id: 'soup' });
  // The cancelled event must still be among Bob's plans, with its new status.
  const plans = await bob.request<Page<Event>>(`GET v2/users/${bob.id}/reservations?isOwner=false`);
  expect(plans.body.data).toMatchObject([{ status: 'cancelled' }]);
  expect((await reserve(bob, 'declined')).status).toBe(409);
  const { data } = (await bob.request<Page<Notification>>('GET v2/notifications')).body;
  expect(data[0]?.body).toBe('Event Soup has been cancelled');
});

test('riders are notified of an invitation, and of changes if the organiser wants it', async () => {
  const receivedTexts = async () =>
    (await bob.request<Page<Notification>>('GET v2/notifications')).body.data.map(({ body }) => body);
  await ada.command(ActionTypes.SEND_EVENT_INVITE, { id: 'soup', recipientId: bob.id });
  expect(await receivedTexts()).toEqual(['invited you to the event Soup']);
  await reserve(bob, 'interested');
  // The whole event is sent back with each change. As it includes a title, the server treats it as
  // a submitted form and not as a picture update.
  const plans = await read(ada);
  const change = async (title: string, sendUpdateNotification: boolean) =>
    (await ada.command(ActionTypes.UPDATE_EVENT, { ...plans, title, sendUpdateNotification })).status;
  await change('Stew', false);
  expect(await receivedTexts()).toHaveLength(1);
  await change('Bread', true);
  expect(await receivedTexts()).toContain('Event Bread details have been updated');
  // The form must not reset the reservations that were made before it.
  expect(await read(bob)).toMatchObject({ title: 'Bread', rsvpCount: { interested: 1 } });
  brumo.advanceTime(30 * MINUTES);
  // By now the event has ended, ten minutes ago.
  expect(await change('Cake', true)).toBe(409);
});

test('an event that is over is listed among the past events of its guests and its organiser', async () => {
  await reserve(bob, 'accepted');
  // Bob asks in both cases, first for the coming events without the guest's own, then for the past
  // ones.
  const lists = async ({ id }: typeof bob) =>
    Promise.all(
      ['isOwner=false', 'isComplete=true'].map(
        async (query) =>
          (await bob.request<Page<Event>>(`GET v2/users/${id}/reservations?${query}`)).body.data.length,
      ),
    );
  const counted = async () =>
    (await bob.request<RiderProfile>(`GET v2/profiles/${ada.id}`)).body.previews.Event?.count;
  // Ada's own event is missing from her first list because isOwner=false leaves it out, not
  // because she does not attend.
  expect([await lists(bob), await lists(ada), await counted()]).toEqual([[1, 0], [0, 0], 0]);
  brumo.advanceTime(30 * MINUTES);
  // Once over, it appears in the past list of both, as that query does not leave out the
  // organiser.
  expect([await lists(bob), await lists(ada), await counted()]).toEqual([[0, 1], [0, 1], 1]);
  expect((await read(bob)).status).toBe('completed');
});

test('pictures that arrive before the event is saved with them are shown, while others are still pending', async () => {
  const media = ['photo', 'late'].map((key) => ({ key, type: 'image', mime: 'image/jpeg' }));
  const { signedUrls } = (
    await ada.request<{ signedUrls: { upload: { url: string; key: string } }[] }>(
      'POST v2/gallery/Event/soup/uploads',
      { media },
    )
  ).body;
  // Only the first of the two announced pictures is uploaded; 'late' stays pending.
  await fetch(signedUrls[0]?.upload.url ?? '', { method: 'PUT', body: 'picture' });
  const sent = signedUrls.map(({ upload: { key } }, sort) => ({
    key,
    sort,
    featured: sort === 0,
    url: null,
  }));
  // There is no title, so only the gallery changes; the title is expected to stay 'Soup' below.
  await ada.command(ActionTypes.UPDATE_EVENT, {
    id: 'soup',
    mediaGallery: { media: sent },
    sendUpdateNotification: false,
  });
  const arrived = { featured: true, uploadStatus: 'succeeded', url: expect.stringContaining('photo') };
  // The array must match in length too, so this also proves that Bob does not see the pending
  // picture.
  expect(await read(bob)).toMatchObject({
    title: 'Soup',
    mediaGallery: { publishingStatus: 'Published', media: [arrived] },
  });
  // The organiser sees both, the second one still pending.
  expect(await read(ada)).toMatchObject({ mediaGallery: { media: [arrived, { uploadStatus: 'pending' }] } });
  const [message] = brumo.services.documents.list(`channels/${ada.id}/messages`);
  expect(message?.[1]).toMatchObject({ type: 'EVENT_MEDIA_SUCCESS', payload: { id: 'soup' } });
});

// In the second case west is 170 and east is -170, so the map runs over the date line and takes in
// 'soup' at 179 as well as 'wharf' at -179.
test.each([
  ['around it', { north: 20, east: 180, south: 0, west: 170 }, ['soup']],
  ['across the date line', { north: 20, east: -170, south: 0, west: 170 }, ['soup', 'wharf']],
  ['beside it', { north: 20, east: 10, south: 0, west: -10 }, []],
])('the map %s shows the events that lie on it', async (_, { north, east, south, west }, expected) => {
  await plan('wharf', [-179, 10]);
  const corners = { northEast: [north, east], southWest: [south, west] };
  const query = Object.entries(corners)
    .map(
      ([name, [latitude, longitude]]) =>
        `bounds[${name}][latitude]=${latitude}&bounds[${name}][longitude]=${longitude}`,
    )
    .join('&');
  const { data } = (await bob.request<{ data: Event[] }>(`GET v2/events/within?${query}`)).body;
  expect(data.map(({ id }) => id)).toEqual(expected);
});

// Each row breaks one rule of the form: a title of blanks only, an end before the start, and a
// departure after the end.
test.each([
  ['without a title', { title: ' ' }],
  ['that ends before it starts', { endDate: 1 }],
  ['that rides off after its end', { kickstandsUpDate: Number.MAX_SAFE_INTEGER }],
])('an event %s is refused', async (_, changes) => {
  expect(await plan('other', [0, 0], changes)).toBe(422);
});
