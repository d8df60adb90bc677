import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { GalleryItem } from '@/model/records';
import { Touchable } from '@/shared/components/Touchable';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { BodySmall } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';
import { isProcessing } from '../photos';
import { SpinnerOverlay } from '../SpinnerOverlay';
import { BikePicture } from './BikePicture';

interface BikePhotoProps {
  photo: GalleryItem;
  /** Whether the photo fills the whole row. */
  isLarge: boolean;
  onOpen: (photo: GalleryItem) => void;
  /** Drawn over the photo. */
  children: ReactNode;
}

/** A photo with its caption. A tap opens it. */
export function BikePhoto({ photo, isLarge, onOpen, children }: BikePhotoProps) {
  const { caption, resolvedAt } = photo;
  const url = getGalleryItemImage(photo);
  const height = useWindowBreadth() / (isLarge ? 1.6 : 2.4);
  return (
    <View style={{ flex: 1 }}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={caption || I18n.t('client.components.media.picture')}
        disabled={!resolvedAt}
        onPress={() => onOpen(photo)}
      >
        <BikePicture uri={url} style={{ height }}>
          {isProcessing(photo) && <SpinnerOverlay />}
          {caption ? (
            <CaptionBackground>
              <BodySmall color="white" numberOfLines={2} mb={0}>
                {caption}
              </BodySmall>
            </CaptionBackground>
          ) : null}
        </BikePicture>
      </Touchable>
      {children}
    </View>
  );
}

// The padding is here and not on the text: a truncated text would show the top of its next line in its own padding.
const CaptionBackground = styled(View)({
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: 0,
  paddingVertical: spacing(1),
  paddingHorizontal: spacing(1.5),
  backgroundColor: withAlpha(colors.black, 55),
});
