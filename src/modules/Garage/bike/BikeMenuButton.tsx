/*
 * Offers the bike's actions in a sheet behind a "more" button. The `condition` of each option
 * splits them by ownership: edit and delete for the rider's own bike, report for anyone else's.
 * Choosing delete does not delete yet: `confirm` shows an alert, and only its destructive button
 * calls `remove`, which starts the deletion and returns to the previous screen.
 */
import { useNavigation } from '@react-navigation/native';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { showAlert } from '@/platform/alerts';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { MoreButton } from '@/shared/components/MoreButton';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { useProfile } from '@/shared/profile/useProfile';
import { useDeleteProduct } from '../data/useDeleteProduct';

interface BikeMenuButtonProps {
  profileId: string;
  productId: string;
}

/** Opens the menu of actions for the bike. */
export function BikeMenuButton({ profileId, productId }: BikeMenuButtonProps) {
  const navigation = useNavigation();
  const isMine = useIsMyProfile(profileId);
  const { username } = useProfile(profileId).profile;
  const deleteProduct = useDeleteProduct();

  // Runs after the alert has been answered, so it asks nothing itself. The double tap guard is set
  // before the screen changes, and `goBack` does not wait for the deletion.
  function remove() {
    blockDoubleTap();
    deleteProduct({ profileId, productType: DomainObjects.Bike }, productId);
    navigation.goBack();
  }
  // The cancel button has no `onPress`, so it just closes the alert and the bike stays.
  const confirm = () =>
    showAlert({
      title: I18n.t('client.profileV2.actions.deletePrompt.title'),
      message: I18n.t('client.profileV2.actions.deletePrompt.subTitle'),
      buttons: [
        { text: I18n.t('client.profileV2.actions.deletePrompt.cancel'), style: 'cancel' },
        {
          text: I18n.t('client.profileV2.actions.deletePrompt.delete'),
          style: 'destructive',
          onPress: remove,
        },
      ],
    });

  const title = I18n.t('client.profileV2.actions.bikeOptions');
  // Ownership is looked up on each render, so the options follow `isMine` when it changes.
  const [open] = useDynamicActionSheet({
    title,
    options: [
      {
        display: I18n.t('client.profileV2.actions.edit'),
        condition: isMine,
        handler: () => navigation.navigate('AddEditBike', { profileId, productId, isAdd: false }),
      },
      {
        display: I18n.t('client.profileV2.actions.delete'),
        condition: isMine,
        isDestructive: true,
        handler: confirm,
      },
      {
        display: I18n.t('client.profileV2.actions.report'),
        condition: !isMine,
        // The report names the bike as its subject through `entityType` and `reportedId`, while
        // `profileId` and `username` tell whose bike it is.
        handler: () =>
          navigation.navigate('Report', {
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
