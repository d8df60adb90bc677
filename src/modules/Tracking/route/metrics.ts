import { metresBetween } from '@/model/distance';
import type { ActivityMeasurements, LocationFix, Timing } from '@/model/records';
import { rideTime } from '../recording/rideClock';

type Fixes = readonly LocationFix[];
type Timings = readonly Timing[];

/** The figures that are computed from a ride's positions. */
type RideMetrics = Omit<ActivityMeasurements, 'ridingDuration' | 'totalDuration'>;

/** Both lists are sorted by time. */
export function getMetrics(fixes: Fixes, timings: Timings): RideMetrics {
  let [speeds, maxSpeed, maxElevation, distance, elevationGain] = [0, 0, 0, 0, 0];
  let last: LocationFix | undefined;
  let stretch = 0;
  for (const fix of fixes) {
    const { altitude } = fix.coords;
    // iPhones report -1 when the speed is unknown.
    const speed = Math.max(0, fix.coords.speed ?? 0);
    speeds += speed;
    maxSpeed = Math.max(maxSpeed, speed);
    maxElevation = Math.max(maxElevation, altitude ?? 0);

    while ((timings[stretch]?.end ?? Number.POSITIVE_INFINITY) < fix.timestamp) stretch++;
    const step = getStep(last, fix, timings[stretch]);
    distance += step.distance;
    elevationGain += step.climb;
    last = fix;
  }
  return { avgSpeed: fixes.length && speeds / fixes.length, maxSpeed, distance, elevationGain, maxElevation };
}

/**
 * The distance and the climb between two positions, in metres. `stretch` is the one that contains the second position:
 * the way during a pause doesn't count.
 */
export function getStep(last: LocationFix | null | undefined, fix: LocationFix, stretch: Timing | undefined) {
  if (!last || !stretch || Math.min(last.timestamp, fix.timestamp) < stretch.start)
    return { distance: 0, climb: 0 };
  const [from, to] = [last.coords.altitude, fix.coords.altitude];
  const climb = typeof from === 'number' && typeof to === 'number' ? Math.max(0, to - from) : 0;
  return { distance: metresBetween(last.coords, fix.coords), climb };
}

/** The riding time without pauses, in milliseconds. */
export const getDuration = (timings: Timings, now = rideTime()): number =>
  timings.reduce((sum, { start, end }, index) => {
    if (end !== undefined) return sum + end - start;
    return index === timings.length - 1 ? sum + Math.max(0, now - start) : sum;
  }, 0);
