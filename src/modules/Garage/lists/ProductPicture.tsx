import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconNames } from '@/model/drawings';
import type { GalleryItem } from '@/model/records';
import { CacheImage } from '@/shared/components/CacheImage';
import { Touchable } from '@/shared/components/Touchable';
import { Icon } from '@/shared/icons/Icon';
import { getFeaturedGalleryItem, getGalleryItemImage } from '@/shared/media/galleryItems';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { OpenPhoto } from '../OpenPhoto';
import { isProcessing } from '../photos';
import { SpinnerOverlay } from '../SpinnerOverlay';

const SIZE = 72;

interface ProductPictureProps {
  photos: readonly GalleryItem[];
  /** Describes the picture for screen readers. */
  label: string;
}

/** A product's cover photo. A press opens it in full size. */
export function ProductPicture({ photos, label }: ProductPictureProps) {
  const { textFaint } = useTheme();
  const [openPhoto, setOpenPhoto] = useState<GalleryItem>();
  const photo = getFeaturedGalleryItem(photos);
  const url = getGalleryItemImage(photo);
  if (!photo)
    return (
      <Frame>
        <Icon name={IconNames.Image} size={40} color={textFaint} />
      </Frame>
    );
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={!photo.resolvedAt}
      onPress={() => setOpenPhoto(photo)}
    >
      <Frame>
        <CacheImage isFading source={{ uri: url }} style={StyleSheet.absoluteFill} />
        {isProcessing(photo) && <SpinnerOverlay />}
      </Frame>
      {openPhoto && (
        <OpenPhoto photo={openPhoto} photos={photos} label={label} onPhotoChange={setOpenPhoto} />
      )}
    </Touchable>
  );
}

const Frame = styled(View)((theme) => ({
  width: SIZE,
  height: SIZE,
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  borderRadius: spacing(1),
  backgroundColor: theme.flatInput,
}));
