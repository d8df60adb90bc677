import { MediaStatus, PublishingStatus, UploadStatus, UploadTypes } from '../../src/model/entities';
import type { MediaGallery } from '../../src/model/records';
import { type PictureKind, sizeOf } from '../pictures';
import { seedOf } from './scenery';

/** The address of a picture that the services draw when somebody looks at it. */
export const pictureUrl = (origin: string, kind: PictureKind, seed: string) =>
  `${origin}/api/v1/images/${pictureKey(kind, seed)}`;

const pictureKey = (kind: PictureKind, seed: string) => `drawn/${kind}/${seed}.svg`;

interface Shots {
  readonly kinds: readonly PictureKind[];
  readonly name: string;
  /** The name of a place or a town. */
  readonly place: string;
  readonly createdAt: number;
}

/** A gallery of drawn pictures from around a place. */
export function drawnGallery(origin: string, { kinds, name, place, createdAt }: Shots): MediaGallery {
  return {
    media: kinds.map((kind, sort) => {
      const seed = seedOf(kind, `${name}-${sort}`, place, createdAt);
      const { width, height } = sizeOf(kind);
      return {
        key: pictureKey(kind, seed),
        url: pictureUrl(origin, kind, seed),
        type: UploadTypes.image,
        sort,
        featured: sort === 0,
        caption: '',
        createdAt,
        resolvedAt: createdAt,
        uploadStatus: UploadStatus.succeeded,
        approvalStatus: MediaStatus.succeeded,
        meta: { originalWidth: width, originalHeight: height },
      };
    }),
    publishingStatus: PublishingStatus.PUBLISHED,
    version: 2,
  };
}
