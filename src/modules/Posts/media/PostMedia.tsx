import type { ReactNode } from 'react';
import type { ClientMediaType } from '@/model/entities';
import type { EngagementTypes } from '@/model/feeds';
import type { LegacyMedia, LocalMedia, MediaGallery } from '@/model/records';

/** How a post's video starts. */
export enum MediaAutoplayBehaviour {
  ON = 'on',
  OFF = 'off',
  IN_VIEWPORT = 'inViewport',
}

export interface PostMediaProps {
  mediaType: ClientMediaType;
  /** The address of media from before galleries. */
  source: { readonly uri: string | null };
  media?: LegacyMedia;
  mediaGallery?: MediaGallery;
  localMedia?: readonly LocalMedia[];
  postId: string;
  postType: string;
  mediaAutoplay?: MediaAutoplayBehaviour | false;
  inViewport?: boolean;
  active?: boolean;
  retryMedia: () => void;
  onEngage: (type: EngagementTypes) => void;
}

/** The pictures or the video of a post. */
export function PostMedia(_props: PostMediaProps): ReactNode {
  return null;
}
