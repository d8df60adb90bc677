import { fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import { Picture } from '@/platform/Picture';
import { LocalImage } from '@/shared/media/editor/LocalImage';
import { toPreviewItems } from '@/shared/media/editor/previewItems';
import { MediaGallery } from '@/shared/media/MediaGallery';
import { renderInApp } from '../../../test/render';
import { stageConnection } from '../../../test/stageConnection';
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
  ['in an editor', <LocalImage key="it" item={toPreviewItems([map], [])[0]} onImageError={() => {}} />],
])('a picture %s that could not be loaded comes with the next connection', (_, element) => {
  jest.spyOn(logger, 'info').mockReturnValue();
  jest.spyOn(logger, 'log').mockReturnValue();
  const connect = stageConnection();
  renderInApp(element);
  const first = screen.UNSAFE_getByType(Picture);
  connect(false);
  fireEvent(first, 'error');
  connect(true);
  expect(screen.UNSAFE_getByType(Picture) === first).toBe(false);
});
