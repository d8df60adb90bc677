import { ShareableSettings } from '@/model/community';
import type { Post } from '@/model/records';

export interface SharingView {
  readonly disableSharing?: boolean;
  readonly readOnly?: boolean;
  readonly isAdmin: boolean;
  readonly isOwn: boolean;
  readonly isFollowing: boolean;
  /** The rider is a member of the club that holds the post. */
  readonly isMember?: boolean;
  /** The configuration's `SHARING_ENABLED` and `SHARING_SHAREABLE_USER_IDS`. */
  readonly isEnabled: boolean;
  readonly shareableUserIds: string;
}

type SharedPost = Pick<Post, 'ownerId' | 'shareable'>;

/** Whether the rider may share a post outside of Brumo. */
export function canShare(view: SharingView, post: SharedPost): boolean {
  if (view.disableSharing || view.readOnly) return false;
  return view.isAdmin || (view.isEnabled && (view.isOwn || isInAudience(view, post)));
}

const { Everyone, OwnersSubscribers, ResourceSubscribers } = ShareableSettings;

function isInAudience(view: SharingView, { ownerId, shareable }: SharedPost): boolean {
  if (!shareable?.length) return view.shareableUserIds.split(',').includes(ownerId);
  return (
    shareable.includes(Everyone) ||
    (shareable.includes(OwnersSubscribers) && view.isFollowing) ||
    (shareable.includes(ResourceSubscribers) && Boolean(view.isMember))
  );
}
