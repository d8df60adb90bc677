/*
 * Combines the duration and the formatted measurements of a ride into pairs of `stat` and
 * `suffix`.
 */
import type { ActivityMeasurements, RidePostData } from '@/model/records';
import { calcElapsed } from './elapsed';
import { useMetricsForDisplay } from './useMetricsForDisplay';

interface Measured extends Partial<Pick<RidePostData, 'startTime' | 'endTime'>> {
  readonly measurements?: Partial<ActivityMeasurements>;
}

/** The figures of a ride, as props of `StatLevelTwo`. */
export function useRideFigures({ measurements, startTime = 0, endTime = startTime }: Measured) {
  // A riding time that is missing or 0 is replaced by the time from start to end, which includes
  // pauses. Without an end, `endTime` equals `startTime` and the duration is 0.
  const { hours, minutes, seconds } = calcElapsed(measurements?.ridingDuration || endTime - startTime);
  const metrics = useMetricsForDisplay(measurements);
  const figure = ({ value, unit }: { value: string; unit: string }) => ({ stat: value, suffix: unit });
  return {
    duration: { stat: `${hours}:${minutes}`, suffix: `:${seconds}` },
    distance: figure(metrics.distance),
    maxElevation: figure(metrics.maxElevation),
    elevationGain: figure(metrics.elevationGain),
    maxSpeed: figure(metrics.maxSpeed),
    avgSpeed: figure(metrics.avgSpeed),
  };
}
