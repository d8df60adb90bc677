import type { ReactNode } from 'react';
import { View } from 'react-native';
import { I18n } from '@/localization';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { calcElapsed } from '../elapsed';
import { useRide } from '../recording/recorder';
import { getMetrics } from '../route/metrics';
import { useMetricsForDisplay } from '../useMetricsForDisplay';
import { useUnitManager } from '../useUnitManager';
import { DIGIT_HEIGHT, Figure, type FigureProps, useLabelHeight, widthOf } from './Figure';
import { useLiveSpeed } from './useLiveSpeed';
import { useRidingTime } from './useRidingTime';

const texts = 'client.activities.tracking.footer';
const GAP = spacing(1);
const CLOCK_WIDTH = widthOf('0:00', ':00');

interface LiveFiguresProps {
  /** The space for the figures, which fill it. */
  room: { readonly width: number; readonly height: number };
}

/** Speed, time and distance, shown while riding. */
export function LiveFigures({ room }: LiveFiguresProps) {
  const { width, height } = room;
  const labelHeight = useLabelHeight();
  const widest = width / widthOf('000');
  const speed = useLiveSpeed();

  if (height > width) {
    const letters = (height - 3 * labelHeight - 2 * GAP) / DIGIT_HEIGHT;
    const size = Math.min(width / CLOCK_WIDTH, 0.28 * letters);
    return (
      <Column>
        <Speed speed={speed} size={Math.min(widest, 0.44 * letters)} width={width} />
        <RidingTime size={size} width={width} />
        <Distance size={size} width={width} />
      </Column>
    );
  }
  return (
    <WithTotals room={room}>
      {(rest) => (
        <Speed speed={speed} size={Math.min(widest, (rest - labelHeight) / DIGIT_HEIGHT)} width={width} />
      )}
    </WithTotals>
  );
}

/** The summary of the ride so far, shown when the rider has paused. */
export function RideSummary({ room }: LiveFiguresProps) {
  const { fixes, timings } = useRide();
  const labelHeight = useLabelHeight();
  const { avgSpeed, maxSpeed, elevationGain, maxElevation } = useMetricsForDisplay(
    getMetrics(fixes, timings),
  );
  return (
    <WithTotals room={room}>
      {(rest) => {
        const width = room.width / 2;
        const size = Math.min(width / widthOf('00000'), (rest / 2 - labelHeight - GAP) / DIGIT_HEIGHT);
        const place = { size, width };
        return (
          <>
            <Row>
              <Figure label={I18n.t(`${texts}.paused.avgSpeedLbl`)} {...avgSpeed} {...place} />
              <Figure label={I18n.t(`${texts}.paused.maxSpeedLbl`)} {...maxSpeed} {...place} />
            </Row>
            <Row>
              <Figure label={I18n.t(`${texts}.paused.gainLbl`)} {...elevationGain} {...place} />
              <Figure label={I18n.t(`${texts}.paused.maxAltitudeLbl`)} {...maxElevation} {...place} />
            </Row>
          </>
        );
      }}
    </WithTotals>
  );
}

interface WithTotalsProps extends LiveFiguresProps {
  children: (height: number) => ReactNode;
}

/**
 * Time and distance, which keep their place when the rider pauses. `children` gets the height that remains below them.
 */
function WithTotals({ room: { width, height }, children }: WithTotalsProps) {
  const half = width / 2;
  const size = Math.min(half / CLOCK_WIDTH, 0.4 * height);
  const head = useLabelHeight() + DIGIT_HEIGHT * size + GAP;
  return (
    <Column>
      <Row style={{ flexGrow: 0, flexBasis: head }}>
        <RidingTime size={size} width={half} />
        <Distance size={size} width={half} />
      </Row>
      {children(height - head)}
    </Column>
  );
}

type Place = Pick<FigureProps, 'size' | 'width'>;

function Speed({ speed, ...place }: Place & { speed: number | null }) {
  const { value, unit } = useUnitManager().formatSpeedForDisplay(speed ?? 0);
  return (
    <Figure
      label={I18n.t(`${texts}.tracking.speedLbl`)}
      value={speed === null ? null : value}
      unit={unit}
      {...place}
    />
  );
}

function RidingTime(place: Place) {
  const { timings } = useRide();
  const { hours, minutes, seconds } = calcElapsed(useRidingTime(timings));
  return (
    <Figure
      label={I18n.t(`${texts}.tracking.durationLbl`)}
      value={`${hours}:${minutes}`}
      rest={`:${seconds}`}
      {...place}
    />
  );
}

function Distance(place: Place) {
  const distance = useUnitManager().formatDistanceForDisplay(useRide().distance);
  return <Figure label={I18n.t(`${texts}.tracking.distanceLbl`)} {...distance} {...place} />;
}

const Column = styled(View)({ flex: 1 });
const Row = styled(View)({ flex: 1, flexDirection: 'row' });
