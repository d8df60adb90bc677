import type { LocationFix } from '@/model/records';
import { monotonicNow } from '@/platform/monotonicClock';

/** A position is hardly ever longer on its way, in milliseconds: two clocks that differ by more go differently. */
export const CLOCKS_APART = 60_000;

/** By how much the ride's time is ahead of the steady clock; nothing until a position tells it. */
let ahead: number | undefined;
/** What has to be added to the time of positions that the phone has stamped since its clock was set. */
let correction = 0;
/** When the newest position was heard, by the steady clock, and by how much it was ahead of that. */
let heard = { at: 0, ahead: 0 };

/**
 * The time on a ride, which is that of its positions. Phones' clocks may be wrong, and be set while their riders ride: neither
 * may stop a ride, nor change how long it was.
 */
export const rideTime = (): number => (ahead === undefined ? Date.now() : Math.round(monotonicNow() + ahead));

/**
 * Gives a position the time that it has on the ride, and sets the clock by it. `last` is the ride's newest one so far. A ride's
 * times are whole milliseconds, while iPhones also tell parts of them.
 */
export function stamp<Fix extends LocationFix>(fix: Fix, last: LocationFix | null = null): Fix {
  const [now, at] = [Date.now(), monotonicNow()];
  const told = Math.round(fix.timestamp);
  // By the phone's clock. Satellites go on telling the right time when that is set.
  const isOfThisMoment = Math.abs(now - told) < CLOCKS_APART;
  if (isOfThisMoment) {
    // Without an earlier position in this run, only a clock that was set back shows.
    const due = ahead === undefined && last ? Math.max(told + correction, last.timestamp + 1) : rideTime();
    if (Math.abs(told + correction - due) > CLOCKS_APART) correction = due - told;
  }
  const timestamp = told + correction;
  // A phone that was asleep hands over old positions all at once, each with a difference of its own.
  const isSteady = at - heard.at >= 1_000 && Math.abs(timestamp - at - heard.ahead) < 5_000;
  heard = { at, ahead: timestamp - at };
  if (isOfThisMoment) ahead = now + correction - at;
  else if (isSteady) ahead = heard.ahead;
  return { ...fix, timestamp };
}

/** For the next ride. */
export function resetRideTime(): void {
  ahead = undefined;
  correction = 0;
}
