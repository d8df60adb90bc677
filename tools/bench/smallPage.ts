import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { builtPages } from '../../server/pages';
import { startServices } from '../../server/services';
import { exportPage } from '../buildPage';
import { ensureChromium } from '../chromium';

/** Builds a page into `dist` that has nothing but one of this folder's files. */
export const buildSmallPage = (dist: string, file: string): void => exportPage(dist, `/tools/bench/${file}`);

export const openBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--disable-quic'],
  });

/** Serves a page that has nothing but one of this folder's files, for as long as `measure` takes. */
export async function withSmallPage<Figures>(
  file: string,
  measure: (browser: Browser, url: string) => Promise<Figures>,
): Promise<Figures> {
  const folder = mkdtempSync(join(tmpdir(), 'brumo-bench-'));
  buildSmallPage(folder, file);
  const running = await startServices({ port: 0, dataFolder: null, pages: builtPages(folder) });
  const browser = await openBrowser();
  try {
    return await measure(browser, running.url);
  } finally {
    await browser.close();
    await running.close();
    rmSync(folder, { recursive: true, force: true });
  }
}
