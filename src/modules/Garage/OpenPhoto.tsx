import type { GalleryItem } from '@/model/records';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { Lightbox } from '@/shared/media/Lightbox';
import { useWindowBreadth } from '@/shared/utilities/window';

interface OpenPhotoProps {
  photo: GalleryItem;
  /** The product's photos, which the rider can browse. Those that the server has not processed yet are skipped. */
  photos: readonly GalleryItem[];
  /** Describes photos without a caption. */
  label?: string;
  /** Called with the next photo, or with `undefined` when the photo is closed. */
  onPhotoChange: (photo: GalleryItem | undefined) => void;
}

/** A photo in full size. */
export function OpenPhoto({ photo, photos, label, onPhotoChange }: OpenPhotoProps) {
  const breadth = useWindowBreadth();
  const processed = photos.filter(({ resolvedAt }) => resolvedAt);
  return (
    <Lightbox
      visible
      url={getGalleryItemImage(photo)}
      label={photo.caption || label}
      caption={photo.caption}
      imageWidth={breadth}
      imageHeight={breadth / 1.5}
      arrows={{
        index: processed.findIndex(({ key }) => key === photo.key),
        last: processed.length - 1,
        onIndexChange: (index) => onPhotoChange(processed[index]),
      }}
      toggleLightbox={() => onPhotoChange(undefined)}
    />
  );
}
