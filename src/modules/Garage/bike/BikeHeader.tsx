import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import type { Bike, GalleryItem } from '@/model/records';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { BodyLarge, Title2 } from '@/shared/typography';
import { useWindowBreadth } from '@/shared/utilities/window';
import { bikeName } from '../bikeName';
import { isProcessing } from '../photos';
import { SpinnerOverlay } from '../SpinnerOverlay';
import { BikePicture } from './BikePicture';

interface BikeHeaderProps {
  bike: Bike;
  /** The bike's featured photo. */
  photo: GalleryItem | null | undefined;
}

export function BikeHeader({ bike, photo }: BikeHeaderProps) {
  const { nickname } = bike;
  const name = bikeName(bike);
  return (
    <View>
      <BikePicture uri={getGalleryItemImage(photo)} style={{ height: useWindowBreadth() / 1.25 }} />
      {photo && isProcessing(photo) && <SpinnerOverlay />}
      <Gradient colors={[withAlpha(colors.black, 0), withAlpha(colors.black, 75)]}>
        <Name role="heading" numberOfLines={2}>
          {nickname || name}
        </Name>
        {nickname ? (
          <Details numberOfLines={2} mb={0}>
            {name}
          </Details>
        ) : null}
      </Gradient>
    </View>
  );
}

const Gradient = styled(LinearGradient)({
  position: 'absolute',
  left: 0,
  right: 0,
  bottom: 0,
  paddingTop: spacing(6),
  paddingBottom: spacing(2),
  paddingHorizontal: spacing(2),
});
const Name = styled(Title2)({ color: colors.white });
const Details = styled(BodyLarge)({ color: colors.nearWhite, marginTop: spacing(0.5) });
