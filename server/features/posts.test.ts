/*
 * Tests posts from the outside, through the commands and requests of several phones: likes and
 * comments, ownership, blocking, and publishing once pictures have arrived. All tests share one
 * set of services, so posts and notifications pile up from test to test. Feeds are therefore
 * checked for single ids, not for their whole content. Ids come from a running counter, and the
 * clock is moved by hand.
 */
import { ActionTypes } from '../../src/model/commands';
import { formatLink } from '../../src/model/mentions';
import type { Liker, Notification, Post } from '../../src/model/records';
import type { Page } from '../core/paging';
import { type Phone, startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
let cem: Phone;
beforeAll(async () => {
  brumo = await startTestServices();
  [ada, bob, cem] = await Promise.all([brumo.signUp('ada'), brumo.signUp('bob'), brumo.signUp('cem')]);
});
afterAll(() => brumo.close());
beforeEach(() => brumo.advanceTime(60_000));

/**
 * Shared by all tests, because a post id must not repeat while the services live on.
 */
let count = 0;
/** Saves a post and returns its id. */
async function save(phone: Phone, post: object = {}): Promise<string> {
  count += 1;
  brumo.advanceTime(1_000);
  const id = `post-${count}`;
  // `post` is spread last, so a `data` given by the caller replaces the default type and text as a
  // whole.
  const { status } = await phone.command(
    ActionTypes.SAVE_POST,
    { data: { type: 'posts', text: `Post ${count}` }, ...post },
    id,
  );
  expect(status).toBeLessThan(300);
  return id;
}

const read = async (phone: Phone, id: string) =>
  (await phone.request<{ data: Post }>(`GET v2/posts/${id}`)).body.data;
const ids = async (phone: Phone, path: string) =>
  (await phone.request<Page<Post>>(`GET v2/${path}`)).body.data.map(({ id }) => id);
const notificationTexts = async (phone: Phone) =>
  (await phone.request<Page<Notification>>('GET v2/notifications')).body.data.map(({ body }) => body);

test('a post counts each rider who likes it once, and their comments', async () => {
  // The sent owner and author name are ignored: the post belongs to ada, who is signed in.
  const id = await save(ada, { ownerId: bob.id, authorName: 'Somebody else' });
  // Bob likes twice, yet the count below is 2: one for bob and one for cem.
  for (const phone of [bob, cem, bob]) await phone.command(ActionTypes.SAVE_LIKE, { postId: id });
  await cem.command(
    ActionTypes.SAVE_COMMENT,
    { threadId: id, threadType: 'post', text: 'Nice' },
    'comment-1',
  );
  // Bob wrote neither the comment nor the post, so this changes nothing and the comment count
  // stays 1.
  await bob.command(ActionTypes.DELETE_COMMENT, { _id: 'comment-1' });

  expect(await read(bob, id)).toMatchObject({
    ownerId: ada.id,
    likeCount: 2,
    commentCount: 1,
    likedByMe: true,
  });
  // `likedByMe` is worked out for each reader: true for bob above, false for ada.
  expect(await read(ada, id)).toMatchObject({ likedByMe: false });
  const likers = (await ada.request<Page<Liker>>(`GET v2/posts/${id}/likes`)).body.data;
  expect(likers.map(({ _id }) => _id).sort()).toEqual([bob.id, cem.id].sort());
  expect(await notificationTexts(ada)).toEqual(
    expect.arrayContaining(['liked your post', 'commented on your post: Nice']),
  );

  // Removing a like that is already gone must not lower the count again: 2 becomes 1, not 0.
  for (const phone of [bob, bob]) await phone.command(ActionTypes.DELETE_LIKE, { postId: id });
  await cem.command(ActionTypes.DELETE_COMMENT, { _id: 'comment-1' });
  expect(await read(ada, id)).toMatchObject({ likeCount: 1, commentCount: 0 });
});

test('only its author changes and deletes a post', async () => {
  const id = await save(ada);
  // Sending himself as `ownerId` doesn't help bob, since the stored owner is compared. The last
  // command is refused because he is no administrator.
  for (const type of [ActionTypes.DELETE_POST, ActionTypes.UPDATE_POST, ActionTypes.ADMIN_DELETE_POST])
    expect((await bob.command(type, { id, ownerId: bob.id })).status).toBe(403);

  // No type is sent, so the server falls back to the ordinary one, `posts`.
  await ada.command(ActionTypes.UPDATE_POST, { id, data: { text: 'Better' } });
  expect((await read(bob, id)).data).toMatchObject({ type: 'posts', text: 'Better' });
  await ada.command(ActionTypes.DELETE_POST, { id });
  expect((await bob.request(`GET v2/posts/${id}`)).status).toBe(404);
  expect(await ids(ada, 'feed/global')).not.toContain(id);
});

test('riders who block each other do not see each other', async () => {
  // Riders of their own, so that the block doesn't touch the riders whom the other tests share.
  const [dora, emil] = await Promise.all([brumo.signUp('dora'), brumo.signUp('emil')]);
  const id = await save(dora);
  await dora.command(ActionTypes.BLOCK, { sink: emil.id });
  expect(await ids(emil, 'feed/global')).not.toContain(id);
  // Dora did the blocking, but it is emil who is turned away: a block works in both directions.
  // The replies are 404, as if nothing were there, except for the message, which gets 403.
  const attempts = await Promise.all([
    emil.request(`GET v2/posts/${id}`),
    emil.command(ActionTypes.SAVE_LIKE, { postId: id }),
    emil.command(ActionTypes.SAVE_COMMENT, { threadId: id, text: 'Hey' }),
    emil.command(ActionTypes.SAVE_SUBSCRIBER, { subscribee: dora.id }),
    emil.command(ActionTypes.SEND_MESSAGE, { receiverId: dora.id, text: 'Hey' }),
    emil.request(`GET v2/garages/${dora.id}/Bike/Inventory`),
    emil.request(`GET v2/users/${dora.id}/reservations`),
  ]);
  expect(attempts.map(({ status }) => status)).toEqual([404, 404, 404, 404, 403, 404, 404]);
  // Both comment on a third rider's post: they still see it, but not each other's comments.
  const threadId = await save(ada);
  // Emil comments first, so dora's later comment falls in a thread he takes part in. His list must
  // still stay empty.
  for (const phone of [emil, dora])
    await phone.command(ActionTypes.SAVE_COMMENT, { threadId, threadType: 'post', text: 'Hey' });
  expect(await notificationTexts(emil)).toEqual([]);

  // The post reappears without being saved again, so the block only hid it.
  await dora.command(ActionTypes.UNBLOCK, { sink: emil.id });
  expect(await ids(emil, 'feed/global')).toContain(id);
});

test('a new post is published with its pictures, and only then are riders notified', async () => {
  // A mention's `rich` is the link without its first and last character, while `richText` contains
  // the whole link.
  const rich = formatLink('user', { _id: bob.id, username: 'bob' }) ?? '';
  const mentions = [
    { rich: rich.slice(1, -1), slug: '@bob', charPosition: 0, endCharPosition: 4, position: 0 },
  ];
  // Sending a gallery, even an empty one, announces that files will follow and holds the post
  // back.
  const id = await save(ada, {
    data: { type: 'posts', text: '@bob look', richText: `${rich} look`, mentions },
    mediaGallery: { media: [], publishingStatus: 'Processing', version: 2 },
  });
  expect(await ids(ada, 'feed/global')).toContain(id);
  expect(await ids(bob, 'feed/global')).not.toContain(id);
  // Depends on the earlier tests, which leave bob without any notification.
  expect(await notificationTexts(bob)).toEqual([]);

  const { signedUrls } = (
    await ada.request<{ signedUrls: { upload: { url: string; key: string } }[] }>(
      `POST v2/gallery/Post/${id}/uploads`,
      {
        media: [{ key: 'photo', type: 'image', mime: 'image/jpeg' }],
      },
    )
  ).body;
  const { url = '', key } = signedUrls[0]?.upload ?? {};
  await ada.command(ActionTypes.UPDATE_POST, {
    id,
    mediaGallery: { media: [{ key, type: 'image', sort: 0 }] },
  });
  // Naming the file isn't enough: the post waits until its content has arrived.
  expect(await ids(bob, 'feed/global')).not.toContain(id);
  // The upload itself publishes the post and sends the mention. Ada's phone sends no further
  // command.
  await fetch(url, { method: 'PUT', body: 'picture' });
  expect(await ids(bob, 'feed/global')).toContain(id);
  expect(await notificationTexts(bob)).toEqual(['mentioned you in a post']);
});

test('a picture that never arrives delays its post only for a while, and then counts as failed', async () => {
  const id = await save(ada, { mediaGallery: { media: [] } });
  // An update that names no files doesn't end the wait.
  await ada.command(ActionTypes.UPDATE_POST, { id, mediaGallery: { media: [] } });
  expect(await ids(bob, 'feed/global')).not.toContain(id);
  const media = ['there', 'lost'].map((name, sort) => ({
    key: name,
    type: 'image',
    mime: 'image/jpeg',
    sort,
  }));
  const { body } = await ada.request<{
    signedUrls: { sort: number; upload: { url: string; key: string } }[];
  }>(`POST v2/gallery/Post/${id}/uploads`, { media });
  // From here on the files go by the keys from the server's reply, and `sort` keeps them in order.
  const items = body.signedUrls.map(({ sort, upload }) => ({ key: upload.key, type: 'image', sort }));
  await ada.command(ActionTypes.UPDATE_POST, { id, mediaGallery: { media: items } });
  // Only the first of the two files is uploaded. The other stays pending.
  await fetch(body.signedUrls[0]?.upload.url ?? '', { method: 'PUT', body: 'picture' });
  const seenBy = async (phone: Phone) => {
    const { media: shown = [], publishingStatus } = (await read(phone, id))?.mediaGallery ?? {};
    return [publishingStatus, ...shown.map(({ uploadStatus }) => uploadStatus)];
  };
  expect(await seenBy(ada)).toEqual(['Processing', 'succeeded', 'pending']);
  expect(await ids(bob, 'feed/global')).not.toContain(id);
  // No phone sends a command between the two checks: the passing of time is enough to publish the
  // post.
  brumo.advanceTime(11 * 60_000);
  expect(await seenBy(ada)).toEqual(['Published', 'succeeded', 'failed']);
  expect(await ids(bob, 'feed/global')).toContain(id);
  // The author still sees the failed picture, but other riders get the post without it.
  expect(await seenBy(bob)).toEqual(['Published', 'succeeded']);
});
