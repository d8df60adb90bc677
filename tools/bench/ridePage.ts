import { metresBetween } from '@/model/distance';
import type { LocationFix } from '@/model/records';
import { addEntry, insertEntry, newRide, type RideEntry } from '@/modules/Tracking/recording/ride';
import { cleanup } from '@/modules/Tracking/route/cleanup';
import { getMetrics } from '@/modules/Tracking/route/metrics';
import { genStaticImage } from '@/modules/Tracking/route/staticImage';
import { openJournal } from '@/platform/journal';
import { inTurns } from './turns';

/** The time to process a ride's positions at its end, and the time to add up its length only. */
export function measureFinishing(positions: number) {
  const start = Date.now();
  const fixes = Array.from({ length: positions }, (_, index) => fixAt(start, index));
  return inTurns(9, {
    distances: () => timeOf(() => addUp(fixes)),
    cleaning: () => timeOf(() => cleanup(fixes)),
    measuring: () => timeOf(() => getMetrics(fixes, [{ start }])),
    simplifying: () => timeOf(() => genStaticImage(fixes)),
  });
}

/** The time to record a position, in a ride with many positions and in a new one. */
export async function measureRecording(positions: number) {
  const start = Date.now();
  const [long, short] = [await startRide('long', start, positions), await startRide('short', start, 0)];
  return inTurns(200, { long: () => timeOf(long), short: () => timeOf(short) });
}

async function timeOf(work: () => unknown) {
  const start = performance.now();
  await work();
  return { time: performance.now() - start };
}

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

/** Starts a ride with this many positions, and returns the function that records the next one. */
async function startRide(name: string, start: number, positions: number): Promise<() => Promise<void>> {
  const journal = openJournal(`bench ${name}`);
  const entries: RideEntry[] = [];
  let ride = newRide();
  const record = async (added: readonly RideEntry[]) => {
    await journal.add(added);
    for (const entry of added) {
      insertEntry(entries, entry);
      ride = addEntry(ride, entry);
    }
  };
  const fixes = Array.from({ length: positions }, (_, index) => fixAt(start, index));
  await record([{ started: start, riderId: 'bench' }, ...fixes]);
  return async () => {
    const count = ride.fixes.length;
    await record([fixAt(start, count)]);
    if (ride.fixes.length !== count + 1) throw new Error('A position was not recorded.');
  };
}
