import { type Browser, type BrowserContextOptions, chromium, devices, type Page } from 'playwright-core';
import type { Fault } from '../server/local/faults';
import { builtPages } from '../server/pages';
import { type RunningServices, startServices } from '../server/services';
import { PAGE } from '../tools/buildPage';

/**
 * One browser for a test file, with services and a fresh demonstration community of its own. `open` gives each test a
 * new phone with Brumo on it. An uncaught error in the page fails the test.
 */
export function phones() {
  let browser: Browser;
  let running: RunningServices;
  const pageErrors: string[] = [];
  // A busy machine may take many times as long as an idle one.
  jest.setTimeout(120_000);

  beforeAll(async () => {
    [browser, running] = await Promise.all([
      chromium.launch({
        executablePath: process.env.CHROMIUM_PATH,
        args: ['--disable-background-networking', '--disable-quic'],
      }),
      startServices({ port: 0, dataFolder: null, pages: builtPages(PAGE) }),
    ]);
  });
  afterEach(async () => {
    await Promise.all(browser.contexts().map((context) => context.close()));
    expect(pageErrors.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    await browser?.close();
    await running?.close();
  });

  return {
    /** The phones' services, to read their state and to stage faults. */
    get services() {
      return running.services;
    },
    /** Lets the next request of this kind, or command ("SAVE_LIKE"), fail. */
    async stageFault(request: string, fault: Partial<Fault>): Promise<void> {
      const body = JSON.stringify({ ...fault, request });
      await fetch(`${running.url}/local/faults`, { method: 'POST', body });
    },
    async open(options: BrowserContextOptions = {}, path = '/'): Promise<Page> {
      const context = await browser.newContext({
        ...devices['Pixel 7'],
        locale: 'en-US',
        // No test checks animations or fine pixels: without them the tests take a fifth less time.
        reducedMotion: 'reduce',
        deviceScaleFactor: 1,
        ...options,
      });
      context.setDefaultTimeout(30_000);
      await context.addInitScript(touchAtOnce);
      const page = await context.newPage();
      page.on('pageerror', (error) => pageErrors.push(error.message));
      await page.goto(running.url + path, { waitUntil: 'commit' });
      return page;
    },
  };
}

/**
 * A screen that has just opened ignores touches for a moment. Tests would spend a third of their time waiting for
 * that, so this style switches it off. A test that needs the pause removes the style.
 */
function touchAtOnce(): void {
  addEventListener('DOMContentLoaded', () => {
    const style = document.createElement('style');
    style.id = 'touch-at-once';
    style.textContent = '[data-testid=double-tap-shield] { pointer-events: none !important }';
    document.head.append(style);
    // Brumo also checks the time of a click.
    addEventListener(
      'click',
      (click) => style.isConnected && Object.defineProperty(click, 'timeStamp', { value: Number.MAX_VALUE }),
      { capture: true },
    );
  });
}
