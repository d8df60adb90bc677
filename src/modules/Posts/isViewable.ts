import { ActivityPrivacyMode, PostType, UploadStatus } from '@/model/entities';
import type { Post } from '@/model/records';
import { isClubPost } from '@/shared/utilities/content';
import type { StoredPost } from '@/store/domain/posts';

/** Whether a post is loaded and this rider may see it. */
export const isViewable = (myProfileId: string, post: StoredPost | null | undefined): post is Post =>
  isActivityViewable(myProfileId, post) &&
  !post.isDeleted &&
  !post.isHidden &&
  !post.inReview?.status &&
  !isWithheld(post) &&
  (post.ownerId === myProfileId || !post.media || post.media.uploadStatus === UploadStatus.succeeded);

/** The server sends the posts of a closed club without their texts to riders who are not in it any more. */
const isWithheld = ({ data }: Post): boolean =>
  data.type !== PostType.Activity && isClubPost(data.type) && data.text === undefined;

/** Only its owner may see a private ride. */
export function isActivityViewable(myProfileId: string, post: StoredPost | null | undefined): post is Post {
  if (!post?.data) return false;
  const { data, ownerId } = post;
  const isPrivate =
    data.type === PostType.Activity && data.userContent?.privacyMode === ActivityPrivacyMode.Private;
  return !isPrivate || ownerId === myProfileId;
}
