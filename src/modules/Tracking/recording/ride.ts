import type { LocationFix, Timing } from '@/model/records';
import { getStep } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import { MAX_DELAY } from './rideClock';

/** The ride that is being recorded, as it is stored on the device. */
export interface Ride {
  readonly status: TrackingStatus;
  readonly timings: readonly Timing[];
  /** The latest position. */
  readonly position: LocationFix | null;
  /** In metres, so far. */
  readonly distance: number;
  /** All positions, sorted. The array is mutated: `useRide` renders when its length has changed. */
  readonly fixes: readonly LocationFix[];
}

/**
 * An entry of the ride's journal. The ride is computed from these entries, also after a restart. Automatic pauses are
 * not stored, since they follow from the positions.
 */
export type RideEntry =
  /**
   * The rider started or resumed the ride. Only entries in the journal that riders used to share contain the rider's
   * id.
   */
  { readonly started: number; readonly riderId?: string } | { readonly paused: number } | LocationFix;

/** The ride pauses by itself when there was no new position for this long. In milliseconds. */
const AUTOPAUSE_THRESHOLD = 180_000;

export const newRide = (): Ride => ({
  status: TrackingStatus.NONE,
  timings: [],
  position: null,
  distance: 0,
  fixes: [],
});

export const replay = (entries: readonly RideEntry[]): Ride => entries.reduce(addEntry, newRide());

/**
 * Inserts an entry in order, and returns whether it is the last one: a phone that was suspended delivers positions late
 * and in any order.
 */
export function insertEntry(entries: RideEntry[], entry: RideEntry): boolean {
  let index = entries.length;
  while (comesBefore(entry, entries[index - 1])) index--;
  entries.splice(index, 0, entry);
  return index === entries.length - 1;
}

/** Positions are sorted by time, but never before the start of the ride: the clocks of satellites and phones differ. */
function comesBefore(entry: RideEntry, previous: RideEntry | undefined): boolean {
  if (!previous || 'started' in previous || 'paused' in entry) return false;
  const isOneAPosition = 'timestamp' in entry || 'timestamp' in previous;
  return isOneAPosition && getTime(entry) < getTime(previous);
}

export function addEntry(ride: Ride, entry: RideEntry): Ride {
  const current = applyAutoPause(ride, getTime(entry));
  if ('started' in entry) return start(current, entry.started);
  if ('paused' in entry) return pause(current, entry.paused);
  return addFix(current, entry);
}

export function getTime(entry: RideEntry): number {
  if ('started' in entry) return entry.started;
  return 'paused' in entry ? entry.paused : entry.timestamp;
}

/** When the ride will pause by itself if no position arrives; `undefined` while it isn't recorded. */
export function getAutoPauseTime({ timings, position }: Ride): number | undefined {
  const stretch = timings.at(-1);
  if (!stretch || stretch.end !== undefined) return undefined;
  return Math.max(stretch.start, position?.timestamp ?? 0) + AUTOPAUSE_THRESHOLD;
}

/**
 * Ends the current stretch if the bike has stopped. The stretch ends when the pause was due, not when it is noticed: in
 * the background, hours may pass before that.
 */
export function applyAutoPause(ride: Ride, now: number): Ride {
  const due = getAutoPauseTime(ride);
  return due !== undefined && now > due ? endStretch(ride, due, 'auto') : ride;
}

function formatTrackingStatus(last: Timing | undefined): TrackingStatus {
  if (!last) return TrackingStatus.NONE;
  if (last.end_reason === 'auto') return TrackingStatus.AUTO_PAUSED;
  return last.end === undefined ? TrackingStatus.TRACKING : TrackingStatus.PAUSED;
}

const start = (ride: Ride, now: number): Ride =>
  ride.status === TrackingStatus.TRACKING ? ride : withTimings(ride, [...ride.timings, { start: now }]);

function pause(ride: Ride, now: number): Ride {
  switch (ride.status) {
    case TrackingStatus.TRACKING:
      // Positions from before the pause belong to the stretch, even if the phone's clock is behind them.
      return endStretch(ride, Math.max(now, ride.position?.timestamp ?? 0), 'manual');
    // This turns the automatic pause into a manual one, so that the next position doesn't resume the ride.
    case TrackingStatus.AUTO_PAUSED:
      return withTimings(ride, [...ride.timings, { start: now, end: now, end_reason: 'manual' }]);
    default:
      return ride;
  }
}

function addFix(ride: Ride, fix: LocationFix): Ride {
  const { status, position, fixes } = ride;
  if (status === TrackingStatus.NONE || status === TrackingStatus.PAUSED) return ride;
  // Phones sometimes report the same position twice.
  if (fix.timestamp === position?.timestamp) return ride;
  const timings = getTimingsAt(fix, ride);
  (fixes as LocationFix[]).push(fix);
  return {
    ...withTimings(ride, timings),
    position: fix,
    distance: ride.distance + getStep(position, fix, timings.at(-1)).distance,
  };
}

/** The stretches of the ride after this position was added to the last one. */
function getTimingsAt({ timestamp }: LocationFix, ride: Ride): readonly Timing[] {
  const { timings, fixes, position } = ride;
  const rideStart = timings[0]?.start ?? 0;
  // Two positions from before the start mean that the phone's clock was ahead: then the ride starts with the first of them.
  // A single one may come from the phone's cache.
  if (position && fixes.length === 1 && timestamp < rideStart - MAX_DELAY)
    return [{ start: position.timestamp }];
  return ride.status === TrackingStatus.AUTO_PAUSED ? start(ride, timestamp).timings : timings;
}

function endStretch(ride: Ride, now: number, end_reason: Timing['end_reason']): Ride {
  const startedAt = ride.timings.at(-1)?.start ?? now;
  return withTimings(ride, [
    ...ride.timings.slice(0, -1),
    { start: startedAt, end: Math.max(startedAt, now), end_reason },
  ]);
}

const withTimings = (ride: Ride, timings: readonly Timing[]): Ride => ({
  ...ride,
  timings,
  status: formatTrackingStatus(timings.at(-1)),
});

/**
 * The name of the draft with a ride's description. The start of the ride identifies it, as the ride may still become
 * longer.
 */
export const getDraftName = ({ timings }: Pick<Ride, 'timings'>): string => `ride:${timings[0]?.start}`;
