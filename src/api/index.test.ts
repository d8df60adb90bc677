/** @localServices */
import { ActionTypes, AgreementOptions } from '@/model/commands';
import { DomainObjects, PostType, UploadTypes } from '@/model/entities';
import { ConsumableType } from '@/model/guidance';
import type { Comment, Post } from '@/model/records';
import { signInWithCustomToken } from '@/platform/authentication';
import * as fileUpload from '@/platform/fileUpload';
import type { Phone } from '../../server/testServices';
import { actAs } from '../../test/actAs';
import { localServices } from '../../test/localServices';
import * as api from '.';

/**
 * The tests read and change the server's records directly through these tables, so a check does
 * not depend on the API call it is checking.
 */
const { tables } = localServices.services;
/**
 * The rider whose session the `api` calls use. Both riders are assigned in `beforeAll`, so they
 * are still undefined while the `test.each` tables are being built.
 */
let ada: Phone;
let bob: Phone;
let post: Post;
let comment: Comment;

// Runs once, so every test shares these riders and records, and what one test changes on the
// server is there for the next. Bob's post has to be saved before it can be fetched, and `comment`
// needs the ids of both riders.
beforeAll(async () => {
  ada = await actAs('ada');
  bob = await localServices.signUp('bob');
  tables.profiles.update(ada.id, { isAdmin: true });
  await signInWithCustomToken(ada.session.firebaseToken ?? '');

  await bob.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'First ride' } }, 'post');
  post = (await api.fetchPost('post')).data.data;
  // Ada's comment on bob's post: `userId` and `ownerId` differ, so a call that confuses the two
  // fails its row. `id`, `userId` and `optimistic` are set here although `createComment` is
  // expected to leave them out.
  comment = {
    id: 'comment',
    clientId: 'made-here',
    text: 'Nice bike',
    richText: null,
    mentions: null,
    userId: ada.id,
    authorName: 'Ada',
    threadId: 'post',
    threadType: 'post',
    postId: 'post',
    ownerId: bob.id,
    type: PostType.Post,
    createdAt: 0,
    optimistic: true,
  };
});

/**
 * A function, because `bob` has no value yet when the file loads. The row for unliking expects it
 * unchanged, with empty name and photo, while the row for liking fills in both.
 */
const like = () => ({ ownerId: bob.id, postId: 'post', type: 'posts', authorName: '', profilePhotoUrl: '' });

// Each row holds a command's type, the call that sends it and the data expected to arrive. The
// last two are functions, so that they read `ada`, `bob`, `post` and `comment` only once
// `beforeAll` has set them. The order of the rows matters, as they share one server: the like,
// comment, pin and follow each come before the row that undoes them.
test.each<[ActionTypes, () => Promise<unknown>, () => unknown]>([
  [
    ActionTypes.SAVE_LIKE,
    () => api.likePost(bob.id, 'post', PostType.Post, undefined, false, 'Ada', 'photo'),
    () => ({ ...like(), authorName: 'Ada', profilePhotoUrl: 'photo' }),
  ],
  [ActionTypes.DELETE_LIKE, () => api.unlikePost(bob.id, 'post', PostType.Post, undefined, false), like],
  [
    ActionTypes.SAVE_COMMENT,
    () => api.createComment(comment),
    () => {
      // Takes the three fields out that must not be sent. The time may be any number, since the
      // call need not keep the 0 of `comment`.
      const { id: _, userId: __, optimistic: ___, ...sent } = comment;
      return { ...sent, createdAt: expect.any(Number) };
    },
  ],
  [
    ActionTypes.DELETE_COMMENT,
    () => api.deleteComment(ada.id, comment),
    () => ({ ...comment, _id: 'comment' }),
  ],
  [ActionTypes.PIN_POST, () => api.pinPost(post), () => ({ id: 'post' })],
  [ActionTypes.UNPIN_POST, () => api.unpinPost(post), () => ({ id: 'post' })],
  [ActionTypes.SAVE_SUBSCRIBER, () => api.requestFollow(bob.id), () => ({ subscribee: bob.id })],
  [ActionTypes.DELETE_SUBSCRIBER, () => api.requestUnfollow(bob.id), () => ({ subscribee: bob.id })],
  [ActionTypes.PROFILE_VIEW_UPDATE, () => api.saveProfile({ bio: 'Hi' }), () => ({ bio: 'Hi' })],
  [
    ActionTypes.REPORT_ENTITY,
    () => api.reportEntity('post', bob.id, DomainObjects.Post, 'spam', 'An advert', 'global'),
    () => ({
      reportedId: 'post',
      reportedUserId: bob.id,
      userId: ada.id,
      entityType: 'Post',
      reason: 'spam',
      userMessage: 'An advert',
      feed: 'global',
    }),
  ],
  [ActionTypes.DELETE_NOTIFICATION, () => api.deleteNotification('n'), () => ({ id: 'n', userId: ada.id })],
  [ActionTypes.VIEW_CONSUMABLE, () => api.viewConsumable('k'), () => ({ key: 'k', profileId: ada.id })],
  [
    ActionTypes.ONBOARDING_COMPLETE,
    () => api.emitOnboardingComplete({ firstAction: 'Feed' }),
    () => ({ firstAction: 'Feed' }),
  ],
  [ActionTypes.PROFILE_SET_USERNAME_READY, () => api.emitUsernameReady(), () => ({})],
  [
    ActionTypes.DELETE_POST,
    () => api.requestDelete({ ...post, id: 'own' }, ada.id),
    () => ({ ...post, id: 'own' }),
  ],
])('the command %s carries what the server needs', async (type, call, data) => {
  // Saved anew before every row, so that the row for `DELETE_POST` has a post of ada's own to
  // delete. It must precede `call`, because only the last command is compared.
  await ada.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'Mine' } }, 'own');
  await call();
  const { body } = await localServices.request<{ type: string; data: unknown }[]>('GET ../local/commands');
  expect([body.at(-1)?.type, body.at(-1)?.data]).toEqual([type, data()]);
});

// Bob writes both the post and the comment, so ada owns neither. The argument still names ada as
// the author, and only its id leads to bob's comment.
test("a deletion of another rider's comment fails", async () => {
  await bob.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'Mine' } }, 'of-bob');
  await bob.command(ActionTypes.SAVE_COMMENT, { threadId: 'of-bob', text: 'Mine, too' }, 'by-bob');
  await expect(api.deleteComment(ada.id, { ...comment, id: 'by-bob' })).rejects.toThrow();
});

/**
 * Matches everything but null and undefined: the field must be there, whatever its value.
 */
const some = expect.anything();
const belvento = { latitude: 43.1913, longitude: 14.5655 };
const nearby = { domainObject: DomainObjects.Event, minReasons: 2, requiredReasons: ['CREATED_NEARBY'] };

// The expected values are plain objects here, since none of them contains a rider's id.
// `toMatchObject` ignores fields that are not listed but compares the length of arrays, so `[]`
// means that nothing may be returned.
test.each<[string, () => Promise<unknown>, object]>([
  ['my profile', () => api.fetchMyProfile(), { data: { settings: some } }],
  ['a profile', () => api.fetchProfile(bob.id), { data: { _id: some } }],
  ['settings', () => api.fetchSettings(), { data: { channels: some } }],
  ['riding styles', () => api.fetchRidingStyles(), { data: { length: 29 } }],
  [
    'the network',
    async () => {
      // The table of commands ended by unfollowing bob, so he is followed again to give the
      // network its one entry.
      await api.requestFollow(bob.id);
      return api.requestNetwork();
    },
    { data: { docs: [{ sink: some }] } },
  ],
  ['blocks', () => api.fetchBlocks(), { data: [] }],
  [
    'consumables',
    () => api.fetchConsumables({ consumableTypes: [ConsumableType.POPUPFORM] }),
    { data: { data: [{ type: 'popupForm' }] } },
  ],
  ['notifications', () => api.fetchNotifications({ limit: 1 }), { data: [] }],
  [
    'reasons to report',
    () => api.fetchReportedForReasons(DomainObjects.Post),
    { data: { reportReasons: expect.arrayContaining([{ key: 'spam', description: some }]) } },
  ],
  [
    'pinned posts',
    async () => {
      // The row for `UNPIN_POST` has undone the earlier pin.
      await api.pinPost(post);
      return api.fetchPinnedPosts();
    },
    { data: { data: [{ id: 'post' }] } },
  ],
  [
    'recommended events',
    () => api.startupCache.hit({ url: api.recommendationEndpoint, params: nearby }),
    { data: { recommendations: [] } },
  ],
  ['cities', () => api.reverseGeocodeCities(belvento), [{ name: 'Belvento' }]],
])('%s can be read', async (_, call, expected) => {
  expect(await call()).toMatchObject(expected);
});

test('a house is found by its coordinates, and its details by its id', async () => {
  // Without a result `house` is undefined, and the next line fails.
  const [house] = (await api.reverseGeocodeAddress(belvento)) ?? [];
  expect(house?.formatted_address).toContain('Belvento');
  expect(await api.fetchPlaceDetails(house?.place_id ?? '')).toMatchObject({ result: house });
});

test('what a rider agrees to and reports reaches the server', async () => {
  const agreement = { agreement: AgreementOptions.EXPLICIT, version: 2, date: '2027-01-01' };
  const feedback = {
    clientId: 'feedback',
    feedbackType: 'Bug',
    feedbackDetails: 'Rain got in',
    feedbackConsent: true,
    contactEmail: 'ada@example.com',
    osVersion: 1,
    appVersion: '1',
    platform: 'ios',
  };
  // The five calls do not depend on each other, so they may run at once, but all must be done
  // before the tables are read. The two agreements differ in version, 2 and 3, which shows if one
  // is stored in the other's place.
  await Promise.all([
    api.checkInAppVersion({ version: '5.1.0', platform: 'ios' }),
    api.hasViewedTutorial(),
    api.termsOfServiceAgreement(agreement),
    api.toggleMarketingOption({ ...agreement, version: 3 }),
    api.saveFeedback(feedback),
  ]);
  expect(tables.profiles.get(ada.id)).toMatchObject({
    appVersionMeta: { version: '5.1.0', platform: 'ios' },
    viewedTutorial: true,
    TOSAgreements: agreement,
    marketingAgreements: { version: 3 },
  });
  expect(tables.feedback.get('feedback')).toEqual({ from: ada.id, report: feedback });
});

test('a bike is saved with its first picture, and taken out again', async () => {
  const images = [
    { clientId: 'one', mime: 'image/png' },
    { clientId: 'two', mime: 'image/png' },
  ];
  // Two pictures are passed, yet exactly one upload address and one stored picture are expected.
  const { data } = await api.saveBike({ clientId: 'bike', year: '1999', make: 'Vento', model: 'S', images });
  expect(data).toEqual({ uploadUrls: [{ url: some }] });
  expect(tables.products.get('bike')?.product.mediaGallery?.media).toHaveLength(1);
  await api.deleteBike('bike');
  expect(tables.products.has('bike')).toBe(false);
});

test('files get an upload address, and are sent there as they are', async () => {
  const media = [{ key: 'k', path: 'file:///k.png', type: UploadTypes.image, sort: 0 }];
  const { data } = await api.getUploadUrlV2(media, DomainObjects.Profile, ada.id);
  const target = data.signedUrls[0]?.upload.url ?? '';
  // The address is compared with itself, so this checks the shape: one entry, the fields of
  // `media` unchanged, and a key that ends in "k".
  expect(data.signedUrls).toEqual([
    { ...media[0], upload: { url: target, key: expect.stringMatching(/k$/) } },
  ]);

  const upload = jest.spyOn(fileUpload, 'uploadFile').mockResolvedValue({ status: 200 });
  await api.sendToS3(target, 'file:///k.png');
  expect(upload).toHaveBeenCalledWith({
    url: target,
    path: '/k.png',
    headers: { 'Content-Type': 'application/octet' },
  });

  await ada.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'A film' } }, 'film');
  const single = await api.getUploadUrl({
    uploadType: UploadTypes.video,
    ownerType: 'profiles',
    ownerId: ada.id,
    postType: 'posts',
    postId: 'film',
    contentType: 'video/mp4',
    filename: 'ride.mp4',
  });
  expect(single).toEqual({ data: { urls: [some], key: some } });
});
