/*
 * Renders one ride as a card that opens the ride's details when pressed, with a menu for editing
 * and deleting it. Both menu entries depend on the same permission, and the menu button is left
 * out when the action sheet reports no options. The button is a sibling of the touchable summary,
 * not its child, so a press on it does not also open the details.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { SignedInRoutes } from '@/model/routes';
import { ItemWrapper } from '@/modules/Posts/ItemWrapper';
import { MoreButton } from '@/shared/components/MoreButton';
import { Touchable } from '@/shared/components/Touchable';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withName } from '@/shared/utilities/names';
import { type RidePost, toSavedRide } from '../details/savedRide';
import { useDeleteRide } from '../details/useDeleteRide';
import { useCanChangeRide } from '../useCanChangeRide';
import { PastRideCard } from './PastRideCard';

const texts = 'client.components.actionsheet';

/** A ride in a rider's list. */
export function PastActivity({ activity }: { activity: RidePost }) {
  const navigation = useNavigation();
  const canChange = useCanChangeRide(activity);
  const deleteRide = useDeleteRide();
  const [openMenu, hasOptions] = useDynamicActionSheet({
    options: [
      {
        display: I18n.t(`${texts}.defaultEdit`),
        condition: canChange,
        // The editor takes a saved ride, so the post is converted before it is passed on.
        handler: () =>
          navigation.navigate(SignedInRoutes.ComposeTracking, { initData: toSavedRide(activity) }),
      },
      {
        display: I18n.t(`${texts}.defaultDelete`),
        condition: canChange,
        isDestructive: true,
        handler: () => deleteRide(activity),
      },
    ],
  });
  // Labels the link and is passed to the menu button's label, so that a screen reader can tell the
  // rides of a list apart.
  const { title } = activity.data.userContent;
  return (
    <Card>
      <Touchable
        accessibilityRole="link"
        accessibilityLabel={title}
        onPress={() => navigation.navigate(SignedInRoutes.ActivityDetails, { activityId: activity.id })}
      >
        <PastRideCard activity={activity} />
      </Touchable>
      {hasOptions && (
        <Corner>
          <MoreButton
            size={45}
            accessibilityLabel={withName(I18n.t('client.newsFeedTab.postButtons.options'), title)}
            onPress={openMenu}
          />
        </Corner>
      )}
    </Card>
  );
}

/**
 * Without the hidden overflow, the picture's square corners would stick out of the rounded card.
 */
const Card = styled(ItemWrapper)((theme) => ({
  marginBottom: spacing(1),
  borderRadius: spacing(1),
  overflow: 'hidden',
  backgroundColor: theme.background,
}));
/**
 * Takes no room in the card's layout, and lies above the summary because it is rendered after it.
 */
const Corner = styled(View)({ position: 'absolute', top: 0, right: 0 });
