import type { LocalMedia, Post, Profile } from '@/model/records';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';

/** A post as the composer saves it. Without an id it is a new post. */
export interface PostSaveInput
  extends Omit<Post, 'id' | 'locationId' | 'parent' | 'location' | 'media' | 'imageUrls' | 'coverImageUrl'> {
  readonly id?: string;
  /** Identifies a new post from its first draft on and becomes its id, so that a retry doesn't create a second post. */
  readonly compositionId?: string;
  /** Whether the server may have saved the new post at an earlier attempt. */
  readonly wasTried?: boolean;
  readonly locationId?: string | null;
  readonly parent?: Post['parent'] | null;
  readonly location?: Post['location'] | null;
  readonly media?: Post['media'] | null;
  readonly imageUrls?: Post['imageUrls'] | null;
  readonly coverImageUrl?: string | null;
  readonly localMedia?: readonly LocalMedia[];
  /** The keys of uploaded items that the rider removed. */
  readonly deletedMedia?: readonly string[];
  /** Whether the server has to remove the post's media. */
  readonly clearedMedia?: boolean;
}

/** What a post says about its author. */
export const authorFields = (rider: Profile) => ({
  ownerId: rider._id,
  authorName: rider.username,
  profilePhotoUrl: getUserAvatarUrl(rider),
  authorIsAdmin: rider.isAdmin,
  accountTypes: rider.accountTypes,
});
