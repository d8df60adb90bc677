/*
 * Runs table-driven checks of how one post record turns into a display type, a list of gallery
 * items and a single address. The first table feeds each record to both getMediaType and
 * getMediaGalleryFromPost, because the two read different fields and may disagree about the same
 * post. The other tests cover the defaults of older records and the choice of address.
 */
import { v1ApiUrl } from '@/api/urls';
import type { Post } from '@/model/records';
import { allowLogged } from '../../../../test/logged';
import { getMediaGalleryFromPost, getMediaType, resolveMediaUrl } from './mediaOfPost';

const image = (key: string) => ({ key, type: 'image' });
const gallery = (...media: unknown[]) => ({ media, version: 2 });

/** A post's media, how they are shown, and the addresses or keys with which the composer starts. */
test.each<[string, object, string | null, (string | null)[]]>([
  ['nothing', {}, null, []],
  [
    'a file and its uploaded copy',
    { localMedia: [image('a')], mediaGallery: gallery(image('x-a-1')) },
    'image',
    ['x-a-1'],
  ],
  ['another file', { localMedia: [image('b')], mediaGallery: gallery(image('a')) }, 'gallery', ['a']],
  ['a file alone', { localMedia: [{ key: 'b', type: 'video' }], mediaGallery: gallery() }, 'video', []],
  ['failed items', { mediaGallery: gallery(image('a'), image('b')) }, 'gallery', ['a', 'b']],
  [
    'an empty gallery hides what is older',
    { mediaGallery: gallery(), media: { type: 'image' }, imageUrls: ['u'] },
    null,
    [],
  ],
  ['a gallery without its list', { mediaGallery: { version: 2 } }, null, []],
  ['an old video', { media: { type: 'video/mp4' }, videos: [{ key: 'k', format: 'hls' }] }, 'video', ['k']],
  ['an old sound', { media: { type: 'audio/mp3' } }, null, ['']],
  ['old pictures', { imageUrls: ['u', 'v'] }, 'image', ['u']],
])('%s', (_, post, type, keys) => {
  allowLogged('Unrecognized media format: audio');
  // Local files count here unless an uploaded key contains theirs: "x-a-1" contains "a", so one
  // image remains, while "b" beside "a" makes two items and a gallery.
  expect(getMediaType(post as Post)).toBe(type);
  // Local files are never among these keys, so a file alone has a type but an empty list.
  expect(getMediaGalleryFromPost(post as Post).map(({ key }) => key)).toEqual(keys);
});

test('an old video without an upload status is not uploaded yet', () => {
  expect(getMediaGalleryFromPost({ media: { type: 'video' } } as Post)).toMatchObject([
    { uploadStatus: 'pending', approvalStatus: 'pending', url: null, format: null },
  ]);
});

// A non-empty picture address wins over a video. Keys are encoded between slashes, so "a?b/c"
// keeps its slash.
test.each([
  [{ imageUrls: ['u'], videos: [{ key: 'k', format: 'hls' }] }, 'u'],
  [{ imageUrls: [''], videos: [{ key: 'a?b/c', format: 'hls' }] }, `${v1ApiUrl}/videos/a%3Fb/c`],
  [{ videos: [{ key: 'k', format: 'mp4_720p' }] }, null],
])('the address of %j is %s', (post, address) => {
  expect(resolveMediaUrl(post as object as Post)).toBe(address);
});
