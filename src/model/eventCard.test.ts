/*
 * Checks which picture becomes the cover of an event's card.
 */
import { MediaStatus, UploadStatus, UploadTypes } from './entities';
import { generateEventImageCard } from './eventCard';

/**
 * Approved and uploaded unless a case says otherwise, so each case names only what matters to it.
 * The featured picture wins although its `sort` of 2 comes after 0.
 */
const item = (url: string, sort: number, approvalStatus = MediaStatus.succeeded, featured = false) => ({
  key: url,
  url,
  sort,
  featured,
  approvalStatus,
  type: UploadTypes.image,
  uploadStatus: UploadStatus.succeeded,
});

test.each([
  ['the first that is approved', [item('c', 2), item('a', 0, MediaStatus.pending), item('b', 1)], 'b'],
  ['the featured one', [item('a', 0), item('c', 2, MediaStatus.succeeded, true)], 'c'],
  ['none while all are under moderation', [item('a', 0, MediaStatus.pending)], ''],
])('the card of an event shows %s', (_, media, imageUrl) => {
  expect(generateEventImageCard({ id: 'e1', mediaGallery: { media } }).imageUrl).toBe(imageUrl);
});
