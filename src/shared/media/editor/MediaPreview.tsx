import { logger } from '@/core/logger';
import type { GalleryItem, LocalMedia } from '@/model/records';
import { crashReports } from '@/platform/crashReports';
import type { PickOptions } from '@/platform/mediaPicker';
import type { Size } from '@/platform/panZoomGeometry';
import { ComposeImage } from './ComposeImage';
import { ComposeMediaGallery } from './ComposeMediaGallery';
import { LocalVideo } from './LocalVideo';
import type { GalleryEditing } from './mediaEditing';
import { toPreviewItems } from './previewItems';

export interface MediaPreviewProps extends GalleryEditing {
  mediaGallery: readonly GalleryItem[];
  localMedia: readonly LocalMedia[];
  /** Without a type no editor is shown. */
  defaultMediaType?: 'image' | 'gallery' | 'video';
  /** Whether a video can be removed. */
  clearMediaEnabled?: boolean;
  maxItems?: number;
  /** The shape in which a single picture is shown and cropped. By default its own. */
  shape?: Size;
  /** The picker's options for a single picture. */
  pickerOptions?: Omit<PickOptions, 'kind'>;
}

/** Shows the editor for a gallery, a single picture or a single video. */
export function MediaPreview(props: MediaPreviewProps) {
  const { mediaGallery, localMedia, defaultMediaType, maxItems = 3, ...editor } = props;
  if (!defaultMediaType) return null;
  const items = toPreviewItems(mediaGallery, localMedia);
  switch (defaultMediaType) {
    case 'gallery':
      return <ComposeMediaGallery {...editor} items={items} maxItems={maxItems} />;
    case 'video':
      return <LocalVideo {...editor} item={items[0]} handleMediaPreviewError={report} />;
    case 'image':
      return <ComposeImage {...editor} item={items[0]} handleMediaPreviewError={report} />;
    default:
      // Links can open a composer with any media type.
      logger.warn(`trying to render conpose media with unsupported media type: ${defaultMediaType}`);
      return null;
  }
}

function report(message: string): void {
  crashReports.addBreadcrumb({ message });
  logger.warn(message);
}
