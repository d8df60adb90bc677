import type { LocationFix } from '@/model/records';

/** A position is hardly ever longer on its way, in milliseconds: two clocks that differ by more go differently. */
export const CLOCKS_APART = 60_000;

/** By how much the phone's clock is ahead of the ride's. */
let ahead = 0;
/** By how much it was ahead of the newest position, and when that was heard. */
let heard = { at: 0, difference: 0 };
/** What positions lack that the phone has stamped since its clock was set back. */
let lack = 0;

/**
 * The time on a ride, which is that of its positions. Phones' clocks may be wrong, and be set while their riders ride: neither
 * may stop a ride, nor change how long it was.
 */
export const rideTime = (): number => Date.now() - ahead;

/**
 * Gives a position the time that it has on the ride, and sets the clock by it. `last` is the ride's newest one so far. A ride's
 * times are whole milliseconds, while iPhones also tell parts of them.
 */
export function stamp<Fix extends LocationFix>(fix: Fix, last: LocationFix | null = null): Fix {
  const now = Date.now();
  const told = Math.round(fix.timestamp);
  const isOfThisMoment = Math.abs(now - told) < CLOCKS_APART;
  if (last && isOfThisMoment && told + lack < last.timestamp - CLOCKS_APART) lack = last.timestamp - told + 1;
  const timestamp = told + lack;
  const difference = now - timestamp;
  // A phone that was asleep hands over old positions all at once, each with a difference of its own.
  const isSteady = Math.abs(now - heard.at) >= 1_000 && Math.abs(difference - heard.difference) < 5_000;
  heard = { at: now, difference };
  if (Math.abs(difference) < CLOCKS_APART) ahead = 0;
  else if (isSteady) ahead = difference;
  return { ...fix, timestamp };
}

/** For the next ride. */
export function resetRideTime(): void {
  ahead = 0;
  lack = 0;
}
