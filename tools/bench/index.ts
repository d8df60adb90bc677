import { chatRows } from './chat';
import { communityRows } from './community';
import { feedRows } from './feed';
import { mapRows } from './map';
import { phoneRows } from './phones';
import { rideRows } from './ride';
import { riderRows } from './riders';
import { type Setup, setUp } from './setup';
import { startRows } from './start';
import { storeRows } from './store';
import { printHeadings, printRow, type Row } from './table';

/** The benchmarks, by the names that `npm run bench -- <name> …` takes. The later ones fill the services with data. */
const measurements: Readonly<Record<string, (setup: Setup) => Promise<readonly Row[]>>> = {
  start: startRows,
  phones: phoneRows,
  store: storeRows,
  ride: rideRows,
  map: mapRows,
  riders: riderRows,
  feed: feedRows,
  community: communityRows,
  chat: chatRows,
};

/** Prints the figures next to what they are compared with, from the same run. It never fails because of a figure. */
async function bench(names: readonly string[]): Promise<void> {
  const unknown = names.find((name) => !measurements[name]);
  if (unknown) throw new Error(`There is no "${unknown}", but: ${Object.keys(measurements).join(', ')}`);
  const setup = await setUp();
  try {
    printHeadings();
    for (const [name, measure] of Object.entries(measurements)) {
      if (names.length && !names.includes(name)) continue;
      console.log(`\n${name}`);
      for (const row of await measure(setup)) printRow(row);
    }
  } finally {
    await setup.close();
  }
}

bench(process.argv.slice(2)).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
