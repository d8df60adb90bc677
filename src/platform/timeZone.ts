import { createObservable } from './observable';

/**
 * Hermes caches the offsets from UTC for the 32 periods that were used last, and doesn't notice when the phone enters
 * another time zone. Reading the offsets of more than 32 other periods replaces the whole cache. These lie before any
 * time that Brumo shows.
 */
const CACHE_FILLING_TIMES = Array.from({ length: 50 }, (_, year) => Date.UTC(1970 + year, 0));

/** The offsets of this year's months. Time zones that share all of them show the same times. */
function readOffsets(): string {
  const year = new Date().getUTCFullYear();
  return Array.from({ length: 12 }, (_, month) => offsetAt(Date.UTC(year, month))).join();
}

const offsetAt = (time: number) => new Date(time).getTimezoneOffset();

const offsets = createObservable(readOffsets());

export const timeZone = {
  /** A text that differs between time zones. */
  current: offsets.get,

  /** Makes `Date` use the phone's present time zone. */
  refresh(): void {
    CACHE_FILLING_TIMES.forEach(offsetAt);
    offsets.set(readOffsets());
  },

  /** Called when `refresh` has found another time zone. Returns the unsubscribe function. */
  subscribe: offsets.subscribe,
};
