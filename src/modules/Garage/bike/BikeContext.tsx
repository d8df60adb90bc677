/*
 * Shows a "more" button whose action sheet depends on whose bike it is: the owner can edit or
 * delete, and other riders can report. Edit and report only navigate, with the ids as route
 * parameters. Delete goes through `remove`, which waits for the rider's confirmation, starts the
 * deletion and leaves the bike's page.
 */
import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { SignedInRoutes } from '@/model/routes';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { MoreButton } from '@/shared/components/MoreButton';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { confirm } from '@/shared/modals/confirm';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { useProfile } from '@/shared/profile/useProfile';
import { useDeleteProduct } from '../data/useDeleteProduct';

interface BikeContextProps {
  profileId: string;
  productId: string;
}

/** Opens the menu of actions for the bike. */
export function BikeContext({ profileId, productId }: BikeContextProps) {
  const navigation = useNavigation();
  const isMine = useIsMyProfile(profileId);
  // Needed only for the report screen, which gets the name along with the ids.
  const { username } = useProfile(profileId).profile;
  const deleteProduct = useDeleteProduct();

  async function remove(): Promise<void> {
    // This key names a group of texts, so the result is an object and not a string.
    const texts = I18n.t('client.profileV2.actions.deletePrompt');
    const isConfirmed = await confirm({
      title: texts.title,
      message: texts.subTitle,
      cancel: texts.cancel,
      confirm: texts.delete,
      isDestructive: true,
    });
    // Nothing has changed at this point, so a cancelled prompt leaves the bike and the page as
    // they were.
    if (!isConfirmed) return;
    blockDoubleTap();
    // The result is not awaited: the page closes at once, without waiting for the deletion to
    // finish.
    deleteProduct({ profileId, productType: DomainObjects.Bike }, productId);
    navigation.goBack();
  }

  const title = I18n.t('client.profileV2.actions.bikeOptions');
  const [open] = useDynamicActionSheet({
    title,
    options: [
      {
        display: I18n.t('client.profileV2.actions.edit'),
        condition: isMine,
        handler: () =>
          navigation.navigate(SignedInRoutes.AddEditBike, { profileId, productId, isAdd: false }),
      },
      {
        display: I18n.t('client.profileV2.actions.delete'),
        condition: isMine,
        isDestructive: true,
        handler: remove,
      },
      {
        display: I18n.t('client.profileV2.actions.report'),
        condition: !isMine,
        handler: () =>
          navigation.navigate(SignedInRoutes.Report, {
            entityType: DomainObjects.Bike,
            reportedId: productId,
            profileId,
            username,
          }),
      },
    ],
  });
  return <MoreButton accessibilityLabel={title} onPress={open} />;
}
