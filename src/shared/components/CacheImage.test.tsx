/*
 * Checks that each component that shows a remote picture recovers from a failed download. Every
 * case renders the same address, fails it while offline, and expects it again once the connection
 * is back.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import { Picture } from '@/platform/Picture';
import { ClubBanner } from '@/shared/clubs/ClubBanner';
import { LocalImage } from '@/shared/media/editor/LocalImage';
import { toPreviewItems } from '@/shared/media/editor/previewItems';
import { MediaGallery } from '@/shared/media/MediaGallery';
import { mockConnection } from '../../../test/mockConnection';
import { renderInApp } from '../../../test/render';
import { Avatar } from './Avatar';
import { CacheImage } from './CacheImage';

const map = {
  key: 'map',
  url: 'https://maps/ride',
  sort: 0,
  type: UploadTypes.image,
  uploadStatus: UploadStatus.succeeded,
  approvalStatus: MediaStatus.succeeded,
};

test.each([
  ['by itself', <CacheImage key="it" source={{ uri: map.url }} />],
  ['in a gallery', <MediaGallery key="it" mediaGallery={{ media: [map] }} resourceId="" resourceType="" />],
  ['of a rider', <Avatar key="it" source={{ uri: map.url }} />],
  ['of a club', <ClubBanner key="it" source={{ uri: map.url }} />],
  ['in an editor', <LocalImage key="it" item={toPreviewItems([map], [])[0]} onImageError={() => {}} />],
])('a picture %s that could not be loaded is loaded when the connection is back', (_, element) => {
  const setConnected = mockConnection();
  renderInApp(element);
  // Compares addresses instead of looking for a `Picture`, because `CacheImage` without a fallback
  // keeps an empty one in place after a failure.
  const isShown = () =>
    screen.UNSAFE_queryAllByType(Picture).some(({ props: { source } }) => source?.uri === map.url);
  setConnected(false);
  fireEvent(screen.UNSAFE_getByType(Picture), 'error');
  expect(isShown()).toBe(false);
  // Reconnecting clears the failed address in `CacheImage`, which then renders the picture with
  // its source again.
  setConnected(true);
  expect(isShown()).toBe(true);
});
