import type { ReactNode } from 'react';
import type { Post } from '@/model/records';
import type { MediaAutoplayBehaviour } from './media/PostMedia';

export enum PinActions {
  PIN = 'pin',
  UNPIN = 'unpin',
}

/** What the list that holds a post says of it. */
export interface PostItemProps {
  item: Post;
  /** The feed's name, or the list's. */
  feed: string;
  /** Nothing can be changed here, as in an archived club. */
  readOnly?: boolean;
  /** The post can be seen well enough to count as seen. */
  inViewport?: boolean;
  /** The list is on the screen. */
  active?: boolean;
  mediaAutoplay?: MediaAutoplayBehaviour | false;
  disableSharing?: boolean;
  /** The rider is a member of the post's club. */
  isMember?: boolean;
  canModeratePost?: boolean;
  pinAction?: PinActions | null;
  isPinned?: boolean;
  currentlyPinned?: readonly string[];
  pin?: (postId: string) => void;
  unpin?: (postId: string) => void;
  onHide?: () => Promise<unknown>;
  onEditPost?: (postId: string, post: Post) => void;
}

/** One post, in a list or alone. */
export function PostItem(_props: PostItemProps): ReactNode {
  return null;
}
