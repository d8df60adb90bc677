import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { json } from 'node:stream/consumers';
import { chromium } from 'playwright-core';
import { signIn } from '../../e2e/rider';
import { builtPages, type Pages } from '../../server/pages';
import { startServices } from '../../server/services';
import { ensureChromium } from '../chromium';

export interface BuiltPage {
  readonly html: string;
  readonly files: Pages;
}

export const readPage = (dist: string): BuiltPage => ({
  html: readFileSync(join(dist, 'index.html'), 'utf8'),
  files: builtPages(dist),
});

export interface Opening {
  /** Milliseconds from opening the page until its first words, or until the first list of a signed-in rider. */
  readonly time: number;
  /** Bytes that were asked for until then: what comes later keeps nobody waiting. */
  readonly downloaded: number;
  readonly memory: number;
}

export interface Circumstances {
  /** A processor four times slower, and a line of 1.6 Mbit/s. */
  readonly isSlow?: boolean;
  /** What the browser has stored. */
  readonly stored?: Readonly<Record<string, string>>;
}

const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 94_000 };

/** Where pages are opened, each in a browser profile of its own. */
export async function setStage() {
  let shown: BuiltPage;
  let stored: Circumstances['stored'] = {};
  let tell = (_: Opening) => {};
  const running = await startServices({
    port: 0,
    dataFolder: null,
    async pages(request, response, path) {
      const show = (page: string) => response.writeHead(200, { 'Content-Type': 'text/html' }).end(page);
      if (path === '/') show(shown.html.replace('<head>', `<head><script>(${tellFigures})()</script>`));
      else if (path === '/start') show(`<script>(${goOn})(${JSON.stringify(stored)})</script>`);
      else if (path === '/figures') tell((await json(request)) as Opening);
      else await shown.files(request, response, path);
    },
  });
  const browser = await chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--disable-quic', '--enable-precise-memory-info'],
  });
  const devtools = await browser.newBrowserCDPSession();

  return {
    /**
     * Opens a page that tells its figures itself, in a profile that Playwright does not know of: a browser that is being
     * watched reads a large script more than once.
     */
    async open(page: BuiltPage, circumstances: Circumstances = {}): Promise<Opening> {
      shown = page;
      stored = circumstances.stored ?? {};
      const opening = new Promise<Opening>((done) => {
        tell = done;
      });
      const { browserContextId } = await devtools.send('Target.createBrowserContext');
      const size = { width: 412, height: 839 };
      const { targetId } = await devtools.send('Target.createTarget', {
        url: 'about:blank',
        browserContextId,
        ...size,
      });
      const { sessionId } = await devtools.send('Target.attachToTarget', { targetId });
      let id = 0;
      const command = (method: string, params: object = {}) =>
        devtools.send('Target.sendMessageToTarget', {
          sessionId,
          message: JSON.stringify({ id: ++id, method, params }),
        });
      if (circumstances.isSlow) {
        await command('Emulation.setCPUThrottlingRate', { rate: 4 });
        await command('Network.enable');
        await command('Network.emulateNetworkConditions', SLOW_LINE);
      }
      await command('Page.navigate', { url: `${running.url}/start` });
      const figures = await opening;
      await devtools.send('Target.disposeBrowserContext', { browserContextId });
      return figures;
    },

    /** Signs a rider in, and gives what the browser stores of it. */
    async signIn(page: BuiltPage): Promise<Record<string, string>> {
      shown = page;
      const phone = await browser.newPage({ viewport: { width: 412, height: 839 }, locale: 'en-US' });
      await phone.goto(running.url);
      await signIn(phone, 'lena@brumo.example');
      await phone.getByRole('tab', { name: 'Search' }).waitFor();
      const isStored = () => Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser'));
      await phone.waitForFunction(isStored);
      await phone.waitForTimeout(1_000);
      // With this token each start would renew the others, and the next one would come with old ones.
      const { 'session.refreshToken': _, ...kept } = await phone.evaluate(() => ({ ...localStorage }));
      await phone.close();
      return kept as Record<string, string>;
    },

    async close(): Promise<void> {
      await browser.close();
      await running.close();
    },
  };
}

/** Runs in the browser: what a new profile costs it should be over before the page opens. */
function goOn(stored: Record<string, string>) {
  for (const [key, text] of Object.entries(stored)) localStorage.setItem(key, text);
  setTimeout(() => location.replace('/'), 300);
}

/** Runs in the page. The browser's own mark for the first picture would count what the page shows while it loads. */
function tellFigures() {
  const isRider = localStorage.getItem('session.accessToken') !== null;
  new MutationObserver((_, observer) => {
    const isShown = isRider
      ? document.querySelector('[data-testid^=post-]')
      : document.getElementById('root')?.textContent;
    if (!isShown) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      const time = performance.now();
      // Some of it comes in after the first words.
      setTimeout(() => {
        const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
        const downloaded = files
          .filter(({ startTime }) => startTime < time)
          .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
        const memory = (performance as unknown as { memory: { usedJSHeapSize: number } }).memory
          .usedJSHeapSize;
        void fetch('/figures', { method: 'POST', body: JSON.stringify({ time, downloaded, memory }) });
      }, 500);
    });
  }).observe(document, { childList: true, subtree: true, characterData: true });
}
