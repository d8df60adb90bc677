import { logger } from '@/core/logger';
import type { GalleryItem, LocalMedia } from '@/model/records';
import { crashReports } from '@/platform/crashReports';
import type { PickOptions } from '@/platform/mediaPicker';
import type { Size } from '@/platform/panZoomGeometry';
import { ComposeImage } from './ComposeImage';
import { ComposeMediaGallery } from './ComposeMediaGallery';
import { LocalVideo } from './LocalVideo';
import { type PreviewItem, toPreviewItems } from './previewItems';

/** What the editors may do with the form's media. */
export interface MediaEditing {
  setMediaLoading: (isLoading: boolean) => void;
  addMedia: (files: readonly LocalMedia[]) => void;
  /** A cropped picture takes the place of the one it was cut from. */
  swapMedia: (old: PreviewItem, file: LocalMedia) => void;
  removeMediaItem: (item: PreviewItem) => void;
  /** The rider can turn a gallery into a single picture, and back. */
  onGalleryToggle?: (isGallery: boolean) => void;
}

/** What can be said about each picture of a gallery. */
export interface GalleryEditing extends MediaEditing {
  setCaption?: (key: string, isLocal: boolean, caption: string) => void;
  setFeatured?: (item: PreviewItem) => void;
  /** Of each picture; it is a square without it. */
  height?: number;
  initialIndex?: number;
}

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
