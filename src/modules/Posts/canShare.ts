import { ShareableSettings } from '@/model/community';
import type { Post } from '@/model/records';

export interface SharingConditions {
  readonly disableSharing?: boolean;
  readonly readOnly?: boolean;
  readonly isAdmin: boolean;
  readonly isMine: boolean;
  readonly isFollowing: boolean;
  /** The rider is a member of the club that holds the post. */
  readonly isMember?: boolean;
  /** The configuration's `SHARING_ENABLED` and `SHARING_SHAREABLE_USER_IDS`. */
  readonly isEnabled: boolean;
  readonly shareableUserIds: string;
}

type SharedPost = Pick<Post, 'ownerId' | 'shareable'>;

/** Whether the rider may share a post outside of Brumo. */
export function canShare(conditions: SharingConditions, post: SharedPost): boolean {
  if (conditions.disableSharing || conditions.readOnly) return false;
  return (
    conditions.isAdmin || (conditions.isEnabled && (conditions.isMine || isInAudience(conditions, post)))
  );
}

const { Everyone, OwnersSubscribers, ResourceSubscribers } = ShareableSettings;

function isInAudience(conditions: SharingConditions, { ownerId, shareable }: SharedPost): boolean {
  if (!shareable?.length) return conditions.shareableUserIds.split(',').includes(ownerId);
  return (
    shareable.includes(Everyone) ||
    (shareable.includes(OwnersSubscribers) && conditions.isFollowing) ||
    (shareable.includes(ResourceSubscribers) && Boolean(conditions.isMember))
  );
}
