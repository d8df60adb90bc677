import type { ReactNode } from 'react';
import type { EngagementTypes } from '@/model/feeds';
import type { MediaGallery as Gallery, GalleryItem, LocalMedia } from '@/model/records';

/** A slide may have an action of its own. */
export type Slide = GalleryItem & { readonly onPress?: (item: GalleryItem) => void };

export interface MediaGalleryProps {
  mediaGallery?: Omit<Gallery, 'media'> & { readonly media?: readonly Slide[] | null };
  /** Files that are still on their way to the server. */
  localMedia?: readonly LocalMedia[];
  width?: number;
  height?: number;
  resourceId?: string;
  resourceType?: string;
  /** Drawn when there are no pictures. */
  defaultImage?: number;
  setFeatured?: (item: GalleryItem) => void;
  onEngage?: (type: EngagementTypes) => void;
  disableLightbox?: boolean;
  setHeight?: (height: number) => void;
  setLoading?: (isLoading: boolean) => void;
}

/** The pictures of a post, a ride or an event, one beside the other. */
export function MediaGallery(_props: MediaGalleryProps): ReactNode {
  return null;
}
