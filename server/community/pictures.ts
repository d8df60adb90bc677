import { MediaStatus, PublishingStatus, UploadStatus, UploadTypes } from '../../src/model/entities';
import type { MediaGallery } from '../../src/model/records';
import type { PictureKind } from '../pictures';

/** The address of a picture that the services draw when somebody looks at it. */
export const pictureUrl = (origin: string, kind: PictureKind, seed: string) =>
  `${origin}/api/v1/images/${pictureKey(kind, seed)}`;

const pictureKey = (kind: PictureKind, seed: string) => `drawn/${kind}/${seed}.svg`;

/** A gallery of drawn pictures; each of them has a seed of its own. */
export function drawnGallery(
  origin: string,
  kinds: readonly PictureKind[],
  seed: string,
  createdAt: number,
): MediaGallery {
  return {
    media: kinds.map((kind, sort) => ({
      key: pictureKey(kind, `${seed}-${sort}`),
      url: pictureUrl(origin, kind, `${seed}-${sort}`),
      type: UploadTypes.image,
      sort,
      featured: sort === 0,
      caption: '',
      createdAt,
      resolvedAt: createdAt,
      uploadStatus: UploadStatus.succeeded,
      approvalStatus: MediaStatus.succeeded,
      meta: { originalWidth: 1200, originalHeight: 900 },
    })),
    publishingStatus: PublishingStatus.PUBLISHED,
    version: 2,
  };
}
