import type { Liker } from '@/model/records';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import type { RiderSummary } from '@/shared/profile/RiderSummary';

/** Converts a like to the record that rider rows show. */
export const likeToRider = (like: Liker): RiderSummary => ({
  _id: like.userId || like._id,
  username: like.authorName || like.username || '',
  ridingStyles: [],
  profilePhotoUrl: getUserAvatarUrl(like),
});
