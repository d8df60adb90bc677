import { PublishingStatus, UploadTypes } from '@/model/entities';
import { GALLERY_VERSION } from '../postsSlice';
import type { PostSaveInput } from './postSaveInput';

/** The payload for a new post. The command's id becomes the post's id. */
export const newPostBody = (input: PostSaveInput) => ({
  ownerId: input.ownerId,
  authorName: input.authorName,
  authorIsAdmin: input.authorIsAdmin,
  accountTypes: input.accountTypes,
  profilePhotoUrl: input.profilePhotoUrl,
  customCreatedAt: null,
  createdAt: Date.now(),
  data: { ...input.data },
  locationId: input.locationId,
  media: input.media,
  location: input.location,
  shareable: input.shareable,
  ...(input.pinned && { pinned: input.pinned }),
  ...(input.attachments && { attachments: input.attachments }),
  ...(input.parent && { parent: input.parent }),
  ...(input.duplicate?.length && { duplicate: input.duplicate }),
  ...(needsGallery(input) && { mediaGallery: expectedGallery }),
});

/** The gallery of a post whose files are uploaded after the save. */
const expectedGallery = {
  media: [],
  publishingStatus: PublishingStatus.PROCESSING,
  version: GALLERY_VERSION,
};

/** The payload for an edited post. */
export const editedPostBody = (input: PostSaveInput) => ({
  _id: input.id,
  id: input.id,
  ownerId: input.ownerId,
  authorName: input.authorName,
  accountTypes: input.accountTypes,
  coverImageUrl: input.coverImageUrl ?? null,
  imageUrls: input.imageUrls ?? null,
  videos: input.videos ?? null,
  data: { ...input.data },
  locationId: input.locationId,
  location: input.location ?? null,
  media: input.media ?? null,
  shareable: input.shareable,
  ...(input.pinned && { pinned: input.pinned }),
  // While files are being uploaded, only the server knows them all. It would remove those that are missing here.
  ...(hasChangedMedia(input) && input.mediaGallery && { mediaGallery: input.mediaGallery }),
});

const hasChangedMedia = ({ localMedia = [], deletedMedia = [] }: PostSaveInput): boolean =>
  localMedia.length + deletedMedia.length > 0;

/**
 * The payload that corrects a post which the server may have saved in an earlier version. It contains every field that
 * may have changed.
 */
export const correctedPostBody = (input: PostSaveInput) => ({
  ...editedPostBody(input),
  mediaGallery: needsGallery(input) ? expectedGallery : null,
  duplicate: input.duplicate ?? [],
});

/** Whether the files go into a gallery. A single video doesn't. */
export const needsGallery = ({ localMedia = [] }: Pick<PostSaveInput, 'localMedia'>): boolean =>
  localMedia.length > 1 || (localMedia.length === 1 && localMedia[0]?.type !== UploadTypes.video);
