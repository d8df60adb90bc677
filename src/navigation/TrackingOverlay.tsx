import { useState } from 'react';
import { I18n } from '@/localization';
import type { FooterLevel } from '@/modules/Tracking/cockpit/useFooterSizing';
import { useToggleTrackingMap } from '@/modules/Tracking/trackingSlice';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { CornerBackButton } from '@/shared/map/CornerBackButton';
import { BareModal } from '@/shared/modals/BareModal';
import { useAppSelector } from '@/store/hooks';
import { lazyScreens } from './lazyScreens';

const cockpit = lazyScreens(async () => {
  // The form for a finished ride is loaded too: there may be no connection at the end of the ride.
  const [screens] = await Promise.all([
    import('@/modules/Tracking/cockpit/Tracking'),
    import('@/modules/Tracking/screens'),
  ]);
  return screens;
});
const Tracking = cockpit.screen('Tracking');

/** The map and figures of the ride that is being recorded, over all screens. Recording continues when this is closed. */
export function TrackingOverlay() {
  const isVisible = useAppSelector(({ tracking }) => tracking.isVisible);
  const toggle = useToggleTrackingMap();
  // Kept while the screen is closed.
  const [footerLevel, setFooterLevel] = useState<FooterLevel>(0);
  const close = () => toggle(false);
  return (
    <BareModal
      isOpen={isVisible}
      shape="page"
      isInstant
      label={I18n.t('client.components.composeButton.track')}
      onClose={close}
    >
      <ThemedBackground>
        <Tracking footerLevel={footerLevel} onMoveFooter={setFooterLevel} onClose={close} />
        {/* Outside of `Tracking`, so that there is a back button while it loads or after it has failed to load. */}
        <CornerBackButton onPress={close} />
      </ThemedBackground>
    </BareModal>
  );
}
