import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { json } from 'node:stream/consumers';
import { type CDPSession, chromium } from 'playwright-core';
import { builtPages, type Pages } from '../../server/pages';
import { startServices } from '../../server/services';
import { buildPage, PAGE } from '../buildPage';
import { ensureChromium } from '../chromium';
import { buildSmallPage } from './smallPage';
import { median, type Row } from './table';

const RUNS = 15;
const EMPTY = `
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
registerRootComponent(() => <Text>Empty</Text>);`;

interface Opening {
  /** Milliseconds from opening the page until the application shows its first words. */
  readonly firstScreen: number;
  readonly downloaded: number;
  readonly memory: number;
}

/** Opening Brumo, held against an Expo page that shows one word and has the same packages installed. */
export async function startRows(): Promise<readonly Row[]> {
  const folder = mkdtempSync(join(tmpdir(), 'brumo-bench-'));
  const browser = await chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--disable-quic', '--enable-precise-memory-info'],
  });
  try {
    buildPage();
    const pages = { brumo: read(PAGE), empty: read(buildSmallPage(join(folder, 'empty'), EMPTY)) };
    const devtools = await browser.newBrowserCDPSession();
    const openings: Record<keyof typeof pages, Opening[]> = { brumo: [], empty: [] };
    // Turn by turn, so that both meet the same moods of the machine.
    for (let run = 0; run < RUNS; run += 1) {
      for (const name of ['brumo', 'empty'] as const) {
        const opening = await open(pages[name], devtools);
        // The first time each page's files are still being compressed.
        if (run > 0) openings[name].push(opening);
      }
    }
    const figure = (name: keyof typeof pages, field: keyof Opening) =>
      median(openings[name].map((opening) => opening[field]));
    const row = (what: string, field: keyof Opening, unit: string, divisor: number, aim: string): Row => {
      const [brumo, empty] = [figure('brumo', field), figure('empty', field)];
      const text = (value: number) => `${Math.round(value / divisor)} ${unit}`;
      return {
        what,
        brumo: text(brumo),
        against: `empty page ${text(empty)} (× ${(brumo / empty).toFixed(2)})`,
        aim,
      };
    };
    return [
      row('First screen', 'firstScreen', 'ms', 1, '× 1.5'),
      row('First download, compressed', 'downloaded', 'kB', 1000, 'under 700 kB'),
      row('Memory after start', 'memory', 'MB', 1e6, ''),
    ];
  } finally {
    await browser.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

interface BuiltPage {
  readonly html: string;
  readonly files: Pages;
}

const read = (dist: string): BuiltPage => ({
  html: readFileSync(join(dist, 'index.html'), 'utf8'),
  files: builtPages(dist),
});

/**
 * Opens a page that tells its figures itself, in a profile that Playwright does not know of: a browser that is being
 * watched reads a large script more than once.
 */
async function open({ html, files }: BuiltPage, devtools: CDPSession): Promise<Opening> {
  let tell = (_: Opening) => {};
  const opening = new Promise<Opening>((done) => {
    tell = done;
  });
  const running = await startServices({
    port: 0,
    dataFolder: null,
    community: false,
    async pages(request, response, path) {
      const show = (page: string) => response.writeHead(200, { 'Content-Type': 'text/html' }).end(page);
      if (path === '/') show(html.replace('<head>', `<head><script>(${tellFigures})()</script>`));
      else if (path === '/start') show(`<script>(${goOn})()</script>`);
      else if (path === '/figures') tell((await json(request)) as Opening);
      else await files(request, response, path);
    },
  });
  const { browserContextId } = await devtools.send('Target.createBrowserContext');
  const url = `${running.url}/start`;
  await devtools.send('Target.createTarget', { url, browserContextId, width: 412, height: 839 });
  const figures = await opening;
  await devtools.send('Target.disposeBrowserContext', { browserContextId });
  await running.close();
  return figures;
}

/** Runs in the browser: what a new profile costs it should be over before the page opens. */
function goOn() {
  setTimeout(() => location.replace('/'), 300);
}

/** Runs in the page. The browser's own mark for the first picture would count what the page shows while it loads. */
function tellFigures() {
  new MutationObserver((_, observer) => {
    if (!document.getElementById('root')?.textContent) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      const firstScreen = performance.now();
      // Some things come in after the first words.
      setTimeout(() => {
        const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
        const downloaded = files.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
        const memory = (performance as unknown as { memory: { usedJSHeapSize: number } }).memory
          .usedJSHeapSize;
        void fetch('/figures', { method: 'POST', body: JSON.stringify({ firstScreen, downloaded, memory }) });
      }, 500);
    });
  }).observe(document, { childList: true, subtree: true });
}
