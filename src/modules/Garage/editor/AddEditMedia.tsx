import type { GalleryItem, LocalMedia } from '@/model/records';
import { MediaPreviewDefaults } from '@/shared/media/editor/MediaPreviewDefaults';
import { isCopyOf, mapFeatured } from '@/shared/media/galleryItems';

interface Props {
  /** The product's gallery. */
  mediaGallery: readonly GalleryItem[];
  /** Picked photos that are not uploaded yet. */
  localMedia: readonly LocalMedia[];
  onChange: (mediaGallery: readonly GalleryItem[], localMedia: readonly LocalMedia[]) => void;
  onLoading: (isLoading: boolean) => void;
  enableCaptions?: boolean;
  /** Defaults to the configuration's limit. */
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
      onRemoveMedia={({ key }) =>
        onChange(
          mediaGallery.filter((item) => item.key !== key),
          // A draft may still have the photo's file, which would be shown in its place.
          localMedia.filter((file) => !isCopyOf({ key }, file)),
        )
      }
      onLocalMediaChange={(files) => {
        // A removed file may be uploading, and then the gallery contains it too.
        const removed = localMedia.filter((file) => !files.includes(file));
        const isKept = (item: GalleryItem) => !removed.some((file) => isCopyOf(item, file));
        onChange(mediaGallery.filter(isKept), files);
      }}
      onMediaLoading={onLoading}
      setFeatured={(item) => onChange(mediaGallery.map(mapFeatured(item)), localMedia.map(mapFeatured(item)))}
      setCaption={
        enableCaptions
          ? (key, _isLocal, caption) => {
              // The gallery may contain the picked file by now.
              const withCaption = <Item extends { readonly key: string }>(item: Item) =>
                isCopyOf(item, { key }) ? { ...item, caption } : item;
              onChange(mediaGallery.map(withCaption), localMedia.map(withCaption));
            }
          : undefined
      }
      maxItems={maxImages}
      initialIndex={initialIndex}
    />
  );
}
