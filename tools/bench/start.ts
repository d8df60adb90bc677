import { once } from 'node:events';
import { orGiveUp } from './giveUp';
import { SCREEN, type Setup } from './setup';
import type { Row } from './table';
import { inTurns } from './turns';

const [TURNS, SLOW_TURNS] = [7, 3];
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 94_000 };

type Opening = {
  /** Milliseconds from opening the page until its first text, or until the first list of a signed-in rider. */
  readonly time: number;
  /** Kilobytes that were downloaded by then: nobody waits for later files. */
  readonly downloaded: number;
  /** In megabytes. */
  readonly memory: number;
};

interface Circumstances {
  /** Emulates a processor four times slower, and a connection of 1.6 Mbit/s. */
  readonly isSlow?: boolean;
  /** The initial content of `localStorage`. */
  readonly stored?: Readonly<Record<string, string>>;
  /** Opens the page a second time, with its files in the browser's cache. */
  readonly isCached?: boolean;
}

/** Opening Brumo, compared with a page that shows one word with the same packages. */
export async function startRows(setup: Setup): Promise<readonly Row[]> {
  const stored = await storeSession(setup);
  const open = (path: string, circumstances?: Circumstances) => () => openOnce(setup, path, circumstances);
  const first = await inTurns(TURNS, { brumo: open('/'), empty: open('/empty') });
  const isSlow = true;
  const slow = await inTurns(SLOW_TURNS, {
    brumo: open('/', { isSlow }),
    signedIn: open('/', { isSlow, stored }),
    empty: open('/empty', { isSlow }),
    returning: open('/', { isSlow, stored, isCached: true }),
    emptyAgain: open('/empty', { isSlow, isCached: true }),
  });
  const row = (what: string, unit: string, aim: string, brumo: number, empty: number): Row => ({
    what,
    unit,
    brumo,
    against: ['empty page', empty],
    aim,
  });
  const { brumo, empty } = first;
  const { signedIn, returning, emptyAgain } = slow;
  return [
    row('First screen', 'ms', '× 1.5', brumo.time, empty.time),
    row('Downloaded by then, compressed', 'kB', 'under 700 kB', brumo.downloaded, empty.downloaded),
    row('Memory after it', 'MB', '', brumo.memory, empty.memory),
    row('First screen, slow phone and line', 'ms', '× 2', slow.brumo.time, slow.empty.time),
    row('First list of a signed-in rider, as slow', 'ms', '× 3', signedIn.time, slow.empty.time),
    row('Downloaded by then', 'kB', '', signedIn.downloaded, slow.empty.downloaded),
    row('The same list with the scripts in the cache', 'ms', '× 3', returning.time, emptyAgain.time),
    row('Downloaded by then', 'kB', '', returning.downloaded, emptyAgain.downloaded),
  ];
}

/** Signs a rider in, and returns what the browser has stored. */
async function storeSession(setup: Setup): Promise<Readonly<Record<string, string>>> {
  const page = await setup.openSignedIn();
  await page.waitForFunction(() =>
    Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')),
  );
  await page.waitForTimeout(1_000);
  // Without the refresh token: the first start would replace it, and the later ones would come with the old one.
  const { 'session.refreshToken': _, ...items } = await page.evaluate(() => ({ ...localStorage }));
  await page.close();
  return items as Record<string, string>;
}

/**
 * Opens a page that reports its own figures, in a new profile without Playwright attached: a browser under its
 * control parses a large script more than once.
 */
async function openOnce(setup: Setup, path: string, circumstances: Circumstances = {}): Promise<Opening> {
  const { isSlow = false, stored = {}, isCached = false } = circumstances;
  const page = setup.pages.get(path)?.replace('<head>', `<head><script>(${sendFigures})()</script>`);
  setup.pages.set('/measured', page ?? '');
  setup.pages.set('/start', `<script>(${openMeasuredPage})(${JSON.stringify(stored)})</script>`);
  const devtools = await setup.browser.newBrowserCDPSession();
  const { browserContextId } = await devtools.send('Target.createBrowserContext');
  const visit = async (isSlow: boolean): Promise<Opening> => {
    const { targetId } = await devtools.send('Target.createTarget', {
      url: 'about:blank',
      browserContextId,
      newWindow: true,
      ...SCREEN,
    });
    const { sessionId } = await devtools.send('Target.attachToTarget', { targetId });
    let id = 0;
    const command = (method: string, params: object = {}) =>
      devtools.send('Target.sendMessageToTarget', {
        sessionId,
        message: JSON.stringify({ id: ++id, method, params }),
      });
    if (isSlow) {
      await command('Emulation.setCPUThrottlingRate', { rate: 4 });
      await command('Network.enable');
      await command('Network.emulateNetworkConditions', SLOW_LINE);
    }
    const figures = once(setup.pageFigures, 'figures');
    await command('Page.navigate', { url: `${setup.url}/start` });
    const [opening] = await orGiveUp(`${path} opens`, figures);
    await devtools.send('Target.closeTarget', { targetId });
    return opening;
  };
  if (isCached) await visit(false);
  const opening = await visit(isSlow);
  await devtools.send('Target.disposeBrowserContext', { browserContextId });
  await devtools.detach();
  return opening;
}

/** Runs in the browser. Lets the start-up work of a new profile end before the page opens. */
function openMeasuredPage(stored: Record<string, string>) {
  for (const [key, text] of Object.entries(stored)) localStorage.setItem(key, text);
  setTimeout(() => location.replace('/measured'), 300);
}

/** Runs in the page. The browser's own "first contentful paint" would count the loading logo. */
function sendFigures() {
  // Restores the address that the application's router expects.
  history.replaceState(null, '', '/');
  const isRider = localStorage.getItem('session.accessToken') !== null;
  new MutationObserver((_, observer) => {
    const isShown = isRider
      ? document.querySelector('[data-testid^=post-]')
      : document.getElementById('root')?.textContent;
    if (!isShown) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      const time = performance.now();
      // Some of the text is rendered a little later.
      setTimeout(() => {
        const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
        const downloaded = files
          .filter(({ responseEnd }) => responseEnd > 0 && responseEnd <= time)
          // `transferSize` is 0 for files from the browser's cache.
          .reduce((sum, { transferSize }) => sum + transferSize / 1e3, 0);
        const { memory } = performance as unknown as { memory: { usedJSHeapSize: number } };
        const figures = { time, downloaded, memory: memory.usedJSHeapSize / 1e6 };
        void fetch('/figures', { method: 'POST', body: JSON.stringify(figures) });
      }, 500);
    });
  }).observe(document, { childList: true, subtree: true, characterData: true });
}
