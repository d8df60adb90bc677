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
  /** `SHARING_ENABLED` and `SHARING_SHAREABLE_USER_IDS`. */
  readonly isEnabled: boolean;
  readonly shareableUserIds: string | number;
}

type SharedPost = Pick<Post, 'ownerId' | 'shareable'>;
type Rule = (view: SharingView, post: SharedPost) => boolean;

/** The first rule that applies decides. */
const rules: readonly { readonly applies: Rule; readonly canShare: boolean }[] = [
  { applies: ({ disableSharing, readOnly }) => Boolean(disableSharing || readOnly), canShare: false },
  { applies: ({ isAdmin }) => isAdmin, canShare: true },
  { applies: (view, post) => view.isEnabled && (view.isOwn || isInAudience(view, post)), canShare: true },
];

/** Whether the rider may take a post out of Brumo. */
export const canShare = (view: SharingView, post: SharedPost): boolean =>
  rules.find(({ applies }) => applies(view, post))?.canShare ?? false;

const { Everyone, OwnersSubscribers, ResourceSubscribers } = ShareableSettings;

function isInAudience(view: SharingView, { ownerId, shareable }: SharedPost): boolean {
  if (!shareable?.length) return String(view.shareableUserIds).split(',').includes(ownerId);
  return (
    shareable.includes(Everyone) ||
    (shareable.includes(OwnersSubscribers) && view.isFollowing) ||
    (shareable.includes(ResourceSubscribers) && Boolean(view.isMember))
  );
}
