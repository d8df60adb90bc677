import { ActionTypes } from '../../src/model/commands';
import type { Post } from '../../src/model/records';
import type { Cursors, Page } from '../core/paging';
import { type Phone, startTestServices, type TestServices } from '../testServices';

const BELVENTO = { location: { type: 'Point', coordinates: [14.617, 43.196] }, bucketId: 'belvento' };
const FAR_AWAY = { location: { type: 'Point', coordinates: [-70, -30] }, bucketId: 'far' };

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
let cem: Phone;
beforeAll(async () => {
  brumo = await startTestServices();
  [ada, bob, cem] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob'), brumo.signUp('cem')]);
  await ada.command(ActionTypes.PROFILE_VIEW_UPDATE, { location: { humanized: 'Belvento', ...BELVENTO } });
  await ada.command(ActionTypes.SAVE_SUBSCRIBER, { subscribee: bob.id });
  await cem.command(ActionTypes.SAVE_CLUB, { name: 'Dawn Patrol' }, 'dawn');
  await ada.command(ActionTypes.JOIN_CLUB, { clubId: 'dawn' });

  const posts: readonly (readonly [id: string, Phone, object])[] = [
    ['near', cem, { location: BELVENTO, data: { text: 'Soup at the pass #Soup' } }],
    ['far', bob, { location: FAR_AWAY, data: { text: 'see example.com/#soup' } }],
    ['own', ada, { data: { text: '#soup!' } }],
    ['club', cem, { locationId: 'dawn', data: { text: 'Six o’clock' } }],
  ];
  for (const [id, phone, post] of posts) {
    brumo.advanceTime(1_000);
    await phone.command(ActionTypes.SAVE_POST, post, id);
  }
});
afterAll(() => brumo.close());

test.each([
  ['feed/combined', ['club', 'own', 'far', 'near']],
  ['feed/global', ['club', 'own', 'far', 'near']],
  ['feed/local', ['near']],
  ['feed/localized?lat=-30.1&lng=-70&radius=20', ['far']],
  ['feed/hashtags/SOUP', ['own', 'near']],
  ['feed/locations/belvento', ['near']],
  ['clubs/dawn/posts', ['club']],
])('%s holds %j', async (path, expected) => {
  const { data } = (await ada.request<Page<Post>>(`GET v2/${path}`)).body;
  expect(data.map(({ id }) => id)).toEqual(expected);
});

test('an invalid location in one post does not break the feeds', async () => {
  await cem.command(
    ActionTypes.SAVE_CLUB,
    { name: 'Fog', location: { location: { coordinates: {} } } },
    'fog',
  );
  const location = { location: { coordinates: 14 } };
  await cem.command(ActionTypes.SAVE_POST, { location, data: { text: 'Lost' } }, 'lost');
  const { data } = (await ada.request<Page<Post>>('GET v2/feed/local')).body;
  expect(data.map(({ id }) => id)).toEqual(['near']);
  expect((await ada.request('POST ../1/indexes/club/query', {})).body).toMatchObject({ nbHits: 2 });
  await cem.command(ActionTypes.DELETE_POST, { id: 'lost' });
});

test('only the rider themselves can read the feed of those whom they follow', async () => {
  const { data } = (await ada.request<Page<Post>>(`GET v2/feed/${ada.id}`)).body;
  expect(data.map(({ id }) => id)).toEqual(['own', 'far']);
  expect((await bob.request(`GET v2/feed/${ada.id}`)).status).toBe(404);
});

test('a hidden post leaves the feeds of that rider', async () => {
  await bob.command(ActionTypes.HIDE_POST, { id: 'near' });
  const { data } = (await bob.request<Page<Post>>('GET v2/feed/combined')).body;
  expect(data.map(({ id }) => id)).toEqual(['own', 'far']);
});

type SourceCursors = readonly (Pick<Cursors, 'before' | 'after'> & { feedKey: string })[];

test('the combined feed pages each of its sources to its end', async () => {
  const seen: string[][] = [];
  let query = 'limit=1';
  for (let pages = 0; pages < 10; pages += 1) {
    const { data, cursors } = (
      await ada.request<{ data: Post[]; cursors: SourceCursors }>(`GET v2/feed/combined?${query}`)
    ).body;
    seen.push(data.map(({ id }) => id));
    if (cursors.every(({ after }) => after === null)) break;
    // In the format of the application's HTTP client. A source that has ended has an empty cursor.
    query = `limit=1&${cursors
      .map(({ feedKey, after }, i) => `cursor[${i}][feedKey]=${feedKey}&cursor[${i}][after]=${after ?? ''}`)
      .join('&')}`;
  }
  expect(seen).toEqual([['club'], ['own'], ['far'], ['near']]);
});
