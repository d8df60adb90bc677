import { metresBetween } from '@/model/distance';
import type { ActivityMeasurements, LocationFix, Timing } from '@/model/records';
import { rideTime } from '../recording/rideClock';

type Fixes = readonly LocationFix[];
type Timings = readonly Timing[];

/** What the positions of a ride say about it. */
export type RideMetrics = Omit<ActivityMeasurements, 'ridingDuration' | 'totalDuration'>;

/** Positions and stretches of riding stand in order. The way across a pause is not part of the ride. */
export function getMetrics(fixes: Fixes, timings: Timings): RideMetrics {
  let [speeds, maxSpeed, maxElevation, distance, elevationGain] = [0, 0, 0, 0, 0];
  let last: LocationFix | undefined;
  let stretch = 0;
  for (const fix of fixes) {
    const { altitude } = fix.coords;
    // iPhones that don't know the speed say -1.
    const speed = Math.max(0, fix.coords.speed ?? 0);
    speeds += speed;
    maxSpeed = Math.max(maxSpeed, speed);
    maxElevation = Math.max(maxElevation, altitude ?? 0);

    while ((timings[stretch]?.end ?? Number.POSITIVE_INFINITY) < fix.timestamp) stretch++;
    const begin = timings[stretch]?.start ?? Number.POSITIVE_INFINITY;
    if (last && begin <= last.timestamp && begin <= fix.timestamp) {
      distance += metresBetween(last.coords, fix.coords);
      if (typeof altitude === 'number' && typeof last.coords.altitude === 'number')
        elevationGain += Math.max(0, altitude - last.coords.altitude);
    }
    last = fix;
  }
  return { avgSpeed: fixes.length && speeds / fixes.length, maxSpeed, distance, elevationGain, maxElevation };
}

/** For how long the rider has been riding, without the pauses. In milliseconds. */
export const getDuration = (timings: Timings, now = rideTime()): number =>
  timings.reduce((sum, { start, end }, index) => {
    if (end !== undefined) return sum + end - start;
    return index === timings.length - 1 ? sum + Math.max(0, now - start) : sum;
  }, 0);
