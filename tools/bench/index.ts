import { chatRows } from './chat';
import { communityRows } from './community';
import { feedRows } from './feed';
import { listRows } from './list';
import { mapRows } from './map';
import { rideRows } from './ride';
import { startRows } from './start';
import { storeRows } from './store';
import { printTable, type Row } from './table';

/** What is measured. A further row is a further function here. */
const measurements: readonly (() => Promise<readonly Row[]>)[] = [
  startRows,
  storeRows,
  listRows,
  feedRows,
  communityRows,
  chatRows,
  mapRows,
  rideRows,
];

/** `npm run bench`: figures side by side, from one run on one machine. None of them can fail. */
async function bench(): Promise<void> {
  const rows: Row[] = [];
  for (const measure of measurements) rows.push(...(await measure()));
  printTable(rows);
}

bench().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
