import type { GalleryItem, LocalMedia } from '@/model/records';
import { MediaPreviewDefaults } from '@/shared/media/editor/MediaPreviewDefaults';
import { mapFeatured } from '@/shared/media/galleryItems';

interface Props {
  /** What the product has. */
  mediaGallery: readonly GalleryItem[];
  /** What was picked and is not uploaded yet. */
  localMedia: readonly LocalMedia[];
  onChange: (mediaGallery: readonly GalleryItem[], localMedia: readonly LocalMedia[]) => void;
  onLoading: (isLoading: boolean) => void;
  enableCaptions?: boolean;
  /** As many as the configuration allows without it. */
  maxImages?: number;
  initialIndex?: number;
}

/** The photos of a garage product. One of them can be made its cover. */
export function AddEditMedia({
  mediaGallery,
  localMedia,
  onChange,
  onLoading,
  enableCaptions,
  maxImages,
  initialIndex,
}: Props) {
  return (
    <MediaPreviewDefaults
      mediaGallery={mediaGallery}
      localMedia={localMedia}
      onMediaChange={(media) => onChange(media, localMedia)}
      onLocalMediaChange={(files) => {
        // One that is taken out may be on its way, and in the gallery already.
        const removed = localMedia.filter((file) => !files.includes(file));
        const isLeft = ({ key }: GalleryItem) => !removed.some((file) => key.endsWith(file.key));
        onChange(mediaGallery.filter(isLeft), files);
      }}
      onMediaLoading={onLoading}
      setFeatured={
        // The only one stands for the product anyway.
        maxImages === 1
          ? undefined
          : (item) => onChange(mediaGallery.map(mapFeatured(item)), localMedia.map(mapFeatured(item)))
      }
      setCaption={
        enableCaptions
          ? (key, _isLocal, caption) => {
              // A picked one may be in the gallery as well by then.
              const describe = <Item extends { readonly key: string }>(item: Item) =>
                item.key.endsWith(key) ? { ...item, caption } : item;
              onChange(mediaGallery.map(describe), localMedia.map(describe));
            }
          : undefined
      }
      maxItems={maxImages}
      initialIndex={initialIndex}
    />
  );
}
