import type { LocationFix, Timing } from '@/model/records';
import { getStep } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import { CLOCKS_APART } from './rideClock';

/** The ride under way, as it is kept on the device. */
export interface Ride {
  readonly status: TrackingStatus;
  readonly timings: readonly Timing[];
  /** The newest position. */
  readonly position: LocationFix | null;
  /** In metres, so far. */
  readonly distance: number;
  /** All positions in order. The list grows in place: `useRide` draws anew when there is another one. */
  readonly fixes: readonly LocationFix[];
}

/**
 * What happens on a ride. All that is known about it follows from these entries in their order, also after a restart. When
 * the bike stood still is not among them, since the positions tell.
 */
export type RideEntry =
  /** The rider began, or went on after a pause. Only rides from before each rider had a journal say whose they are. */
  { readonly started: number; readonly riderId?: string } | { readonly paused: number } | LocationFix;

/** Without a new position for so many milliseconds, the ride pauses by itself. */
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
 * Puts an entry where it belongs, and tells whether that is the end: a phone that was asleep hands over positions late and in
 * any order.
 */
export function insert(entries: RideEntry[], entry: RideEntry): boolean {
  let place = entries.length;
  while (isOvertaken(entries[place - 1], entry)) place--;
  entries.splice(place, 0, entry);
  return place === entries.length - 1;
}

/**
 * Positions stand by their time, though never before the beginning that the rider chose: the clocks of satellites and phones
 * differ.
 */
function isOvertaken(earlier: RideEntry | undefined, entry: RideEntry): boolean {
  if (!earlier || 'started' in earlier || 'paused' in entry) return false;
  return ('timestamp' in entry || 'timestamp' in earlier) && getTime(earlier) > getTime(entry);
}

export function addEntry(ride: Ride, entry: RideEntry): Ride {
  const current = pauseIfDue(ride, getTime(entry));
  if ('started' in entry) return start(current, entry.started);
  if ('paused' in entry) return pause(current, entry.paused);
  return addFix(current, entry);
}

export function getTime(entry: RideEntry): number {
  if ('started' in entry) return entry.started;
  return 'paused' in entry ? entry.paused : entry.timestamp;
}

/** When the ride pauses by itself if no position comes before; nothing while it is not recorded. */
export function getPauseDue({ timings, position }: Ride): number | undefined {
  const stretch = timings.at(-1);
  if (!stretch || stretch.end !== undefined) return undefined;
  return Math.max(stretch.start, position?.timestamp ?? 0) + AUTOPAUSE_THRESHOLD;
}

/**
 * Ends a stretch of riding in which the bike has come to stand. It ends at the moment when that was due, whenever it is
 * noticed: while the application is behind, nothing may look at the clock for hours.
 */
export function pauseIfDue(ride: Ride, now: number): Ride {
  const due = getPauseDue(ride);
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
      // What came before the pause belongs to the stretch, whatever the phone's clock says.
      return endStretch(ride, Math.max(now, ride.position?.timestamp ?? 0), 'manual');
    // Now the rider has paused too: the next position does not go on with the ride.
    case TrackingStatus.AUTO_PAUSED:
      return withTimings(ride, [...ride.timings, { start: now, end: now, end_reason: 'manual' }]);
    default:
      return ride;
  }
}

function addFix(ride: Ride, fix: LocationFix): Ride {
  const { status, position, fixes } = ride;
  const isLate = status === TrackingStatus.NONE || status === TrackingStatus.PAUSED;
  // Phones sometimes tell the same position twice.
  if (isLate || fix.timestamp === position?.timestamp) return ride;
  const timings = getTimingsAt(fix, ride);
  (fixes as LocationFix[]).push(fix);
  return {
    ...withTimings(ride, timings),
    position: fix,
    distance: ride.distance + getStep(position, fix, timings.at(-1)).distance,
  };
}

/** The stretches of riding once this position belongs to the last one. */
function getTimingsAt({ timestamp }: LocationFix, ride: Ride): readonly Timing[] {
  const { timings, fixes, position } = ride;
  const { start: begin = 0 } = timings[0] ?? {};
  // The phone's clock is ahead, so the ride began with the first position. One alone may come from the phone's memory.
  if (position && fixes.length === 1 && timestamp < begin - CLOCKS_APART)
    return [{ start: position.timestamp }];
  return ride.status === TrackingStatus.AUTO_PAUSED ? start(ride, timestamp).timings : timings;
}

function endStretch(ride: Ride, now: number, end_reason: Timing['end_reason']): Ride {
  const { start: begin = now } = ride.timings.at(-1) ?? {};
  return withTimings(ride, [
    ...ride.timings.slice(0, -1),
    { start: begin, end: Math.max(begin, now), end_reason },
  ]);
}

const withTimings = (ride: Ride, timings: readonly Timing[]): Ride => ({
  ...ride,
  timings,
  status: formatTrackingStatus(timings.at(-1)),
});

/** Under which name the words of a ride are kept until it is saved or thrown away: it may become longer meanwhile. */
export const draftOf = ({ timings }: Pick<Ride, 'timings'>): string => `ride:${timings[0]?.start}`;
