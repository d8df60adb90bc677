import type { LocalMedia } from '@/model/records';
import type { PreviewItem } from './previewItems';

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
