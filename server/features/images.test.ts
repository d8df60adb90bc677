/*
 * Exercises pictures, uploads and downloads over real HTTP against services that are started once
 * for all tests. Every test signs up two riders of its own, but tables, files and clock are
 * shared. Most uploads take their URL straight from `createUpload`; the post's video goes through
 * the cloud function, which also checks the owner.
 */
import { Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { ActionTypes } from '../../src/model/commands';
import { UploadStatus } from '../../src/model/entities';
import type { Post } from '../../src/model/records';
import { limitSize } from '../core/http';
import { type Phone, startTestServices, type TestServices } from '../testServices';
import { createUpload } from './images';

/**
 * Latin-1 writes one byte per character. In UTF-8, \x89 would become two bytes and the PNG
 * signature would be broken.
 */
const PNG = Buffer.from('\x89PNG\r\n\x1a\n and some pixels', 'latin1');
const VIDEO = Buffer.from('\0\0\0\x18ftypmp42 0123456789', 'latin1');

let brumo: TestServices;
let ada: Phone;
let bob: Phone;
let count = 0;
beforeAll(async () => {
  brumo = await startTestServices();
});
beforeEach(async () => {
  // The number keeps usernames distinct between tests, as the riders of earlier tests stay in the
  // tables.
  count += 1;
  [ada, bob] = await Promise.all([brumo.signUp(`ada${count}`), brumo.signUp(`bob${count}`)]);
});
afterAll(() => brumo.close());

/**
 * The declared type is wrong on purpose: what is served later must depend on the content or on the
 * signed URL, not on this header.
 */
const put = async (url: string, body: string | Buffer<ArrayBuffer>) =>
  (await fetch(url, { method: 'PUT', body, headers: { 'Content-Type': 'text/html' } })).status;
/**
 * Redirects are not followed, so that a test can read the status and the `Location` of the
 * redirect itself.
 */
const get = (path: string, headers = {}) =>
  fetch(`${brumo.services.origin}/api/v1/${path}`, { headers, redirect: 'manual' });
/** Calls the cloud function as the application does, signed in with Firebase. */
async function getUploadUrl({ id }: Phone, data: object): Promise<{ urls: string[]; key: string }> {
  const { tokens, origin } = brumo.services;
  const response = await fetch(`${origin}/brumo-local/europe-west1/getUploadUrl`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${tokens.make('id', id, 60)}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({ data }),
  });
  const { result, error } = (await response.json()) as {
    result: { urls: string[]; key: string };
    error?: object;
  };
  // Rejects with the plain error object of the response, so that a test can match its `status`.
  return error ? Promise.reject(error) : result;
}

test('a rider without a photo has a drawn portrait, and then the photo', async () => {
  const path = `images/profiles/${ada.id}/avatar?t=1`;
  // Plain `fetch` follows the redirect to the drawn picture, unlike `get`, which stops at the
  // redirect and shows where it leads.
  const drawn = await fetch(`${brumo.services.origin}/api/v1/${path}`);
  expect(drawn.headers.get('content-type')).toBe('image/svg+xml');
  expect(await drawn.text()).toMatch(/^<svg/);

  brumo.services.tables.profiles.update(ada.id, { avatarUrl: 'http://localhost/photo' });
  expect((await get(path)).headers.get('location')).toBe('http://localhost/photo');
  expect((await get('images/profiles/nobody/avatar')).status).toBe(404);
});

// `toString` stands for names that plain objects inherit, which must not pass as a kind of
// picture. The slashes of the last path are encoded because `fetch` would resolve a plain "../"
// before sending it.
test.each([
  ['images/drawn/bike/1.svg', 200],
  ['images/drawn/bike/1.png', 404],
  ['images/drawn/toString/1.svg', 404],
  ['images/Post/none/there', 404],
  ['images/..%2F..%2Fstate.jsonl', 400],
])('%s gets %i', async (path, status) => {
  expect((await get(path)).status).toBe(status);
});

// Two chunks of 24 bytes arrive. With a limit of 24 the second one exceeds it, while a limit of
// exactly 48 lets both through.
test('a file that is too large is refused before it has arrived completely', async () => {
  const upload = (maxBytes: number) => buffer(limitSize(maxBytes, Readable.from([PNG, PNG])));
  await expect(upload(PNG.length)).rejects.toMatchObject({ status: 413 });
  await expect(upload(PNG.length * 2)).resolves.toEqual(Buffer.concat([PNG, PNG]));
});

// The video has 23 bytes, 0 to 22. "bytes=-4" means the last four, 19 to 22, and "bytes=900-"
// starts after the end, so it gets 416 and no content. Two ranges at once get the whole file with
// 200. The end in a header is inclusive, that of `subarray` exclusive, hence 3 and 4.
test.each([
  ['bytes=0-3', 206, 0, 4],
  ['bytes=8-', 206, 8, undefined],
  ['bytes=-4', 206, -4, undefined],
  ['bytes=0-1,5-6', 200, 0, undefined],
  ['bytes=900-', 416, 0, 0],
])('a video is sent in parts: %s', async (range, status, start, end) => {
  await put(createUpload(brumo.services, { key: 'Post/x/video' }).url, VIDEO);
  const part = await get('videos/Post/x/video', { Range: range });
  expect(part.status).toBe(status);
  expect(Buffer.from(await part.arrayBuffer())).toEqual(VIDEO.subarray(start, end));
});

test('the single video of a post is published when its file has arrived', async () => {
  const media = { type: 'video', uploadStatus: 'pending', meta: {} };
  await ada.command(ActionTypes.SAVE_POST, { data: { type: 'posts', text: 'Ride!' }, media }, 'ride');
  const request = { uploadType: 'video', postType: 'posts', postId: 'ride', contentType: 'video/mp4' };
  await expect(getUploadUrl(bob, request)).rejects.toMatchObject({ status: 'PERMISSION_DENIED' });

  const { urls, key } = await getUploadUrl(ada, request);
  // The upload finishes the post as a video because the URL carries the type video/mp4 from the
  // request; the header that `put` sends has no influence. The same file is then listed for every
  // format, "hls" included.
  await put(urls[0] ?? '', VIDEO);
  const { data: post } = (await bob.request<{ data: Post }>('GET v2/posts/ride')).body;
  expect(post.media?.uploadStatus).toBe(UploadStatus.succeeded);
  expect(post.videos).toContainEqual({ key, format: 'hls' });
  expect((await get(`videos/${key}`)).status).toBe(200);
});

test('an upload URL is valid for an hour; no browser renders the file as a page', async () => {
  const { url } = createUpload(brumo.services, { key: 'Profile/x/photo' });
  // HTML and SVG could run scripts if a browser showed them as pages, so both have to come back as
  // plain bytes.
  const kinds = [
    [PNG, 'image/png'],
    [Buffer.from('<html><script>alert(1)</script></html>'), 'application/octet-stream'],
    [Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>'), 'application/octet-stream'],
  ] as const;
  for (const [content, type] of kinds) {
    expect(await put(url, content)).toBeLessThan(300);
    const file = await get('images/Profile/x/photo');
    expect(Buffer.from(await file.arrayBuffer())).toEqual(content);
    expect(file.headers.get('content-type')).toBe(type);
    expect(file.headers.get('x-content-type-options')).toBe('nosniff');
  }

  // Changes the last character of the token, whichever it is: "A" becomes "B" and any other
  // becomes "A".
  expect(
    await put(
      url.replace(/.$/, (end) => (end === 'A' ? 'B' : 'A')),
      PNG,
    ),
  ).toBe(403);
  // Moves the clock that all tests of this file share, so tests added after this one would run an
  // hour later.
  brumo.advanceTime(60 * 60 * 1000);
  expect(await put(url, PNG)).toBe(403);
});
