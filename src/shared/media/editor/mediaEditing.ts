import type { LocalMedia } from '@/model/records';
import type { PreviewItem } from './previewItems';

/** The callbacks with which the editors change a form's media. */
export interface MediaEditing {
  setMediaLoading: (isLoading: boolean) => void;
  addMedia: (files: readonly LocalMedia[]) => void;
  /** Replaces a picture with its cropped version. */
  swapMedia: (old: PreviewItem, file: LocalMedia) => void;
  removeMediaItem: (item: PreviewItem) => void;
  /** Switches between a gallery and a single picture. */
  onGalleryToggle?: (isGallery: boolean) => void;
}

/** Additional callbacks for the pictures of a gallery. */
export interface GalleryEditing extends MediaEditing {
  setCaption?: (key: string, isLocal: boolean, caption: string) => void;
  setFeatured?: (item: PreviewItem) => void;
  /** The height of each picture; square by default. */
  height?: number;
  initialIndex?: number;
}
