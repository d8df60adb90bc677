import type { LocationFix } from '@/model/records';
import { monotonicNow } from '@/platform/monotonicClock';

/**
 * Positions are hardly ever delayed by more than this, in milliseconds. A larger difference means that two clocks
 * disagree.
 */
export const MAX_DELAY = 60_000;

/** How far the ride's time is ahead of the monotonic clock; `undefined` until a position has arrived. */
let clockOffset: number | undefined;
/** Added to the times of positions that the phone has stamped since its clock was changed. */
let correction = 0;
/** When the latest position arrived, by the monotonic clock, and how far its time was ahead of that clock. */
let latest = { arrivedAt: 0, offset: 0 };

/**
 * The current time of the ride, which follows its positions. A phone's clock may be wrong, or be changed during a ride:
 * neither may stop the ride or change its duration.
 */
export const rideTime = (): number =>
  clockOffset === undefined ? Date.now() : Math.round(monotonicNow() + clockOffset);

/**
 * Converts a position's time to the ride's time, and adjusts the clock to it. `last` is the latest position of the
 * ride. The results are whole milliseconds, while iPhones also report fractions.
 */
export function withRideTime<Fix extends LocationFix>(fix: Fix, last: LocationFix | null = null): Fix {
  const [now, arrivedAt] = [Date.now(), monotonicNow()];
  const reported = Math.round(fix.timestamp);
  // If not, the position is old, or has the time of satellites, which stays right when the phone's clock is changed.
  const matchesPhoneClock = Math.abs(now - reported) < MAX_DELAY;
  if (matchesPhoneClock) {
    // Before the first position of this run, only a clock that was set back can be detected.
    const isFirstOfRun = clockOffset === undefined && last;
    const expected = isFirstOfRun ? Math.max(reported + correction, last.timestamp + 1) : rideTime();
    if (Math.abs(reported + correction - expected) > MAX_DELAY) correction = expected - reported;
  }
  const timestamp = reported + correction;
  const offset = timestamp - arrivedAt;
  // A phone that was suspended delivers old positions all at once, each with another delay.
  const isSteady = arrivedAt - latest.arrivedAt >= 1_000 && Math.abs(offset - latest.offset) < 5_000;
  latest = { arrivedAt, offset };
  if (matchesPhoneClock) clockOffset = now + correction - arrivedAt;
  else if (isSteady) clockOffset = offset;
  return { ...fix, timestamp };
}

/** Prepares the clock for the next ride. */
export function resetRideTime(): void {
  clockOffset = undefined;
  correction = 0;
}
