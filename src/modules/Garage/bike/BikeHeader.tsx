/*
 * Stacks the featured photo, a spinner while that photo is processed, and the bike's names. The
 * photo's height follows the window, so a breadth of 420 gives 420 / 1.4 = 300. Without a photo
 * the spinner is left out, but the picture keeps its space.
 */
import { View } from 'react-native';
import type { Bike, GalleryItem } from '@/model/records';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { Subtitle } from '@/shared/profile/profileParts';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title2 } from '@/shared/typography';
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

/** The bike's photo, with its names below. */
export function BikeHeader({ bike, photo }: BikeHeaderProps) {
  // Decides which line is the heading for screen readers. With a nickname it is the nickname, and
  // otherwise the bike's name takes the role, so there is exactly one. An empty nickname counts as
  // none.
  const { nickname } = bike;
  return (
    <Header>
      <View>
        <BikePicture uri={getGalleryItemImage(photo)} style={{ height: useWindowBreadth() / 1.4 }} />
        {photo && isProcessing(photo) && <SpinnerOverlay />}
      </View>
      <Names>
        {nickname ? (
          <Title2 role="heading" align="center">
            {nickname}
          </Title2>
        ) : null}
        <Subtitle role={nickname ? undefined : 'heading'} align="center" mb={0}>
          {bikeName(bike)}
        </Subtitle>
      </Names>
    </Header>
  );
}

const Header = styled(View)((theme) => ({ backgroundColor: theme.deepBackground }));
const Names = styled(View)({ padding: spacing(2) });
