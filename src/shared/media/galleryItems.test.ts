/*
 * Checks which media of a record are shown and in what order, which item serves as the cover, and
 * how high a picture is drawn. The builders fill in a successful state, so a case names only the
 * fields that matter to it.
 */
import { renderHook } from '@testing-library/react-native';
import type { GalleryItem, LocalMedia } from '@/model/records';
import { deviceInfo } from '@/platform/deviceInfo';
import {
  getFeaturedGalleryImage,
  getFeaturedGalleryItem,
  mapFeatured,
  useMediaGallery,
} from './galleryItems';
import { scaleImageHeight } from './sizes';

const remote = (item: Partial<GalleryItem>) =>
  ({
    type: 'image',
    sort: 0,
    uploadStatus: 'succeeded',
    approvalStatus: 'succeeded',
    ...item,
  }) as GalleryItem;
const local = (item: Partial<LocalMedia>) => ({ type: 'image', sort: 0, ...item }) as LocalMedia;

// Each expected string is an item's key and address. The uploaded key 'x/one' stands for the
// picked file 'one', so only one of the two is shown.
test.each<[string, GalleryItem[] | null | undefined, LocalMedia[] | undefined, string[]]>([
  ['nothing', null, undefined, []],
  [
    'a file is shown until its copy is uploaded and approved',
    [remote({ key: 'x/one', url: 'r1', approvalStatus: 'pending' as never })],
    [local({ key: 'one', path: '/one' })],
    ['one file:///one'],
  ],
  [
    'then the copy replaces it, with the signed address if there is one',
    [
      remote({ key: 'x/one', url: 'r1', signedUrl: 's1' }),
      remote({ key: 'two', uploadStatus: 'failed' as never }),
    ],
    [local({ key: 'one', path: '/one' }), local({ key: 'three', path: 'file:///three', sort: 1 })],
    ['x/one s1', 'three file:///three'],
  ],
  [
    'featured ones come first, each group in its order',
    [
      remote({ key: 'c', url: 'c', sort: 2 }),
      remote({ key: 'b', url: 'b', sort: 3, featured: true }),
      remote({ key: 'a', url: 'a', sort: 1, featured: true }),
      remote({ key: 'd', url: 'd', sort: 0 }),
    ],
    [],
    ['a a', 'b b', 'd d', 'c c'],
  ],
])('%s', (_, media, localMedia, shown) => {
  jest.replaceProperty(deviceInfo, 'platformOs', 'android');
  const { result } = renderHook(() => useMediaGallery({ mediaGallery: { media }, localMedia }));
  expect(result.current.map(({ key, url }) => `${key} ${url}`)).toEqual(shown);
});

test('the cover is the featured item, or else the first visible one', () => {
  const [hidden, plain, featured] = [{ key: 'a' }, { key: 'b', url: 'b' }, { key: 'c', featured: true }].map(
    remote,
  );
  expect(getFeaturedGalleryItem([])).toBeNull();
  // The flag decides even without an address: c has none and still wins over b.
  expect(getFeaturedGalleryItem([hidden, plain, featured] as GalleryItem[])).toBe(featured);
  // The first item has no address and is passed over; alone, it gives an empty string.
  expect(getFeaturedGalleryImage([hidden, plain] as GalleryItem[])).toBe('b');
  expect(getFeaturedGalleryImage([hidden] as GalleryItem[])).toBe('');

  const flags = (items: readonly { featured?: boolean }[]) => items.map((item) => item.featured);
  const items = [plain, featured] as GalleryItem[];
  // Choosing an item clears the flag of the other; choosing the featured one again leaves none.
  expect(flags(items.map(mapFeatured(items[0] as GalleryItem)))).toEqual([true, false]);
  expect(flags(items.map(mapFeatured(items[1] as GalleryItem)))).toEqual([false, false]);
});

// A picture of 1000 by 2000 would be 2 times as high, but the height stops at 1.4 times the width.
// A height without a width gets that limit, and no size at all gives a square.
test.each([
  [[2_000, 1_000], 0.5],
  [[1_000, 2_000], 1.4],
  [[0, 10], 1.4],
  [[0, 0], 1],
])('a picture of %j points is %d times as high as the window is wide', ([width = 0, height = 0], ratio) => {
  expect(scaleImageHeight(width, height, 400) / 400).toBeCloseTo(ratio);
});
