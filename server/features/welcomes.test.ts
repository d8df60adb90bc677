/*
 * Plays through the welcome of new riders: several sign up at chosen longitudes, one lists the
 * newcomers and reacts to them, and the list and a notification are checked. The steps build on
 * each other, since the order of sign-ups and the advanced clock decide what each query returns.
 */
import { ActionTypes } from '../../src/model/commands';
import type { Notification, ProfileSummary } from '../../src/model/records';
import type { Page } from '../core/paging';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
beforeAll(async () => {
  brumo = await startTestServices();
});
afterAll(() => brumo.close());

test('riders can welcome each new rider nearby once', async () => {
  const join = async (name: string, longitude: number): Promise<Phone> => {
    const phone = await brumo.signUp(name);
    const location = { location: { type: 'Point', coordinates: [longitude, 43] } };
    await phone.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: `the ${name}`, location });
    // The minute between sign-ups keeps the newest-first order unambiguous.
    brumo.advanceTime(60_000);
    return phone;
  };
  const ada = await join('ada', 14);
  // At latitude 43 a tenth of a degree is about 8 km, so Dora is some 24 km from Ada, well within
  // the radius.
  const [bob, cem, dora] = [await join('bob', 14.1), await join('cem', 14.2), await join('dora', 14.3)];
  await join('far', 70);

  const shown = async (phone: Phone, query = 'createdWithin=14&radius=80&limit=6') =>
    (await phone.request<Page<ProfileSummary>>(`GET v2/profiles/welcomerequests?${query}`)).body.data.map(
      ({ username }) => username,
    );
  expect(await shown(ada)).toEqual(['the dora', 'the cem', 'the bob']);
  expect(await shown(ada, 'limit=2')).toEqual(['the dora', 'the cem']);
  // 0.002 days are 172.8 seconds. Dora joined 120 seconds ago, Cem 180.
  expect(await shown(ada, 'createdWithin=0.002')).toEqual(['the dora']);

  const welcome = (phone: Phone, type: string) =>
    ada.command(ActionTypes.SAVE_WELCOME_EVENT, { sink: phone.id, type });
  for (const type of ['VisitProfile', 'Like', 'Like']) await welcome(bob, type);
  await welcome(cem, 'VisitProfile');
  await welcome(dora, 'Dismiss');
  expect(await shown(ada)).toEqual(['the cem']);
  const news = (await bob.request<Page<Notification>>('GET v2/notifications')).body.data;
  expect(news.map(({ body }) => body)).toEqual(['welcomes you to Brumo']);
});
