import type { GalleryItem } from '@/model/records';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { Lightbox } from '@/shared/media/Lightbox';
import { useWindowBreadth } from '@/shared/utilities/window';

interface OpenPhotoProps {
  photo: GalleryItem;
  /** The product's photos, between which the rider can turn. Photos that are still processed are skipped. */
  photos: readonly GalleryItem[];
  /** Describes photos without a caption. */
  label?: string;
  /** Called with the next photo, or with `undefined` when the photo is closed. */
  onTurn: (photo: GalleryItem | undefined) => void;
}

/** A photo in full size. */
export function OpenPhoto({ photo, photos, label, onTurn }: OpenPhotoProps) {
  const breadth = useWindowBreadth();
  const ready = photos.filter(({ resolvedAt }) => resolvedAt);
  return (
    <Lightbox
      visible
      url={getGalleryItemImage(photo)}
      label={photo.caption || label}
      caption={photo.caption}
      imageWidth={breadth}
      imageHeight={breadth / 1.5}
      arrows={{
        index: ready.findIndex(({ key }) => key === photo.key),
        last: ready.length - 1,
        onIndexChange: (index) => onTurn(ready[index]),
      }}
      toggleLightbox={() => onTurn(undefined)}
    />
  );
}
