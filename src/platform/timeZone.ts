import { createObservable } from './observable';

/**
 * Hermes remembers the offsets from UTC for the 32 stretches of time that were used last, and does not notice when the
 * phone crosses a border. It asks the system again for stretches that it doesn't remember: more than 32 of those make it
 * forget all others. They lie before any time that Brumo shows.
 */
const FORGOTTEN_AFTER = Array.from({ length: 50 }, (_, year) => Date.UTC(1970 + year, 0));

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
    FORGOTTEN_AFTER.forEach(offsetAt);
    offsets.set(readOffsets());
  },

  /** Called when `refresh` has found another time zone. Returns the unsubscribe function. */
  subscribe: offsets.subscribe,
};
