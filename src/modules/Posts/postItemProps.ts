import type { Post } from '@/model/records';
import type { MediaAutoplayBehaviour } from './media/mediaOfPost';

export enum PinActions {
  PIN = 'pin',
  UNPIN = 'unpin',
}

/** What a list passes to each post. */
export interface PostItemProps {
  item: Post;
  /** The feed's name, or the list's. */
  feed: string;
  /** Whether likes and comments are disabled, as in an archived club. */
  readOnly?: boolean;
  /** Whether enough of the post is visible to count as a view. */
  inViewport?: boolean;
  /** Whether the rider sees the list. */
  active?: boolean;
  mediaAutoplay?: MediaAutoplayBehaviour | false;
  disableSharing?: boolean;
  /** The rider is a member of the post's club. */
  isMember?: boolean;
  canModeratePost?: boolean;
  pinAction?: PinActions | null;
  isPinned?: boolean;
  /** The name of the list in the feed slice, for pinning. */
  namespace?: string;
  onHide?: () => void;
  onEditPost?: (postId: string, post: Post) => void;
}
