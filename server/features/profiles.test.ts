/*
 * Exercises profile commands and requests against one started test server. The riders ada and bob
 * are shared by the tests, and what one case changes stays in place for the next, so cases must
 * not assume a fresh profile. Most checks send a command as one rider and then read the outcome
 * back, either through a request or straight from the server's database.
 */
import { ActionTypes } from '../../src/model/commands';
import type { RiderProfile, SignedUrl } from '../../src/model/records';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
beforeAll(async () => {
  brumo = await startTestServices();
  [ada, bob] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob')]);
  // The case that expects 409 needs this name to exist: 'bob boxer ' equals it once trimmed and
  // lowercased.
  await bob.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Bob Boxer' });
});
afterAll(() => brumo.close());

/**
 * Must equal an entry of the offered riding styles, since the server answers with its own entry.
 */
const trail = { _id: 'trail', style: 'Trail' };

// Each row holds a title, the data sent and the outcome. A number is the expected status of a
// refusal; an object is the part of the profile that must match afterwards. Arrays must match in
// length, so `[trail]` also proves that the unicycle was dropped.
test.each([
  ['a name', { username: 'Ada Twin' }, { username: 'Ada Twin' }],
  ['a short name', { username: ' Ada ' }, 422],
  ["another rider's name", { username: 'bob boxer ' }, 409],
  ['styles', { ridingStyles: [trail, { _id: 'unicycle', style: 'Unicycle' }] }, { ridingStyles: [trail] }],
  ['styles by id', { ridingStyles: ['trail', 'unicycle'] }, { ridingStyles: [trail] }],
  [
    'a whole profile',
    { profileObj: { bio: 'Hi', ridingStylesObj: [trail] }, existingProfile: {} },
    { bio: 'Hi', ridingStyles: [trail] },
  ],
  ['years', { yearsRiding: 1_200 }, { yearsRiding: 999 }],
  ['no place', { location: { humanized: '', remoteResource: {} } }, { location: { humanized: '' } }],
  [
    'fields that riders cannot set',
    { _id: 'x', isAdmin: true, accountTypes: ['Admin'] },
    { isAdmin: false, accountTypes: [] },
  ],
  [
    "a picture of somebody else's",
    { mediaGallery: { media: [{ key: 'Profile/x/1' }] } },
    { mediaGallery: { media: [] } },
  ],
  ['a banner from elsewhere', { bannerImage: 'https://example.com/spy.png' }, 422],
])('a rider changes %s', async (_, data, expected) => {
  const response = await ada.command(ActionTypes.PROFILE_VIEW_UPDATE, data);
  if (typeof expected === 'number') {
    expect(response.status).toBe(expected);
  } else {
    expect(response.status).toBe(204);
    // The command itself is answered with 204, so its effect is read with a second request.
    // Ignored fields also give 204.
    expect((await ada.request('GET v2/profiles')).body).toMatchObject(expected);
  }
});

test('other riders see a profile without what is private', async () => {
  const own = (await ada.request<RiderProfile>('GET v2/profiles')).body;
  const seen = (await bob.request<RiderProfile>(`GET v2/profiles/${ada.id}`)).body;
  expect(seen._id).toBe(ada.id);
  // Compares keys rather than values, so a private field must be absent, not merely empty.
  const hidden = Object.keys(own).filter((field) => !(field in seen));
  // Sorting makes the check independent of key order; capitals sort before small letters, hence
  // the first entry.
  expect(hidden.sort()).toEqual(['TOSAgreements', 'marketingAgreements', 'settings', 'viewedTutorial']);
  // Searches the serialised profile, so nested values are covered too.
  expect(JSON.stringify(seen)).not.toContain('@example.com');
});

test("a rider's new name also appears in their clubs and chats", async () => {
  const cem = await brumo.signUp('cem');
  await cem.command(ActionTypes.SAVE_CLUB, { name: 'Dawn Patrol' }, 'dawn');
  await ada.command(ActionTypes.JOIN_CLUB, { clubId: 'dawn' });
  // Gives ada a room that carries cem's name, which the rename below must reach.
  await ada.command(ActionTypes.SEND_MESSAGE, { receiverId: cem.id, text: 'Hi' });
  await cem.command(ActionTypes.PROFILE_VIEW_UPDATE, { username: 'Cem Single' });
  const userName = 'Cem Single';
  const { database } = brumo.services;
  expect(database.get('/clubs/members/dawn')).toMatchObject({ [cem.id]: { userName } });
  // Besides the new name, the member count and the message preview must survive the rename.
  expect(database.get(`/clubs/users/${ada.id}/dawn`)).toMatchObject({ owner: { userName }, memberCount: 2 });
  expect(database.get(`/chats/rooms/${ada.id}/${cem.id}`)).toMatchObject({ userName, preview: 'Hi' });
});

test('the newest photo becomes the picture of its rider as soon as it has arrived', async () => {
  const expectPhoto = (key: string, phone: Phone) =>
    phone.request<{ signedUrls: SignedUrl[] }>(`POST v2/gallery/Profile/${ada.id}/uploads`, {
      media: [{ key, mime: 'image/png' }],
    });
  // Bob may not announce uploads for ada's gallery.
  expect((await expectPhoto('helmet', bob)).status).toBe(403);
  const picture = async () => (await bob.request<RiderProfile>(`GET v2/profiles/${ada.id}`)).body.avatarUrl;

  const media: object[] = [];
  // Holds the picture expected until the next upload arrives; ada starts without one.
  let before: string | null | undefined = null;
  for (const name of ['helmet', 'boots', 'gloves']) {
    const { upload } = (await expectPhoto(name, ada)).body.signedUrls[0] as SignedUrl;
    // The client already claims success here, yet the picture must not change before the file is
    // really uploaded.
    media.push({ key: upload.key, type: 'image', uploadStatus: 'succeeded' });
    // Only the photo added last is featured, so each round moves the mark to a new item.
    const mediaGallery = { media: media.map((item) => ({ ...item, featured: item === media.at(-1) })) };
    await ada.command(ActionTypes.PROFILE_VIEW_UPDATE, { mediaGallery });
    expect(await picture()).toBe(before);

    await fetch(upload.url, { method: 'PUT', body: 'a photo' });
    before = await picture();
    expect(before).toContain(upload.key);
  }
  const messages = brumo.services.documents.list(`channels/${ada.id}/messages`);
  // The set ignores repeats: it proves that no other type of message was sent, not how many there
  // were.
  expect(new Set(messages.map(([, { type }]) => type))).toEqual(new Set(['PROFILE_MEDIA_SUCCESS']));
});
