import type { ReactNode } from 'react';
import type { EngagementTypes } from '@/model/feeds';
import type { Post } from '@/model/records';

export interface PostFooterProps {
  post: Post;
  readOnly?: boolean;
  canShare?: boolean;
  onShare?: () => Promise<unknown>;
  onEngage: (type: EngagementTypes) => void;
  inViewport?: boolean;
}

/** The bar below a post: likes, comments, sharing. */
export function PostFooterContainer(_props: PostFooterProps): ReactNode {
  return null;
}
