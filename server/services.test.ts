/*
 * Starts the services repeatedly on one temporary folder, to show that a second instance is kept
 * out, that data outlives a restart and that a reset clears it.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startServices } from './services';

test('only one Brumo at a time uses a folder, and only that one can empty it', async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), 'brumo-'));
  const start = (resetsData: boolean) => startServices({ port: 0, dataFolder, community: false, resetsData });
  const config = async ({ url }: { url: string }) =>
    (await fetch(`${url}/firebaseremoteconfig.googleapis.com/values`)).json();

  const first = await start(false);
  const body = '{"key":"IS_LOCAL","value":"yes"}';
  await fetch(`${first.url}/local/config`, { method: 'POST', body });
  // The value posted above must survive this refused start: the lock is taken before a reset
  // deletes anything.
  await expect(start(true)).rejects.toThrow('in use by another Brumo');
  await first.close();

  const second = await start(false);
  expect(await config(second)).toEqual({ IS_LOCAL: 'yes' });
  await second.close();
  const third = await start(true);
  expect(await config(third)).toEqual({});
  await third.close();
  rmSync(dataFolder, { recursive: true });
});
