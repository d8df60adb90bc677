import { StyleSheet, View } from 'react-native';
import type { GalleryItem } from '@/model/records';
import { CacheImage } from '@/shared/components/CacheImage';
import { getFeaturedGalleryItem, getGalleryItemImage } from '@/shared/media/galleryItems';
import { styled } from '@/shared/theme/styled';
import { isProcessing } from '../photos';
import { SpinnerOverlay } from '../SpinnerOverlay';

/** A product's cover photo, or an empty box. */
export function ProductPicture({ photos }: { photos: readonly GalleryItem[] }) {
  const photo = getFeaturedGalleryItem(photos);
  return (
    <Frame>
      {photo && (
        <CacheImage isFading source={{ uri: getGalleryItemImage(photo) }} style={StyleSheet.absoluteFill} />
      )}
      {photo && isProcessing(photo) && <SpinnerOverlay />}
    </Frame>
  );
}

const Frame = styled(View)((theme) => ({ width: 64, height: 64, backgroundColor: theme.flatInput }));
