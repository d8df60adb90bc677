import { metresBetween } from '@/model/distance';
import type { LocationFix } from '@/model/records';
import { addEntry, insert, newRide, type RideEntry } from '@/modules/Tracking/recording/ride';
import { cleanup } from '@/modules/Tracking/route/cleanup';
import { getMetrics } from '@/modules/Tracking/route/metrics';
import { genStaticImage } from '@/modules/Tracking/route/staticImage';
import { openJournal } from '@/platform/journal';
import { median } from './table';

/** All times are milliseconds. */
export interface RideFigures {
  /** Adding up the way from each position to the next, and nothing else. */
  readonly plainPass: number;
  readonly cleaning: number;
  readonly measuring: number;
  readonly simplifying: number;
  readonly firstPositions: number;
  readonly lastPositions: number;
}

declare global {
  var measureRide: (positions: number) => Promise<RideFigures>;
}

/** This page has what records and measures rides, and nothing else. `ride.ts` calls this from outside. */
globalThis.measureRide = async (positions) => {
  const start = Date.now();
  const fixes = Array.from({ length: positions }, (_, index) => fixAt(start, index));
  const timings = [{ start }];
  return {
    plainPass: time(() => addUp(fixes)),
    cleaning: time(() => cleanup(fixes)),
    measuring: time(() => getMetrics(fixes, timings)),
    simplifying: time(() => genStaticImage(fixes)),
    ...(await measureRecording(start, fixes)),
  };
};

/** A winding road, taken at 40 kilometres an hour. */
const fixAt = (start: number, index: number): LocationFix => ({
  timestamp: start + index * 1_000,
  coords: {
    latitude: 43 + index / 10_000,
    longitude: 14 + Math.sin(index / 30) / 500,
    altitude: 300 + 100 * Math.sin(index / 200),
    speed: 11,
  },
});

function addUp(fixes: readonly LocationFix[]): number {
  let [metres, last] = [0, fixes[0]];
  for (const fix of fixes) {
    if (last) metres += metresBetween(last.coords, fix.coords);
    last = fix;
  }
  return metres;
}

function time(work: () => unknown): number {
  const times = Array.from({ length: 9 }, () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
  return median(times);
}

/** What is done with each position: it is written, and then the ride is known with it. */
async function measureRecording(start: number, fixes: readonly LocationFix[]) {
  const journal = openJournal('bench');
  const entries: RideEntry[] = [];
  let ride = newRide();
  const record = async (entry: RideEntry) => {
    await journal.add([entry]);
    insert(entries, entry);
    ride = addEntry(ride, entry);
  };
  const recordAll = async (some: readonly LocationFix[]) => {
    const times: number[] = [];
    for (const fix of some) {
      const begin = performance.now();
      await record(fix);
      times.push(performance.now() - begin);
    }
    return median(times);
  };
  const SOME = 200;
  await record({ started: start, riderId: 'bench' });
  const firstPositions = await recordAll(fixes.slice(0, SOME));
  const between = fixes.slice(SOME, -SOME);
  await journal.add(between);
  for (const fix of between) {
    insert(entries, fix);
    ride = addEntry(ride, fix);
  }
  const lastPositions = await recordAll(fixes.slice(-SOME));
  if (ride.fixes.length !== fixes.length || (await journal.read()).length !== fixes.length + 1)
    throw new Error('Not all positions were recorded.');
  return { firstPositions, lastPositions };
}
