/*
 * Computes font sizes so that the ride's figures fill a given space. Each size is the smaller of
 * two limits: the width divided by the relative width of a typical value, and the height left
 * after labels and gaps divided by the height of a digit. A high space stacks speed, time and
 * distance; otherwise `WithTotals` puts time and distance in a top row and hands the remaining
 * height to its child. The summary of a paused ride uses that same frame. Values longer than the
 * typical one are shrunk later by `Figure`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { calcElapsed } from '../elapsed';
import { useRide } from '../recording/useRide';
import { getMetrics } from '../route/metrics';
import { useMetricsForDisplay } from '../useMetricsForDisplay';
import { useUnitManager } from '../useUnitManager';
import { DIGIT_HEIGHT, Figure, type FigureProps, useLabelHeight, widthOf } from './Figure';
import { useLiveSpeed } from './useLiveSpeed';
import { useRidingTime } from './useRidingTime';

const texts = 'client.activities.tracking.footer';
const GAP = spacing(1);
/**
 * About 3.15 font sizes: 3 * 0.668 + 0.265 for the hours and minutes, plus 0.55 * 1.601 for the
 * smaller seconds. A width of 315 thus allows a size of about 100.
 */
const CLOCK_WIDTH = widthOf('0:00', ':00');

interface LiveFiguresProps {
  /** The space for the figures, which fill it. */
  space: { readonly width: number; readonly height: number };
}

/** Speed, time and distance, shown while riding. */
export function LiveFigures({ space }: LiveFiguresProps) {
  const { width, height } = space;
  const labelHeight = useLabelHeight();
  // Three digits take 3 * 0.668 = 2.004 font sizes, so a width of 390 allows about 195.
  const maxSize = width / widthOf('000');
  const speed = useLiveSpeed();

  // A square space doesn't count as high and gets the layout with the top row.
  if (height > width) {
    // The font sizes of the three figures add up to this.
    const totalSize = (height - 3 * labelHeight - 2 * GAP) / DIGIT_HEIGHT;
    // The shares 0.44 + 2 * 0.28 add up to 1. With a `totalSize` of 500 and a width of 390, time
    // and distance get min(124, 140) = 124 and speed gets min(195, 220) = 195.
    const size = Math.min(width / CLOCK_WIDTH, 0.28 * totalSize);
    return (
      <Column>
        <Speed speed={speed} size={Math.min(maxSize, 0.44 * totalSize)} width={width} />
        <RidingTime size={size} width={width} />
        <Distance size={size} width={width} />
      </Column>
    );
  }
  return (
    <WithTotals space={space}>
      {(remainingHeight) => (
        <Speed
          speed={speed}
          size={Math.min(maxSize, (remainingHeight - labelHeight) / DIGIT_HEIGHT)}
          width={width}
        />
      )}
    </WithTotals>
  );
}

/** The summary of the ride so far, shown when the rider has paused. */
export function RideSummary({ space }: LiveFiguresProps) {
  const { fixes, timings } = useRide();
  const labelHeight = useLabelHeight();
  const { avgSpeed, maxSpeed, elevationGain, maxElevation } = useMetricsForDisplay(
    getMetrics(fixes, timings),
  );
  return (
    <WithTotals space={space}>
      {(remainingHeight) => {
        const width = space.width / 2;
        // Sized for five digits in half the width and for one of two rows, with a label and a gap
        // in each. A width of 400 allows 200 / 3.34, about 60. All four figures share the result,
        // so they look alike.
        const size = Math.min(
          width / widthOf('00000'),
          (remainingHeight / 2 - labelHeight - GAP) / DIGIT_HEIGHT,
        );
        const dimensions = { size, width };
        return (
          <>
            <Row>
              <Figure label={I18n.t(`${texts}.paused.avgSpeedLbl`)} {...avgSpeed} {...dimensions} />
              <Figure label={I18n.t(`${texts}.paused.maxSpeedLbl`)} {...maxSpeed} {...dimensions} />
            </Row>
            <Row>
              <Figure label={I18n.t(`${texts}.paused.gainLbl`)} {...elevationGain} {...dimensions} />
              <Figure label={I18n.t(`${texts}.paused.maxAltitudeLbl`)} {...maxElevation} {...dimensions} />
            </Row>
          </>
        );
      }}
    </WithTotals>
  );
}

interface WithTotalsProps extends LiveFiguresProps {
  /**
   * A function rather than a node, because the font size of what lies below depends on the height
   * that is left.
   */
  children: (height: number) => ReactNode;
}

/**
 * Time and distance, which keep their place when the rider pauses. `children` gets the height that remains below them.
 */
function WithTotals({ space: { width, height }, children }: WithTotalsProps) {
  const halfWidth = width / 2;
  // In a space of 400 by 300, the width allows 200 / 3.15, about 63, and the height 120, so the
  // size is 63. The factor 0.4 matters in low, wide spaces, where the clock would otherwise use up
  // the height.
  const size = Math.min(halfWidth / CLOCK_WIDTH, 0.4 * height);
  // Depends only on the space and the text scale, so equal spaces give the same row while riding
  // and when paused.
  const totalsHeight = useLabelHeight() + DIGIT_HEIGHT * size + GAP;
  // The first row overrides the growth of `Row` and takes exactly `totalsHeight`. Otherwise it
  // would share the free space, and the height given to `children` would be wrong.
  return (
    <Column>
      <Row style={{ flexGrow: 0, flexBasis: totalsHeight }}>
        <RidingTime size={size} width={halfWidth} />
        <Distance size={size} width={halfWidth} />
      </Row>
      {children(height - totalsHeight)}
    </Column>
  );
}

type Dimensions = Pick<FigureProps, 'size' | 'width'>;

function Speed({ speed, ...dimensions }: Dimensions & { speed: number | null }) {
  // 0 stands in for an unknown speed so that the unit can still be shown; the figure itself gets
  // `null`.
  const { value, unit } = useUnitManager().formatSpeedForDisplay(speed ?? 0);
  return (
    <Figure
      label={I18n.t(`${texts}.tracking.speedLbl`)}
      value={speed === null ? null : value}
      unit={unit}
      {...dimensions}
    />
  );
}

/**
 * Passes the seconds as the smaller suffix. `CLOCK_WIDTH` assumes this same split, so the two have
 * to change together.
 */
function RidingTime(dimensions: Dimensions) {
  const { timings } = useRide();
  const { hours, minutes, seconds } = calcElapsed(useRidingTime(timings));
  return (
    <Figure
      label={I18n.t(`${texts}.tracking.durationLbl`)}
      value={`${hours}:${minutes}`}
      suffix={`:${seconds}`}
      {...dimensions}
    />
  );
}

function Distance(dimensions: Dimensions) {
  const distance = useUnitManager().formatDistanceForDisplay(useRide().distance);
  return <Figure label={I18n.t(`${texts}.tracking.distanceLbl`)} {...distance} {...dimensions} />;
}

const Column = styled(View)({ flex: 1 });
/**
 * Rows grow equally, so the two rows of the summary each get half of the height below the totals.
 */
const Row = styled(View)({ flex: 1, flexDirection: 'row' });
