import { type Browser, type BrowserContextOptions, chromium, devices, type Page } from 'playwright-core';
import type { Fault } from '../server/local/faults';
import { builtPages } from '../server/pages';
import { type RunningServices, startServices } from '../server/services';
import { PAGE } from '../tools/buildPage';

/**
 * For a file of journeys: one browser, and services of its own with a fresh demonstration community. `open`
 * hands every journey a new phone with Brumo on it. An error that the page did not catch fails the journey.
 */
export function phones() {
  let browser: Browser;
  let running: RunningServices;
  const problems: string[] = [];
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
    expect(problems.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    await browser?.close();
    await running?.close();
  });

  return {
    /** The services behind the phones, to look into and to stage faults with. */
    get services() {
      return running.services;
    },
    /** Lets the next such request, or command ("SAVE_LIKE"), go wrong. */
    async stageFault(request: string, fault: Partial<Fault>): Promise<void> {
      const body = JSON.stringify({ ...fault, request });
      await fetch(`${running.url}/local/faults`, { method: 'POST', body });
    },
    async open(options: BrowserContextOptions = {}, path = '/'): Promise<Page> {
      const context = await browser.newContext({
        ...devices['Pixel 7'],
        locale: 'en-US',
        // Neither animations nor fine pixels are looked at: without them journeys take a fifth less time.
        reducedMotion: 'reduce',
        deviceScaleFactor: 1,
        ...options,
      });
      context.setDefaultTimeout(30_000);
      await context.addInitScript(touchAtOnce);
      const page = await context.newPage();
      page.on('pageerror', (error) => problems.push(error.message));
      await page.goto(running.url + path, { waitUntil: 'commit' });
      return page;
    },
  };
}

/**
 * What arrives takes no touches for a moment. Journeys would spend a third of their time on it: they go on at once, until
 * they remove this style.
 */
function touchAtOnce(): void {
  addEventListener('DOMContentLoaded', () => {
    const style = document.createElement('style');
    style.id = 'touch-at-once';
    style.textContent = '[data-testid=arrival] { pointer-events: none !important }';
    document.head.append(style);
  });
}
