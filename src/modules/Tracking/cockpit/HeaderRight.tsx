/*
 * Opens a sheet of options from a button in the corner. Past rides are handled here by navigating
 * to the rider's own list, whereas cancelling the ride is left entirely to the parent.
 */
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { SignedInRoutes } from '@/model/routes';
import { useDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { Icon } from '@/shared/icons/Icon';
import { CornerButton } from '@/shared/map/CornerButton';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useTheme } from '@/shared/theme/ThemeProvider';

const texts = 'client.activities.tracking.contextMenu';

interface HeaderRightProps {
  onCancelRide: () => void;
  onClose: () => void;
}

/** Actions that riders rarely need while riding. */
export function HeaderRight({ onCancelRide, onClose }: HeaderRightProps) {
  const profileId = useMyProfileId();
  const { buttonSecondary } = useTheme();

  // Navigating alone would leave the recording screen open, so it also asks the parent to close
  // it.
  function showPastRides(): void {
    TopLevelNavigation.navigate(SignedInRoutes.PastActivities, { via: 'map', profileId });
    onClose();
  }

  // The sheet opens only through the returned function, which the corner button calls. Each option
  // brings its own handler, so their order can change freely.
  const [open] = useDynamicActionSheet({
    options: [
      { display: I18n.t(`${texts}.pastRidesLabel`), handler: showPastRides },
      { display: I18n.t(`${texts}.cancelRideLabel`), handler: onCancelRide },
    ],
  });
  return (
    <CornerButton label={I18n.t('client.newsFeedTab.postButtons.options')} onPress={open}>
      <Icon name={IconNames.More} size={50} color={buttonSecondary} />
    </CornerButton>
  );
}
