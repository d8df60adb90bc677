/*
 * Puts an icon button on a photo that opens an action sheet with two choices: make the photo the
 * bike's cover, or the profile's banner. Each handler waits for its update and shows a toast only
 * if the result is truthy. The handlers don't touch the icon: it follows `featured` of the photo
 * and the banner image in the store, and changes when those do.
 */
import { View } from 'react-native';
import { tags } from '@/core/logger';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import type { Bike, GalleryItem } from '@/model/records';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { PathIcon } from '@/shared/icons/PathIcon';
import { StarIcon } from '@/shared/media/Feature';
import { getGalleryItemImage } from '@/shared/media/galleryItems';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { useToast } from '@/shared/toasts/useToast';
import { withName } from '@/shared/utilities/names';
import { useAppSelector } from '@/store/hooks';
import { profileUpdate } from '@/store/myProfile/profileUpdate';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import { useFeatureGarageImage } from '../data/useFeatureGarageImage';

interface PhotoMenuButtonProps {
  photo: GalleryItem;
  bike: Bike;
  profileId: string;
}

/** The owner's menu for a photo. A flag marks the profile's cover, and a star the bike's. */
export function PhotoMenuButton({ photo, bike, profileId }: PhotoMenuButtonProps) {
  // A photo without the `featured` field counts as not featured.
  const { key, featured = false, resolvedAt } = photo;
  const productId = bike.clientId;
  const url = getGalleryItemImage(photo);
  const toast = useToast();
  const update = useOptimisticUpdate(tags.garage);
  const feature = useFeatureGarageImage({ profileId, productType: DomainObjects.Bike }, productId);
  // The banner is recognised by its address, not by the photo's key. An empty address is ruled out
  // first, or a photo without an image would match a profile whose banner is empty too.
  const isBanner = useAppSelector(({ myProfile }) => url !== '' && myProfile.bannerImage === url);

  const showSuccess = () => toast.showSuccess('Success');
  async function makeFeatured() {
    // The bike's cover is chosen by the photo's key, while the banner below is stored as an
    // address.
    if (await feature(key)) showSuccess();
  }
  async function makeBanner() {
    if (await update(profileUpdate('bannerImage'), { bannerImage: url })) showSuccess();
  }

  const title = I18n.t('client.profileV2.headings.imageOpts');
  const open = () =>
    openDynamicActionSheet({
      title,
      cancelText: I18n.t('client.profileV2.actions.makeFeaturedCancel'),
      options: [
        { display: I18n.t('client.profileV2.actions.makeFeatured'), handler: makeFeatured },
        { display: I18n.t('client.profileV2.actions.makeProfileBanner'), handler: makeBanner },
      ],
    });
  // The button stays disabled until the photo has `resolvedAt`. A photo that is both banner and
  // cover shows the flag, because that is tested first.
  return (
    <IconTouchArea
      accessibilityRole="button"
      accessibilityLabel={withName(title, photo.caption)}
      disabled={!resolvedAt}
      onPress={open}
    >
      {isBanner ? <FlagIcon /> : <StarIcon featured={featured} />}
    </IconTouchArea>
  );
}

const FlagIcon = () => (
  <Shadow>
    <PathIcon path="M14.4,6L14,4H5V21H7V14H12.6L13,16H20V6H14.4Z" size={50} margin={4} color={colors.white} />
  </Shadow>
);
const Shadow = styled(View)({ filter: `drop-shadow(0px 1px 3px ${withAlpha(colors.black, 50)})` });
