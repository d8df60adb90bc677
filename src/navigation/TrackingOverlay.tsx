import { I18n } from '@/localization';
import { useToggleTrackingMap } from '@/modules/Tracking/trackingSlice';
import { ModalPage } from '@/shared/modals/ModalPage';
import { useAppSelector } from '@/store/hooks';
import { ComingSoon } from './ComingSoon';

/** Where rides are recorded: lies over all screens while it is open. */
export function TrackingOverlay() {
  const isVisible = useAppSelector(({ tracking }) => tracking.isVisible);
  const show = useToggleTrackingMap();
  return (
    <ModalPage
      isOpen={isVisible}
      title={I18n.t('client.components.composeButton.track')}
      onClose={() => show(false)}
    >
      <ComingSoon />
    </ModalPage>
  );
}
