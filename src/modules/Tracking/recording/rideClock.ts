import type { LocationFix } from '@/model/records';
import { monotonicNow } from '@/platform/monotonicClock';

/**
 * Positions are hardly ever delayed by more than this, in milliseconds. A larger difference means that two clocks
 * disagree.
 */
export const CLOCKS_APART = 60_000;

/** How far the ride's time is ahead of the steady clock; `undefined` until a position has arrived. */
let ahead: number | undefined;
/** Added to the times of positions that the phone has stamped since its clock was changed. */
let correction = 0;
/** When the latest position arrived, by the steady clock, and how far its time was ahead of that clock. */
let heard = { at: 0, ahead: 0 };

/**
 * The current time of the ride, which follows its positions. A phone's clock may be wrong, or be changed during a ride:
 * neither may stop the ride or change its duration.
 */
export const rideTime = (): number => (ahead === undefined ? Date.now() : Math.round(monotonicNow() + ahead));

/**
 * Converts a position's time to the ride's time, and adjusts the clock to it. `last` is the latest position of the
 * ride. The results are whole milliseconds, while iPhones also report fractions.
 */
export function stamp<Fix extends LocationFix>(fix: Fix, last: LocationFix | null = null): Fix {
  const [now, at] = [Date.now(), monotonicNow()];
  const told = Math.round(fix.timestamp);
  // By the phone's clock. The time of satellites stays right when that clock is changed.
  const isOfThisMoment = Math.abs(now - told) < CLOCKS_APART;
  if (isOfThisMoment) {
    // Before the first position of this run, only a clock that was set back can be detected.
    const due = ahead === undefined && last ? Math.max(told + correction, last.timestamp + 1) : rideTime();
    if (Math.abs(told + correction - due) > CLOCKS_APART) correction = due - told;
  }
  const timestamp = told + correction;
  // A phone that was suspended delivers old positions all at once, each with another delay.
  const isSteady = at - heard.at >= 1_000 && Math.abs(timestamp - at - heard.ahead) < 5_000;
  heard = { at, ahead: timestamp - at };
  if (isOfThisMoment) ahead = now + correction - at;
  else if (isSteady) ahead = heard.ahead;
  return { ...fix, timestamp };
}

/** Prepares the clock for the next ride. */
export function resetRideTime(): void {
  ahead = undefined;
  correction = 0;
}
