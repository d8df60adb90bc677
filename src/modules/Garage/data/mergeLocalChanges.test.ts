/*
 * Checks `mergeLocalChanges` with one stored bike whose four photos each stand for a different
 * case, and a server answer that knows only two of them.
 */
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { Bike, GalleryItem } from '@/model/records';
import { mergeLocalChanges } from './mergeLocalChanges';

const photo = (key: string, uploadStatus: UploadStatus, url: string | null): GalleryItem => ({
  key,
  url,
  uploadStatus,
  sort: 0,
  type: UploadTypes.image,
  approvalStatus: MediaStatus.pending,
});
const { pending, succeeded } = UploadStatus;
const bike = (...media: readonly GalleryItem[]): Bike => ({
  clientId: 'boxer',
  year: '1994',
  make: 'Drossel',
  model: 'R 850',
  mediaGallery: { media },
});

test('photos that are being uploaded stay visible until the server has them, and deleted ones do not come back', () => {
  // The first three are pending and have an address, so they count as uploading. The last has
  // succeeded, so its absence from the answer means that it is gone.
  const stored = bike(
    photo('arrived', pending, 'file://1'),
    photo('registered', pending, 'file://2'),
    photo('unknown', pending, 'file://3'),
    photo('deleted', succeeded, 'https://old'),
  );
  const received = bike(photo('arrived', succeeded, 'https://1'), photo('registered', pending, null));
  // Order matters here: the server's photos come first, then the uploads it doesn't know.
  const merged = mergeLocalChanges(received, stored).mediaGallery?.media.map(({ key, url }) => [key, url]);
  expect(merged).toEqual([
    ['arrived', 'https://1'],
    ['registered', 'file://2'],
    ['unknown', 'file://3'],
  ]);
});
