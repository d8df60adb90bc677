/*
 * Puts the recording screen together: a map area, a panel with figures and controls, a banner, a
 * menu and the dialogs that precede a ride. Three inputs decide what is mounted: the ride's
 * status, the access to the location and the current step of the ride actions. The flags derived
 * from them pick the figures and feed the layout hook, whose styles then place each area. Access
 * comes before the actions, as they need its `request`. The only state kept here is whether the
 * rider has enlarged the figures.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { inertProps } from '@/platform/inertProps';
import { keepAwake } from '@/platform/keepAwake';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { Touchable } from '@/shared/components/Touchable';
import { GLOVE_TARGET } from '@/shared/map/CornerButton';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useLoadingToast } from '@/shared/toasts/useLoadingToast';
import { useRideStatus } from '../recording/useRide';
import { TrackingStatus } from '../trackingSlice';
import { Controls } from './Controls';
import { Countdown } from './Countdown';
import { DisclaimerModal } from './DisclaimerModal';
import { LiveFigures, RideSummary } from './LiveFigures';
import { LocationDisclosure } from './LocationDisclosure';
import { LowPowerMode } from './LowPowerMode';
import { NoPosition } from './NoPosition';
import { NotificationsOff } from './NotificationsOff';
import { OptimizationScreen } from './OptimizationScreen';
import { BANNER_HEIGHT, RideBanner } from './RideBanner';
import { RideMap } from './RideMap';
import { RideMenu } from './RideMenu';
import { useCockpitLayout } from './useCockpitLayout';
import { useLocationAccess } from './useLocationAccess';
import { useRideActions } from './useRideActions';

/** The screen for recording a ride. It is made for a phone on the handlebar, in sunlight and with gloves. */
export function Cockpit({ onClose }: { onClose: () => void }) {
  const status = useRideStatus();
  const access = useLocationAccess(onClose);
  const actions = useRideActions(access.request, onClose);
  const [isEnlarged, setEnlarged] = useState(false);
  // `keepAwake` is the effect itself, so what it returns is the cleanup that runs when the screen
  // unmounts.
  useEffect(keepAwake, []);
  useLoadingToast(actions.isFinishing, 15_000);

  const isCountingDown = actions.step === 'countdown';
  const hasRide = status !== TrackingStatus.NONE;
  // Recording already runs during the countdown, so the status alone would count as riding and
  // could apply the enlarged layout to the countdown.
  const isRiding = hasRide && status !== TrackingStatus.PAUSED && !isCountingDown;
  const hasFigures = hasRide || isCountingDown;
  // A pause masks `isEnlarged` but doesn't reset it: a rider who enlarged the figures gets them
  // enlarged again after resuming.
  const layout = useCockpitLayout(hasFigures, isRiding && isEnlarged);
  const { space } = layout;

  // The countdown is tested first, because the status may already be that of a running ride. As
  // this is only called with a ride or a countdown, the second case means a manual pause; an
  // automatic pause keeps the live figures.
  function renderFigures() {
    if (isCountingDown) return <Countdown space={space} onComplete={actions.endCountdown} />;
    if (!isRiding) return <RideSummary space={space} />;
    return (
      <>
        <LiveFigures space={space} />
        {layout.canEnlarge && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={I18n.t('client.components.media.fullScreen')}
            aria-expanded={isEnlarged}
            onPress={() => setEnlarged(!isEnlarged)}
            style={StyleSheet.absoluteFill}
          />
        )}
      </>
    );
  }

  // Access is compared with `false` on purpose: while it is undecided, neither the map nor the
  // missing position is shown. Later siblings are drawn over earlier ones, so the banner and the
  // menu stay above the map and the panel. Closing the battery screen goes on to the recording
  // instead of cancelling the start.
  return (
    <>
      <MapArea style={layout.map} {...inertProps(layout.isMapCovered)}>
        {access.isGranted === false && <NoPosition />}
        {access.isGranted && <RideMap />}
        {access.isGranted && !hasRide && (
          <Notice>
            <LocalErrorBoundary>
              <LowPowerMode />
              <NotificationsOff />
            </LocalErrorBoundary>
          </Notice>
        )}
      </MapArea>
      <Panel style={layout.panel}>
        {hasFigures && <View style={[styles.figures, layout.figures]}>{renderFigures()}</View>}
        <Controls status={status} actions={actions} />
      </Panel>
      {!isCountingDown && (
        <View style={[styles.banner, layout.banner]}>
          <RideBanner status={status} />
        </View>
      )}
      <View style={[styles.corner, layout.menu]}>
        <RideMenu onCancelRide={actions.cancel} onClose={onClose} />
      </View>

      {access.disclosure && (
        <LocationDisclosure onAccept={access.disclosure.accept} onDecline={access.disclosure.decline} />
      )}
      <DisclaimerModal
        isVisible={actions.step === 'disclaimer'}
        onConfirm={actions.acceptDisclaimer}
        onCancel={actions.cancelStart}
      />
      {actions.step === 'battery' && <OptimizationScreen onClose={actions.startRecording} />}
    </>
  );
}

const MapArea = styled(View)({ ...StyleSheet.absoluteFill });
/**
 * With `box-none`, touches beside the notices still reach the map below them.
 */
const Notice = styled(View)({
  ...StyleSheet.absoluteFill,
  justifyContent: 'center',
  paddingHorizontal: spacing(2),
  // Leaves space for the buttons above the map and the banner at its bottom.
  paddingTop: 2 * GLOVE_TARGET,
  paddingBottom: BANNER_HEIGHT,
  pointerEvents: 'box-none',
});
/**
 * It is anchored to the lower right corner. If the layout makes it higher than its content,
 * `flex-end` keeps the controls at the bottom.
 */
const Panel = styled(View)((theme) => ({
  position: 'absolute',
  right: 0,
  bottom: 0,
  justifyContent: 'flex-end',
  backgroundColor: theme.background,
}));
const styles = StyleSheet.create({
  figures: { paddingTop: spacing(1), paddingHorizontal: spacing(2), paddingBottom: spacing(1) },
  banner: { position: 'absolute', left: 0, right: 0 },
  corner: { position: 'absolute' },
});
