import { ActivityPrivacyMode, PostType, UploadStatus } from '@/model/entities';
import type { Post } from '@/model/records';
import type { StoredPost } from '@/store/domain/posts';

/** Whether a post is loaded and this rider may see it. */
export const isViewable = (myProfileId: string, post: StoredPost | null | undefined): post is Post =>
  isActivityViewable(myProfileId, post) &&
  !post.isDeleted &&
  !post.isHidden &&
  !post.inReview?.status &&
  (post.ownerId === myProfileId || !post.media || post.media.uploadStatus === UploadStatus.succeeded);

/** Only its owner may see a private ride. */
export function isActivityViewable(myProfileId: string, post: StoredPost | null | undefined): post is Post {
  if (!post?.data) return false;
  const { data, ownerId } = post;
  const isPrivate =
    data.type === PostType.Activity && data.userContent?.privacyMode === ActivityPrivacyMode.Private;
  return !isPrivate || ownerId === myProfileId;
}
