/*
 * Renders the compose button for tracking and calls the function from useToggleTrackingMap without
 * arguments, so that the press event is not passed on to it.
 */
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { ComposeButton, ComposeButtonKeys } from '@/shared/composeMenu/ComposeButton';
import { useToggleTrackingMap } from './trackingSlice';

/** Opens the cockpit, in which rides are recorded. */
export function TrackComposeButton() {
  const showTracking = useToggleTrackingMap();
  return (
    <ComposeButton
      name={ComposeButtonKeys.TRACK}
      icon={IconNames.Tracking}
      label={I18n.t('client.components.composeButton.track')}
      onPress={() => showTracking()}
    />
  );
}
