import { configService } from '@/core/config/configService';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia, MediaGallery } from '@/model/records';
import { withoutNulls } from '@/store/replaceNulls';
import { formatDeviceUri } from './paths';

/** A record with pictures and videos. The server omits an empty list, or sends null. */
export interface WithGallery<Item extends GalleryItem = GalleryItem> {
  readonly mediaGallery?: (Omit<MediaGallery, 'media'> & { readonly media?: readonly Item[] | null }) | null;
  readonly localMedia?: readonly LocalMedia[] | null;
}

/** An item to show: an uploaded one, or a local file, which has a `path`. */
export type ShownItem<Item extends GalleryItem = GalleryItem> = Partial<Item> &
  Pick<GalleryItem, 'key' | 'type' | 'sort' | 'url' | 'path'>;

/**
 * The pictures and videos to show: those that are public, and the rider's local files until their uploaded copies are.
 * Featured ones come first.
 */
export function useMediaGallery<Item extends GalleryItem>({ mediaGallery, localMedia }: WithGallery<Item>) {
  return listShownMedia(mediaGallery?.media ?? [], localMedia ?? []);
}

function listShownMedia<Item extends GalleryItem>(
  remote: readonly Item[],
  local: readonly LocalMedia[],
): readonly ShownItem<Item>[] {
  const ready = remote.filter(filterSuccessfulRemote);
  return [...ready, ...filterRemoteFromLocal(local, ready)]
    .map((item) => {
      const url = getGalleryItemUrl(item as WithUrl) || formatDeviceUri(item.path);
      return { ...item, url } as ShownItem<Item>;
    })
    .sort((a, b) => Number(b.featured ?? false) - Number(a.featured ?? false) || a.sort - b.sort);
}

/** The file's name, which is the same before and after the upload: the server only adds a path to the key. */
export const fileNameOf = ({ key }: Pick<GalleryItem, 'key'>): string => key.split('/').at(-1) ?? '';

/** Whether an item is the server's copy of a local file. */
export const isCopyOf = (item: Pick<GalleryItem, 'key'>, file: Pick<LocalMedia, 'key'>): boolean =>
  item.key.endsWith(file.key);

/** Whether the upload is complete and the item is public. */
export const filterSuccessfulRemote = ({
  approvalStatus,
  uploadStatus,
}: Pick<GalleryItem, 'approvalStatus' | 'uploadStatus'>): boolean =>
  approvalStatus === MediaStatus.succeeded && uploadStatus === UploadStatus.succeeded;

/** The local files whose uploaded copies are not among the other items. */
export const filterRemoteFromLocal = <Local extends Pick<LocalMedia, 'key'>>(
  local: readonly Local[],
  remote: readonly Pick<GalleryItem, 'key'>[],
): readonly Local[] => local.filter((file) => !remote.some((item) => isCopyOf(item, file)));

type WithUrl = Partial<Pick<GalleryItem, 'type' | 'url' | 'signedUrl'>>;

/** The address of the item's picture; an empty string without one. */
export const getGalleryItemImage = (item: WithUrl | null | undefined): string =>
  item?.signedUrl || item?.url || '';
export const getGalleryItemVideo = getGalleryItemImage;
export const getGalleryItemUrl = (item: WithUrl | null | undefined): string =>
  item?.type === UploadTypes.image ? getGalleryItemImage(item) : getGalleryItemVideo(item);

/** The featured item, or else the first visible one. */
export function getFeaturedGalleryItem<Item extends Pick<GalleryItem, 'featured' | 'url'>>(
  items: readonly Item[] | null | undefined,
): Item | null | undefined {
  if (!items?.length) return null;
  return items.find(({ featured }) => featured) ?? items.find(({ url }) => url);
}

export const getFeaturedGalleryImage = (items: readonly GalleryItem[] | null | undefined): string =>
  getGalleryItemImage(getFeaturedGalleryItem(items));

/** For `map`, when the rider toggles an item: features this one alone, or none if it was featured. */
export const mapFeatured =
  (chosen: Pick<GalleryItem, 'key' | 'featured'>) =>
  <Item extends Pick<GalleryItem, 'key' | 'featured'>>(item: Item): Item => ({
    ...item,
    featured: item.key === chosen.key && !chosen.featured,
  });

/** A gallery with another cover: the item with this key, or none. */
export const withCover = (gallery: MediaGallery, key: string | undefined): MediaGallery => ({
  ...gallery,
  media: withoutNulls(gallery.media).map((item) => ({ ...item, featured: item.key === key })),
});

/** For an optimistic update of the cover: changes it in an older response. */
export const changeCover = (received: { mediaGallery?: MediaGallery | null }, key: string | undefined) =>
  received.mediaGallery ? { ...received, mediaGallery: withCover(received.mediaGallery, key) } : received;

/** Whether a picked video is too large for a preview. */
export const isVideoTooBigForPreview = (bytes: number): boolean =>
  bytes > (configService.unsafeConfig().VIDEO_MAX_PREVIEW_SIZE || 500_000_000);
