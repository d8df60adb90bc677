import { memo } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import type { Bike, GalleryItem } from '@/model/records';
import { SwipeRow } from '@/shared/components/SwipeRow';
import { Option, UnderRow } from '@/shared/components/swipeRowParts';
import { PencilIcon } from '@/shared/icons/fixedIcons';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { IconBarOverlay } from '@/shared/media/mediaParts';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { withName } from '@/shared/utilities/names';
import { useWindowBreadth } from '@/shared/utilities/window';
import { isProcessing } from '../photos';
import { SpinnerOverlay } from '../SpinnerOverlay';
import { BikePicture } from './BikePicture';
import { PhotoMenuButton } from './PhotoMenuButton';
import { useEditPhoto } from './useEditPhoto';

interface SwipeBikeRowProps {
  photo: GalleryItem;
  bike: Bike;
  profileId: string;
  isMine: boolean;
}

const OPTION_WIDTH = 88;

/** A photo with its caption. Its owner has a menu on it, and swipes it to edit it. */
export const SwipeBikeRow = memo(({ photo, bike, profileId, isMine }: SwipeBikeRowProps) => {
  const { caption } = photo;
  const edit = useEditPhoto(profileId, bike);
  const height = useWindowBreadth() / 1.6;
  const content = (
    <>
      <BikePicture
        uri={getGalleryItemImage(photo)}
        contentFit={isWide(photo) ? 'cover' : 'contain'}
        label={I18n.t('client.components.media.picture')}
        style={{ height }}
      >
        {isMine && (
          <IconBarOverlay>
            <PhotoMenuButton photo={photo} bike={bike} profileId={profileId} />
          </IconBarOverlay>
        )}
        {isProcessing(photo) && <SpinnerOverlay />}
      </BikePicture>
      {caption ? (
        <Caption>
          <Body mb={0}>{caption}</Body>
        </Caption>
      ) : null}
    </>
  );
  if (!isMine) return <View style={row}>{content}</View>;
  return (
    <SwipeRow
      style={row}
      width={OPTION_WIDTH}
      actions={
        // Beside the photo only, not its caption. The actions of a row begin and end a point inside of it.
        <UnderRow style={{ maxHeight: height - 2 }}>
          <Option
            label={withName(I18n.t('client.profileV2.actions.edit'), caption)}
            background={colors.blue2}
            width={OPTION_WIDTH}
            onPress={() => edit(photo)}
          >
            <PencilIcon />
          </Option>
        </UnderRow>
      }
    >
      {content}
    </SwipeRow>
  );
});

/** Wide photos lose only a little of their edges when they fill the row. Tall ones would lose the bike. */
const isWide = ({ meta: { originalWidth = 0, originalHeight = 0 } = {} }: GalleryItem) =>
  originalWidth > originalHeight;

const row = { marginBottom: spacing(1) };
const Caption = styled(View)({ paddingVertical: spacing(1), paddingHorizontal: spacing(2) });
