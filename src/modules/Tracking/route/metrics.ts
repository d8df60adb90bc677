import type { ActivityMeasurements, LocationFix, Timing } from '@/model/records';
import { metresBetween } from './distance';

type Fixes = readonly LocationFix[];
type Timings = readonly Timing[];

/** What the positions of a ride say about it. The way across a pause is not part of the ride. */
export type RideMetrics = Omit<ActivityMeasurements, 'ridingDuration' | 'totalDuration'>;

export const getMetrics = (fixes: Fixes, timings: Timings): RideMetrics => ({
  avgSpeed: getAverageSpeed(fixes),
  maxSpeed: getMaxSpeed(fixes),
  distance: getDistance(fixes, timings),
  elevationGain: getElevationGain(fixes, timings),
  maxElevation: getMaxElevation(fixes),
});

/** A position without a speed counts as one of somebody who stands. */
export const getAverageSpeed = (fixes: Fixes): number =>
  fixes.length && fixes.reduce((sum, { coords }) => sum + (coords.speed ?? 0), 0) / fixes.length;

export const getMaxSpeed = (fixes: Fixes): number =>
  fixes.reduce((highest, { coords }) => Math.max(highest, coords.speed ?? 0), 0);

export const getMaxElevation = (fixes: Fixes): number =>
  fixes.reduce((highest, { coords }) => Math.max(highest, coords.altitude ?? 0), 0);

export const getDistance = (fixes: Fixes, timings: Timings): number =>
  sumOverSteps(fixes, timings, metresBetween);

/** The way up only. */
export const getElevationGain = (fixes: Fixes, timings: Timings): number =>
  sumOverSteps(fixes, timings, ({ coords: from }, { coords: to }) =>
    typeof from.altitude === 'number' && typeof to.altitude === 'number'
      ? Math.max(0, to.altitude - from.altitude)
      : 0,
  );

/** Adds up what is measured from each position to the next, within each stretch of riding. */
function sumOverSteps(
  fixes: Fixes,
  timings: Timings,
  measure: (from: LocationFix, to: LocationFix) => number,
): number {
  let sum = 0;
  for (const stretch of splitActiveCoordinates(fixes, timings)) {
    let last: LocationFix | undefined;
    for (const fix of stretch) {
      if (last) sum += measure(last, fix);
      last = fix;
    }
  }
  return sum;
}

/** The positions of each stretch of riding. */
export const splitActiveCoordinates = (fixes: Fixes, timings: Timings): readonly Fixes[] =>
  timings.map(({ start, end = Number.POSITIVE_INFINITY }) =>
    fixes.filter(({ timestamp }) => start <= timestamp && timestamp <= end),
  );

/** For how long the rider has been riding, without the pauses. In milliseconds. */
export const getDuration = (timings: Timings, now = Date.now()): number =>
  timings.reduce((sum, { start, end }, index) => {
    if (end !== undefined) return sum + end - start;
    return index === timings.length - 1 ? sum + now - start : sum;
  }, 0);
