/*
 * Lays out the figures of a ride in the room that the caller has measured, with font sizes
 * calculated from that room. `RideFigures` stacks three figures if the room is taller than wide;
 * otherwise it shares the frame `WithTotals` with `RideSummary`. That frame places time and
 * distance first and hands the remaining height to a function, which sizes its own content with
 * it. Small components at the end turn raw values into formatted figures.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { calcElapsed } from '../elapsed';
import type { Ride } from '../recording/recorder';
import { getMetrics } from '../route/metrics';
import { useMetricsForDisplay } from '../useMetricsForDisplay';
import { useUnitManager } from '../useUnitManager';
import { CLOCK_WIDTH, DIGIT_HEIGHT, Figure, useLabelHeight, widthOf } from './Figure';
import { useLiveSpeed } from './useLiveSpeed';
import { useRidingTime } from './useRidingTime';

const texts = 'client.activities.tracking.footer';
const GAP = spacing(1);

interface RideFiguresProps {
  ride: Ride;
  /** Without what lies around the figures. They get as large as it allows. */
  room: { readonly width: number; readonly height: number };
}

/** While riding: the speed, the time and the distance. */
export function RideFigures({ ride, room }: RideFiguresProps) {
  const { width, height } = room;
  const labelHeight = useLabelHeight();
  // The largest font size at which a value as wide as `widthOf(3)` still fits across the room.
  const widest = width / widthOf(3);
  const speed = useLiveSpeed();

  if (height > width) {
    // The font sizes of all three figures together: what is left of the height after three labels
    // and the two gaps between them. The shares add up to 1 (0.44 + 0.28 + 0.28), so 300 gives the
    // speed at most 132 and the others 84 each. The width may reduce them further.
    const letters = (height - 3 * labelHeight - 2 * GAP) / DIGIT_HEIGHT;
    const size = Math.min(width / CLOCK_WIDTH, 0.28 * letters);
    return (
      <Column>
        <Speed speed={speed} size={Math.min(widest, 0.44 * letters)} />
        <RidingTime ride={ride} size={size} />
        <Distance metres={ride.distance} size={size} />
      </Column>
    );
  }
  return (
    <WithTotals ride={ride} room={room}>
      {(rest) => <Speed speed={speed} size={Math.min(widest, (rest - labelHeight) / DIGIT_HEIGHT)} />}
    </WithTotals>
  );
}

/** After the rider has paused: what the ride was like so far. */
export function RideSummary({ ride, room }: RideFiguresProps) {
  const labelHeight = useLabelHeight();
  const { avgSpeed, maxSpeed, elevationGain, maxElevation } = useMetricsForDisplay(
    getMetrics(ride.fixes, ride.timings),
  );
  return (
    <WithTotals ride={ride} room={room}>
      {(rest) => {
        // Two rows of two figures: each figure gets half the width and half the height, less its
        // label and a gap.
        const size = Math.min(room.width / 2 / widthOf(5), (rest / 2 - labelHeight - GAP) / DIGIT_HEIGHT);
        return (
          <>
            <Row>
              <Figure label={I18n.t(`${texts}.paused.avgSpeedLbl`)} {...avgSpeed} size={size} />
              <Figure label={I18n.t(`${texts}.paused.maxSpeedLbl`)} {...maxSpeed} size={size} />
            </Row>
            <Row>
              <Figure label={I18n.t(`${texts}.paused.gainLbl`)} {...elevationGain} size={size} />
              <Figure label={I18n.t(`${texts}.paused.maxAltitudeLbl`)} {...maxElevation} size={size} />
            </Row>
          </>
        );
      }}
    </WithTotals>
  );
}

/**
 * The content is a function because the height left for it is known only after the size of the
 * totals has been calculated.
 */
interface WithTotalsProps extends RideFiguresProps {
  children: (height: number) => ReactNode;
}

/** Time and distance, which stay where they are when the rider pauses, and below them something `height` high. */
function WithTotals({ ride, room: { width, height }, children }: WithTotalsProps) {
  // Each of the two gets half the width, and the font size is at most 40% of the height: 80 in a
  // room 200 high.
  const size = Math.min(width / 2 / CLOCK_WIDTH, 0.4 * height);
  const head = useLabelHeight() + DIGIT_HEIGHT * size + GAP;
  return (
    <Column>
      <Row style={{ flexGrow: 0, flexBasis: head }}>
        <RidingTime ride={ride} size={size} />
        <Distance metres={ride.distance} size={size} />
      </Row>
      {children(height - head)}
    </Column>
  );
}

function Speed({ speed, size }: { speed: number | null; size: number }) {
  // Without a speed, 0 is formatted just to obtain the unit, which therefore stays in place while
  // the value is unknown.
  const { value, unit } = useUnitManager().formatSpeedForDisplay(speed ?? 0);
  return (
    <Figure
      label={I18n.t(`${texts}.tracking.speedLbl`)}
      value={speed === null ? null : value}
      unit={unit}
      size={size}
    />
  );
}

/**
 * The seconds are passed separately from hours and minutes: 59 s become `0:00` and `:59`.
 */
function RidingTime({ ride, size }: { ride: Ride; size: number }) {
  const { hours, minutes, seconds } = calcElapsed(useRidingTime(ride.timings));
  return (
    <Figure
      label={I18n.t(`${texts}.tracking.durationLbl`)}
      value={`${hours}:${minutes}`}
      rest={`:${seconds}`}
      size={size}
    />
  );
}

function Distance({ metres, size }: { metres: number; size: number }) {
  const distance = useUnitManager().formatDistanceForDisplay(metres);
  return <Figure label={I18n.t(`${texts}.tracking.distanceLbl`)} {...distance} size={size} />;
}

const Column = styled(View)({ flex: 1 });
const Row = styled(View)({ flex: 1, flexDirection: 'row' });
