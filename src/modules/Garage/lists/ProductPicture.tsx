/*
 * Draws a product's featured image in a square of fixed size, which stays in place without a
 * photo.
 */
import { StyleSheet, View } from 'react-native';
import type { GalleryItem } from '@/model/records';
import { CacheImage } from '@/shared/components/CacheImage';
import { getFeaturedGalleryImage } from '@/shared/media/galleryItems';
import { styled } from '@/shared/theme/styled';

/** A product's cover photo, or an empty box. */
export function ProductPicture({ photos }: { photos: readonly GalleryItem[] }) {
  const uri = getFeaturedGalleryImage(photos);
  return (
    <Frame>{uri ? <CacheImage isFading source={{ uri }} style={StyleSheet.absoluteFill} /> : null}</Frame>
  );
}

/**
 * The image fills this frame absolutely and adds no size of its own, so the 64 by 64 must be set
 * here.
 */
const Frame = styled(View)((theme) => ({ width: 64, height: 64, backgroundColor: theme.flatInput }));
