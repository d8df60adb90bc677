import type { Post } from '@/model/records';
import type { MediaAutoplayBehaviour } from './media/mediaOfPost';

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
  /** The name of the list in which it is pinned. */
  namespace?: string;
  onHide?: () => void;
  onEditPost?: (postId: string, post: Post) => void;
}
