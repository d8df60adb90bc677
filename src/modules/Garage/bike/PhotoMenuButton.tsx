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
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { useToast } from '@/shared/toasts/useToast';
import { withName } from '@/shared/utilities/names';
import { useAppSelector } from '@/store/hooks';
import { profileUpdate } from '@/store/myProfile/profileUpdate';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import { useFeatureGarageImage } from '../data/useFeatureGarageImage';
import { useEditBike } from './useEditBike';

interface PhotoMenuButtonProps {
  photo: GalleryItem;
  bike: Bike;
  profileId: string;
}

/** The owner's menu for a photo. A flag marks the profile's cover, and a star the bike's. */
export function PhotoMenuButton({ photo, bike, profileId }: PhotoMenuButtonProps) {
  const { key, featured = false, resolvedAt } = photo;
  const productId = bike.clientId;
  const url = getGalleryItemImage(photo);
  const edit = useEditBike(profileId, bike);
  const toast = useToast();
  const update = useOptimisticUpdate(tags.garage);
  const feature = useFeatureGarageImage({ profileId, productType: DomainObjects.Bike }, productId);
  const isBanner = useAppSelector(({ myProfile }) => url !== '' && myProfile.bannerImage === url);

  const showSuccess = () => toast.showSuccess('Success');
  async function makeFeatured() {
    // The change shows at once, and is sent when there is a connection.
    const toastId = showSuccess();
    if ((await feature(key)) === false) toast.hide(toastId);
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
        {
          display: I18n.t('client.profileV2.actions.makeFeatured'),
          condition: !featured,
          handler: makeFeatured,
        },
        {
          display: I18n.t('client.profileV2.actions.makeProfileBanner'),
          condition: !isBanner,
          handler: makeBanner,
        },
        { display: I18n.t('client.profileV2.actions.edit'), handler: () => edit(photo) },
      ],
    });
  return (
    <CornerButton
      accessibilityRole="button"
      accessibilityLabel={withName(title, photo.caption)}
      disabled={!resolvedAt}
      onPress={open}
    >
      {isBanner ? <FlagIcon /> : <StarIcon featured={featured} />}
    </CornerButton>
  );
}

const FlagIcon = () => (
  <PathIcon path="M14.4,6L14,4H5V21H7V14H12.6L13,16H20V6H14.4Z" size={40} margin={4} color={colors.white} />
);

const CornerButton = styled(IconTouchArea)({
  position: 'absolute',
  top: spacing(0.5),
  right: spacing(0.5),
  borderRadius: 22,
  backgroundColor: withAlpha(colors.black, 40),
});
