import { MediaStatus, UploadStatus, UploadTypes } from '../../src/model/entities';
import type { GalleryItem, MediaGallery } from '../../src/model/records';
import { galleryOf } from '../features/storedGalleries';
import { type PictureKind, shapes, sizeOf } from '../pictures';
import { Random } from '../pictures/random';
import { seedOf } from './scenery';

/** The URL of a picture. The services draw it when it is requested. */
export const pictureUrl = (origin: string, kind: PictureKind, seed: string, shape?: Shape) =>
  `${origin}/api/v1/images/${pictureKey(kind, seed, shape)}`;

type Shape = keyof typeof shapes;

const pictureKey = (kind: PictureKind, seed: string, shape?: Shape) =>
  `drawn/${kind}/${seed}${shape ? `.${shape}` : ''}.svg`;

interface GalleryDraft {
  readonly kinds: readonly PictureKind[];
  readonly name: string;
  /** The name of a place or a town. */
  readonly place: string;
  readonly createdAt: number;
  readonly captions?: readonly string[];
  /** What the pictures show, if it is something particular: a motorcycle, a piece of gear. */
  readonly subject?: string;
  /** Whether portrait and landscape formats are mixed. */
  readonly isMixed?: boolean;
}

/** A gallery of drawn pictures from around a place. */
export function drawnGallery(
  origin: string,
  { kinds, name, place, createdAt, subject, captions, isMixed }: GalleryDraft,
): MediaGallery {
  const items = kinds.map((kind, sort) => {
    const chance = seedOf(kind, `${name}-${sort}`, place, createdAt);
    const seed = subject ? `${chance}@${subject}` : chance;
    const shape = isMixed ? shapeOf(kind, seed) : undefined;
    return drawnItem(origin, { kind, seed, shape, sort, caption: captions?.[sort], createdAt });
  });
  return galleryOf(items);
}

interface Drawing {
  readonly kind: PictureKind;
  readonly seed: string;
  readonly shape?: Shape;
  readonly sort: number;
  readonly caption?: string;
  readonly createdAt: number;
}

export function drawnItem(
  origin: string,
  { kind, seed, shape, sort, caption = '', createdAt }: Drawing,
): GalleryItem {
  const { width, height } = shape ? shapes[shape] : sizeOf(kind);
  return {
    key: pictureKey(kind, seed, shape),
    url: pictureUrl(origin, kind, seed, shape),
    type: UploadTypes.image,
    sort,
    featured: sort === 0,
    caption,
    createdAt,
    resolvedAt: createdAt,
    uploadStatus: UploadStatus.succeeded,
    approvalStatus: MediaStatus.succeeded,
    meta: { originalWidth: width, originalHeight: height },
  };
}

const views: ReadonlySet<PictureKind> = new Set(['landscape', 'road', 'bike', 'campsite', 'coffee']);

function shapeOf(kind: PictureKind, seed: string): Shape | undefined {
  if (!views.has(kind)) return;
  const chance = new Random(`shape/${seed}`).next();
  if (chance < 0.25) return 'tall';
  return chance < 0.45 && kind !== 'coffee' ? 'wide' : undefined;
}
