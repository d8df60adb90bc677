import { useSyncExternalStore } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger, tags } from '@/core/logger';
import { I18n } from '@/localization';
import { appState } from '@/platform/appState';
import { backgroundLocation } from '@/platform/backgroundLocation';
import { openJournal } from '@/platform/journal';
import { takeOver } from '@/platform/otherTabs';
import { getDuration } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import {
  addEntry,
  getPauseDue,
  getTime,
  newRide,
  pauseIfDue,
  type Ride,
  type RideEntry,
  replay,
} from './ride';

export type { Ride } from './ride';

/** Keeps the ride under way. Every entry is written there before anything else is done with it. */
const journal = openJournal('ride');

/** What stands in the journal; nothing until it was read. */
let ride: Ride | undefined;
/** What could not be written, on a full disk for instance. It goes before all that comes later. */
let unwritten: readonly RideEntry[] = [];
/** Who is signed in. */
let rider: string | undefined;

const noRide = newRide();
const listeners = new Set<() => void>();

/**
 * Records rides. It works without a screen: positions also arrive while the application is behind, or was started by the
 * system for them alone.
 */
export const recorder = {
  getRide: (): Ride => ride ?? noRide,
  /** Returns what ends the listening. */
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  /** Takes up the ride that this rider had under way when the application ended, and goes on recording. */
  restore: (riderId: string): Promise<void> =>
    inTurn(async () => {
      rider = riderId;
      // Without an answer from the journal the ride stays where it is, and is looked for again.
      await takeUp(riderId).catch(report);
    }),
  /** Starts a ride, or goes on after a pause. The rider has allowed it by then. */
  start: (): Promise<void> =>
    inTurn(async () => {
      if (!rider) throw new Error('Nobody is signed in to ride');
      await open();
      await follow();
      await enter({ started: Date.now(), riderId: rider });
    }),
  pause: (): Promise<void> =>
    inTurn(async () => {
      await open();
      await enter({ paused: Date.now() });
      await backgroundLocation.stop();
    }),
  /** The rider is done: nothing more is recorded or shown. The ride stays until it is saved or thrown away. */
  finish: (): Promise<void> => recorder.pause(),
  /** Forgets the ride: it was saved, cancelled or thrown away. */
  clear: (): Promise<void> =>
    inTurn(async () => {
      await backgroundLocation.stop();
      await forget();
    }),
  /** The rider signs out. Their ride waits for them, paused. */
  leave: (): Promise<void> =>
    inTurn(async () => {
      rider = undefined;
      await backgroundLocation.stop();
      await open();
      await enter({ paused: Date.now() });
      show(undefined);
    }),
};

export const useRide = (): Ride => useSyncExternalStore(recorder.subscribe, recorder.getRide);

// As soon as the application runs: the system may have started it to hand over a position.
backgroundLocation.listen((fix) => inTurn(() => receive({ ...fix, appState: appState.current() })), report);
appState.listen((state) => {
  if (state !== 'active') return;
  checkPause();
  // Another tab of the browser may have had the ride meanwhile.
  if (!ride && rider) void recorder.restore(rider);
});

let turn: Promise<unknown> = Promise.resolve();

/** One after the other: each finds the ride as the one before has left it. */
function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const result = turn.then(work);
  turn = result.catch(() => {});
  return result;
}

function report(error: unknown): void {
  logger.tag(tags.tracking).error(error);
}

/** Finds out what the journal knows, unless that has been done. */
async function open(): Promise<Ride> {
  if (ride) return ride;
  await takeOver('ride', () => void inTurn(letGo));
  const entries = await journal.read();
  return show(replay(entries as RideEntry[]));
}

async function takeUp(riderId: string): Promise<void> {
  const { riderId: owner = riderId, status } = await open();
  if (owner !== riderId) await forget();
  else if (isRecorded(status)) await follow();
}

/** Another tab of the browser goes on with the ride. */
async function letGo(): Promise<void> {
  await backgroundLocation.stop();
  show(undefined);
}

const isRecorded = (status: TrackingStatus) =>
  status === TrackingStatus.TRACKING || status === TrackingStatus.AUTO_PAUSED;

const follow = () =>
  backgroundLocation.start({
    title: I18n.t('client.activities.tracking.foregroundService.title.active'),
    body: '',
  });

async function receive(fix: RideEntry): Promise<void> {
  if (ride && !isRecorded(ride.status)) return;
  await enter(fix);
  await open();
}

/** Writes down what has happened, and only then takes it into account. */
async function enter(entry: RideEntry): Promise<void> {
  unwritten = [...unwritten, entry];
  try {
    for (const next of unwritten) {
      await journal.add(next);
      unwritten = unwritten.slice(1);
    }
  } catch (error) {
    report(error);
  }
  if (!ride) return;
  checkPause(getTime(entry));
  show(addEntry(ride, entry));
}

async function forget(): Promise<void> {
  await journal.clear();
  unwritten = [];
  show(newRide());
}

let timer: ReturnType<typeof setTimeout> | undefined;

function show(next: Ride): Ride;
function show(next: Ride | undefined): Ride | undefined;
function show(next: Ride | undefined) {
  ride = next;
  clearTimeout(timer);
  const due = next && getPauseDue(next);
  if (due !== undefined) timer = setTimeout(checkPause, due - Date.now() + 1);
  for (const listener of listeners) listener();
  return next;
}

/** Phones stop timers while the application is behind: then the next position, or the rider's return, comes first. */
function checkPause(now = Date.now()): void {
  if (!ride) return;
  const next = pauseIfDue(ride, now);
  if (next !== ride) {
    Analytics.logEvent(Prefixes.ACTIVITY)
      .tracking_autopause()
      .sendWithParameters({ duration: getDuration(next.timings) });
  }
  show(next);
}
