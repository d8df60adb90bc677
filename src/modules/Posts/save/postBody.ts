import { PublishingStatus, UploadTypes } from '@/model/entities';
import { GALLERY_VERSION } from '../postsSlice';
import type { PostSaveInput } from './postSaveInput';

/** What the server learns of a new post. Its id is that of the command. */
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

/** Of the files that are sent once the post is there. */
const expectedGallery = {
  media: [],
  publishingStatus: PublishingStatus.PROCESSING,
  version: GALLERY_VERSION,
};

/** What the server learns of an edited post. */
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
  ...(input.mediaGallery && { mediaGallery: input.mediaGallery }),
});

/** What the server learns of a post that it may have taken as it was written before: all that can have changed since. */
export const correctedPostBody = (input: PostSaveInput) => ({
  ...editedPostBody(input),
  mediaGallery: needsGallery(input) ? expectedGallery : null,
  duplicate: input.duplicate ?? [],
});

/** A single video goes without a gallery. */
export const needsGallery = ({ localMedia = [] }: Pick<PostSaveInput, 'localMedia'>): boolean =>
  localMedia.length > 1 || (localMedia.length === 1 && localMedia[0]?.type !== UploadTypes.video);
