import { EventEmitter } from 'node:events';
import { cpSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { json } from 'node:stream/consumers';
import { type Browser, chromium, type Page } from 'playwright-core';
import { signIn } from '../../e2e/rider';
import { builtPages } from '../../server/pages';
import { type RunningServices, startServices } from '../../server/services';
import { buildPage, exportPage, PAGE } from '../buildPage';
import { ensureChromium } from '../chromium';

const PHOTOS = 12;
export const SCREEN = { width: 412, height: 839 };

export type Setup = Awaited<ReturnType<typeof setUp>>;

/** What all benchmarks share: the built pages, the services and a browser. */
export async function setUp() {
  buildPage();
  const folder = mkdtempSync(join(tmpdir(), 'brumo-bench-'));
  const build = (script: string) => {
    exportPage(folder, `/tools/bench/${script}`);
    return readFileSync(join(folder, 'index.html'), 'utf8');
  };
  /** The pages by their paths. `/empty` shows one word with the same packages, `/bench` runs what `pages.ts` lists. */
  const pages = new Map([
    ['/empty', build('emptyPage')],
    ['/bench', build('pages')],
    ['/', readFileSync(join(PAGE, 'index.html'), 'utf8')],
  ]);
  cpSync(PAGE, folder, { recursive: true });

  const serveFile = builtPages(folder);
  const photos: Buffer[] = [];
  /** Emits `figures` when a page has sent its own. */
  const pageFigures = new EventEmitter();
  const running = await startServices({
    port: 0,
    dataFolder: null,
    async pages(request, response, path) {
      const page = pages.get(path);
      const photo = photos[Number(/^\/photo-(\d+)\.jpg$/.exec(path)?.[1])];
      if (page)
        response.writeHead(200, { 'Content-Type': 'text/html', 'Cache-Control': 'no-cache' }).end(page);
      else if (photo)
        response.writeHead(200, { 'Content-Type': 'image/jpeg', 'Cache-Control': 'max-age=3600' }).end(photo);
      else if (path === '/figures') {
        pageFigures.emit('figures', await json(request));
        response.end();
      } else await serveFile(request, response, path);
    },
  });
  const browser = await chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--disable-quic', '--enable-precise-memory-info'],
  });
  photos.push(...(await takePhotos(browser, running)));

  const open = async (path: string): Promise<Page> => {
    // In a browser profile, and so a process, of its own.
    const page = await browser.newPage({ viewport: SCREEN, locale: 'en-US' });
    await page.goto(running.url + path);
    return page;
  };
  return {
    ...running,
    browser,
    pages,
    pageFigures,
    open,
    /** The address of a photograph. There are only a few, which are reused. */
    photo: (number: number) => `${running.url}/photo-${number % PHOTOS}.jpg`,

    async openSignedIn(): Promise<Page> {
      const page = await open('/');
      await signIn(page, 'lena@brumo.example');
      await page.locator('[data-row]').first().waitFor();
      return page;
    },

    async close(): Promise<void> {
      await browser.close();
      await running.close();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

/**
 * Renders photographs: the community's pictures are SVG, which browsers take far longer to draw than what riders
 * upload.
 */
async function takePhotos(browser: Browser, { services }: RunningServices): Promise<Buffer[]> {
  const drawings = services.tables.posts
    .values()
    .flatMap(({ mediaGallery }) => mediaGallery?.media ?? [])
    .filter(({ url }) => url?.endsWith('.svg'));
  const page = await browser.newPage({ viewport: { width: 1_080, height: 1_080 } });
  const photos: Buffer[] = [];
  for (const { url } of drawings.slice(0, PHOTOS)) {
    await page.goto(url ?? '');
    photos.push(await page.screenshot({ type: 'jpeg' }));
  }
  await page.close();
  return photos;
}
