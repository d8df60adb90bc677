import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { inertProps } from '@/platform/inertProps';
import { keepAwake } from '@/platform/keepAwake';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { spacing } from '@/shared/theme/sizes';
import { useLoadingToast } from '@/shared/toasts/useLoadingToast';
import { useRideStatus } from '../recording/useRide';
import { TrackingStatus } from '../trackingSlice';
import { BottomControls, CONTROLS_HEIGHT } from './BottomControls';
import { BottomSheet } from './BottomSheet';
import { DisclaimerModal } from './DisclaimerModal';
import { FOOTER_TRAVEL, Footer } from './Footer';
import { FooterBanner } from './FooterBanner';
import { HeaderRight } from './HeaderRight';
import { LocationDisclosure } from './LocationDisclosure';
import { LowPowerMode } from './LowPowerMode';
import { OptimizationScreen } from './OptimizationScreen';
import { ReadyFooter } from './ReadyFooter';
import { RideMap } from './RideMap';
import { StartButtons } from './StartButtons';
import { FOOTER_XS, type FooterLevel, useFooterSizing } from './useFooterSizing';
import { useLocationAccess } from './useLocationAccess';
import { useRideActions } from './useRideActions';

interface TrackingProps {
  /** The height of the sheet, which outlasts this screen. */
  footerLevel: FooterLevel;
  onMoveFooter: (level: FooterLevel) => void;
  onClose: () => void;
}

/** The screen for recording a ride: a map, and above it a sheet with the ride's figures. */
export function Tracking({ footerLevel, onMoveFooter, onClose }: TrackingProps) {
  const status = useRideStatus();
  const access = useLocationAccess(onClose);
  const actions = useRideActions(access.request, onClose);
  const { top, bottom } = useSafeAreaInsets();
  const { heights, levels } = useFooterSizing();
  useEffect(keepAwake, []);
  useLoadingToast(actions.isFinishing, 15_000);

  const isCountingDown = actions.step === 'countdown';
  const isPaused = status === TrackingStatus.PAUSED;
  const state = isCountingDown ? 'countdown' : status === TrackingStatus.NONE ? 'before' : 'riding';
  // The controls replace each other: the second tap on Pause would resume or finish the ride.
  useDoubleTapGuard(`${state} ${isPaused}`);
  // The window may have become too low for the height in the middle.
  const level = levels.includes(footerLevel) ? footerLevel : 2;
  const lowPowerMode = (
    <LocalErrorBoundary>
      <LowPowerMode />
    </LocalErrorBoundary>
  );

  return (
    <View style={styles.screen}>
      <View style={StyleSheet.absoluteFill} {...inertProps(level === 2)}>
        {access.isGranted && <RideMap sheetLevel={level} />}
      </View>
      <BottomSheet level={level} onMove={onMoveFooter} isScrollable={state === 'riding'}>
        {state === 'riding' ? (
          <View style={[styles.figures, { paddingBottom: FOOTER_TRAVEL + CONTROLS_HEIGHT + bottom }]}>
            <FooterBanner status={status} />
            <Footer level={level} />
          </View>
        ) : state === 'before' ? (
          <>
            <FooterBanner status={status} />
            <StartButtons onStart={actions.start} />
            {/* In front of a raised sheet, the notice would cover the start button. */}
            {level > 0 && <View style={styles.noticeInSheet}>{lowPowerMode}</View>}
          </>
        ) : (
          <View style={{ height: FOOTER_XS }}>
            <ReadyFooter onComplete={actions.endCountdown} />
          </View>
        )}
      </BottomSheet>
      {state === 'riding' && <BottomControls isPaused={isPaused} actions={actions} />}
      {state === 'before' && level === 0 && (
        <View style={styles.notice}>
          <View style={[styles.beside, { flexBasis: heights[0], flexShrink: 1 }]} />
          {lowPowerMode}
          {/* Doesn't shrink on a low window: the notice would cover the start button. */}
          <View style={[styles.beside, { flexBasis: heights[0] }]} />
        </View>
      )}
      <View style={[styles.headerRight, { top }]}>
        <HeaderRight onCancelRide={actions.cancel} onClose={onClose} />
      </View>

      {access.disclosure && (
        <LocationDisclosure onAccept={access.disclosure.accept} onDecline={access.disclosure.decline} />
      )}
      <DisclaimerModal
        isVisible={actions.step === 'disclaimer'}
        onConfirm={actions.acceptDisclaimer}
        onCancel={actions.cancelStart}
      />
      {actions.step === 'battery' && <OptimizationScreen onClose={actions.startRecording} onBack={onClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // The lower part of the sheet lies outside.
  screen: { flex: 1, overflow: 'hidden' },
  figures: { minHeight: 740 },
  headerRight: { position: 'absolute', right: spacing(1) },
  // In the middle of the window.
  notice: { ...StyleSheet.absoluteFill, paddingHorizontal: spacing(2), pointerEvents: 'box-none' },
  beside: { flexGrow: 1, pointerEvents: 'none' },
  noticeInSheet: { paddingHorizontal: spacing(2) },
});
