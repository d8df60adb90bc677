import { mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, devices } from 'playwright-core';
import { builtPages, type Pages } from '../../server/pages';
import { startServices } from '../../server/services';
import { buildPage, exportPage, PAGE } from '../buildPage';
import { ensureChromium } from '../chromium';
import { median, type Row } from './table';

const ROOT = join(__dirname, '../..');
const RUNS = 15;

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
    const pages = { brumo: builtPages(PAGE), empty: builtPages(buildEmptyPage(folder)) };
    const openings: Record<keyof typeof pages, Opening[]> = { brumo: [], empty: [] };
    // Turn by turn, so that both meet the same moods of the machine.
    for (let run = 0; run < RUNS; run += 1) {
      for (const name of ['brumo', 'empty'] as const) {
        const opening = await open(pages[name]);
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

  async function open(pages: Pages): Promise<Opening> {
    const running = await startServices({ port: 0, dataFolder: null, pages, community: false });
    const context = await browser.newContext(devices['Pixel 7']);
    const page = await context.newPage();
    // The browser's own mark for the first picture would count what the page shows while it loads.
    await page.addInitScript(() =>
      new MutationObserver((_, observer) => {
        if (!document.getElementById('root')?.textContent) return;
        observer.disconnect();
        requestAnimationFrame(() => performance.mark('first-words'));
      }).observe(document, { childList: true, subtree: true }),
    );
    const sizes: Promise<number>[] = [];
    page.on('requestfinished', (request) => {
      sizes.push(request.sizes().then(({ responseBodySize }) => responseBodySize));
    });
    await page.goto(running.url, { waitUntil: 'load' });
    await page.waitForFunction(() => performance.getEntriesByName('first-words').length > 0);
    await page.waitForLoadState('networkidle');
    const opening = await page.evaluate(() => ({
      firstScreen: performance.getEntriesByName('first-words')[0]?.startTime ?? 0,
      memory: (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize,
    }));
    const downloaded = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
    await context.close();
    await running.close();
    return { ...opening, downloaded };
  }
}

/** An Expo application of one word, built with this project's own packages. */
function buildEmptyPage(folder: string): string {
  const write = (name: string, content: string) => writeFileSync(join(folder, name), content);
  symlinkSync(join(ROOT, 'node_modules'), join(folder, 'node_modules'));
  write('package.json', JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.js' }));
  write('app.json', JSON.stringify({ expo: { name: 'empty', slug: 'empty', web: { output: 'single' } } }));
  write(
    'index.js',
    `import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
registerRootComponent(() => <Text>Empty</Text>);
`,
  );
  const dist = join(folder, 'dist');
  exportPage(folder, dist);
  return dist;
}
