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
  /** Without one there is no editor. */
  defaultMediaType?: 'image' | 'gallery' | 'video';
  /** Whether a video can be taken out. */
  clearMediaEnabled?: boolean;
  maxItems?: number;
  /** In which a single picture is shown, and to which it can be cropped. It has its own without one. */
  shape?: Size;
  /** How a single picture is picked. */
  pickerOptions?: Omit<PickOptions, 'kind'>;
}

/** Chooses the editor: for a gallery, for a single picture or for a single video. */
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
      // Links open composers too, and say what they like.
      logger.warn(`trying to render conpose media with unsupported media type: ${defaultMediaType}`);
      return null;
  }
}

function report(message: string): void {
  crashReports.addBreadcrumb({ message });
  logger.warn(message);
}
