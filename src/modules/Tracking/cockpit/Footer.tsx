/*
 * Shows the ride's figures in two groups that fade in as the sheet's level rises. Level 0 shows
 * neither, level 1 adds speed and duration, and level 2 adds the distance and, during a manual
 * pause, the totals. The level drives the animated values, while each figure reads its own data
 * from the ride hooks. Speed and time are therefore read in small components, and their updates
 * don't need a render of the whole footer.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useWindowDimensions, View } from 'react-native';
import { I18n } from '@/localization';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { inertProps } from '@/platform/inertProps';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';
import { calcElapsed } from '../elapsed';
import { useRide } from '../recording/useRide';
import { getMetrics } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import { useMetricsForDisplay } from '../useMetricsForDisplay';
import { useUnitManager } from '../useUnitManager';
import { Metric } from './Metric';
import { useAnimatedValue } from './useAnimatedValue';
import type { FooterLevel } from './useFooterSizing';
import { useLiveSpeed } from './useLiveSpeed';
import { useRidingTime } from './useRidingTime';

const texts = 'client.activities.tracking.footer';

/** The figures of a ride in the sheet. The higher the sheet, the more of them are visible. */
export function Footer({ level }: { level: FooterLevel }) {
  const isPaused = useRide().status === TrackingStatus.PAUSED;
  // A window of 390 gives 390, one of 1024 gives 480.
  const width = Math.min(MAX_WIDTH, useWindowDimensions().width);
  // Runs from 0 to 2 like the level, hence the limit of 2 below. The two opacities run from 0 to
  // 1.
  const position = useAnimatedValue(level);
  const topOpacity = useAnimatedValue(level > 0 ? 1 : 0);
  const bottomOpacity = useAnimatedValue(level > 1 ? 1 : 0);
  // Faded groups stay mounted and keep their place in the layout, so each is also made inert. The
  // conditions have to mirror those of the opacities: `level < 1` is the opposite of `level > 0`,
  // and `level < 2` that of `level > 1`.
  return (
    <>
      <InterpolatedView
        value={topOpacity}
        limit={1}
        opacity={itself}
        style={{ paddingTop: spacing(1) }}
        {...inertProps(level < 1)}
      >
        <SpeedMetric width={width} />
        <InterpolatedView value={position} limit={2} y={FOOTER_TRANSFORM_SPACING}>
          <DurationMetric width={width} />
        </InterpolatedView>
      </InterpolatedView>
      <InterpolatedView
        value={bottomOpacity}
        limit={1}
        opacity={itself}
        y={FOOTER_TRAVEL}
        {...inertProps(level < 2)}
      >
        <DistanceMetric width={width} />
        <GradientLineBreak
          colors={[withAlpha(colors.blue2, 0), colors.blue2, withAlpha(colors.blue2, 0)]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
        />
        {isPaused && <PausedMetrics width={width / 2} />}
      </InterpolatedView>
    </>
  );
}

/** In a wide window, figures side by side stay together. */
const MAX_WIDTH = 480;
/**
 * Also the base of `FOOTER_TRAVEL`, 4 * 30 = 120, so a change here affects the movement of both
 * groups.
 */
const FOOTER_TRANSFORM_SPACING = 30;
/** How far the lowest figures move below their place in the layout. */
export const FOOTER_TRAVEL = 4 * FOOTER_TRANSFORM_SPACING;
/**
 * The opacity equals the animated value. Defined outside the component, it remains the same
 * function in every render.
 */
const itself = (value: number) => value;

interface Dimensions {
  /**
   * The space for one figure. The paused figures stand in pairs, so they get half of the footer's
   * width.
   */
  width: number;
}

function SpeedMetric({ width }: Dimensions) {
  const speed = useLiveSpeed();
  // An unknown speed is formatted as 0 just to get the unit. The value passed on is `null`, so a
  // missing speed isn't shown as standing still.
  const { value, unit } = useUnitManager().formatSpeedForDisplay(speed ?? 0);
  return (
    <Metric
      label={I18n.t(`${texts}.tracking.speedLbl`)}
      metric={{ value: speed === null ? null : value, unit }}
      size={130}
      width={width}
    />
  );
}

function DurationMetric({ width }: Dimensions) {
  const { hours, minutes, seconds } = calcElapsed(useRidingTime(useRide().timings));
  const value = `${hours}:${minutes}:${seconds}`;
  return <Metric label={I18n.t(`${texts}.tracking.durationLbl`)} metric={{ value }} width={width} />;
}

function DistanceMetric({ width }: Dimensions) {
  const metric = useUnitManager().formatDistanceForDisplay(useRide().distance);
  return <Metric label={I18n.t(`${texts}.tracking.distanceLbl`)} metric={metric} width={width} />;
}

/** The summary of the ride so far. */
function PausedMetrics({ width }: Dimensions) {
  // Mounted only during a manual pause, so these totals aren't computed from the fixes while
  // riding. An automatic pause doesn't show them.
  const { fixes, timings } = useRide();
  const { avgSpeed, maxSpeed, elevationGain, maxElevation } = useMetricsForDisplay(
    getMetrics(fixes, timings),
  );
  return (
    <>
      <CenteredRow>
        <Metric label={I18n.t(`${texts}.paused.avgSpeedLbl`)} metric={avgSpeed} width={width} />
        <Metric label={I18n.t(`${texts}.paused.maxSpeedLbl`)} metric={maxSpeed} width={width} />
      </CenteredRow>
      <CenteredRow>
        <Metric label={I18n.t(`${texts}.paused.gainLbl`)} metric={elevationGain} width={width} />
        <Metric label={I18n.t(`${texts}.paused.maxAltitudeLbl`)} metric={maxElevation} width={width} />
      </CenteredRow>
    </>
  );
}

const CenteredRow = styled(View)({
  flexDirection: 'row',
  justifyContent: 'center',
  marginBottom: spacing(2),
});
/**
 * Its three colors run from left to right, so the line fades out at both ends. The outer ones are
 * the same blue without opacity, which keeps the hue constant along the fade.
 */
const GradientLineBreak = styled(LinearGradient)({
  alignSelf: 'center',
  width: '80%',
  height: 2,
  marginVertical: spacing(2),
});
