import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildPage, PAGE } from '../buildPage';
import { buildSmallPage } from './smallPage';
import { type Opening, readPage, setStage } from './stage';
import { median, type Row } from './table';

const RUNS = 15;
const SLOW_RUNS = 5;

/** Opening Brumo, held against a page that shows one word with the same packages. */
export async function startRows(): Promise<readonly Row[]> {
  const folder = mkdtempSync(join(tmpdir(), 'brumo-bench-'));
  buildPage();
  const brumo = readPage(PAGE);
  buildSmallPage(folder, 'emptyPage');
  const empty = readPage(folder);
  const stage = await setStage();
  try {
    const [first, nothing] = await inTurns(RUNS, [() => stage.open(brumo), () => stage.open(empty)]);
    const stored = await stage.signIn(brumo);
    const isSlow = true;
    const [slow, signedIn, slowNothing] = await inTurns(SLOW_RUNS, [
      () => stage.open(brumo, { isSlow }),
      () => stage.open(brumo, { isSlow, stored }),
      () => stage.open(empty, { isSlow }),
    ]);
    return [
      compare('First screen', 'time', first, nothing, '× 1.5'),
      compare('First download, compressed', 'downloaded', first, nothing, 'under 700 kB'),
      compare('Memory after start', 'memory', first, nothing, ''),
      compare('First screen, slow phone and line', 'time', slow, slowNothing, '× 2'),
      compare('First list of who stayed signed in, as slow', 'time', signedIn, slowNothing, '× 3'),
      compare('Download until then', 'downloaded', signedIn, slowNothing, ''),
    ];
  } finally {
    await stage.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Turn by turn, so that all meet the same moods of the machine. */
async function inTurns(runs: number, openings: readonly (() => Promise<Opening>)[]) {
  const results = openings.map((): Opening[] => []);
  for (let run = 0; run < runs; run += 1) {
    for (const [index, open] of openings.entries()) {
      const opening = await open();
      // The first time each page's files are still being compressed.
      if (run > 0) results[index]?.push(opening);
    }
  }
  return results;
}

const UNITS = { time: ['ms', 1], downloaded: ['kB', 1e3], memory: ['MB', 1e6] } as const;

function compare(
  what: string,
  field: keyof Opening,
  brumo: readonly Opening[] = [],
  empty: readonly Opening[] = [],
  aim: string,
): Row {
  const [unit, divisor] = UNITS[field];
  const [mine, other] = [brumo, empty].map((openings) => median(openings.map((opening) => opening[field])));
  const text = (value = 0) => `${Math.round(value / divisor)} ${unit}`;
  const ratio = ((mine ?? 0) / (other ?? 1)).toFixed(2);
  return { what, brumo: text(mine), against: `empty page ${text(other)} (× ${ratio})`, aim };
}
