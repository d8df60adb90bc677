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

test('photos on their way stay in sight until the server has them, and deleted ones do not come back', () => {
  const known = bike(
    photo('arrived', pending, 'file://1'),
    photo('named', pending, 'file://2'),
    photo('unheard-of', pending, 'file://3'),
    photo('deleted', succeeded, 'https://old'),
  );
  const answer = bike(photo('arrived', succeeded, 'https://1'), photo('named', pending, null));
  const shown = mergeLocalChanges(answer, known).mediaGallery?.media.map(({ key, url }) => [key, url]);
  expect(shown).toEqual([
    ['arrived', 'https://1'],
    ['named', 'file://2'],
    ['unheard-of', 'file://3'],
  ]);
});
