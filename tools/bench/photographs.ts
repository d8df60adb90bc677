import type { Browser } from 'playwright-core';
import { builtPages, type Pages } from '../../server/pages';
import { type RunningServices, startServices } from '../../server/services';
import { buildPage, PAGE } from '../buildPage';
import { openBrowser } from './smallPage';

const PHOTOS = 12;

/** The address of a photograph. There are a few, which come round again. */
export type Photographs = (number: number) => string;

/** Serves Brumo with photographs, for as long as `measure` takes. */
export async function withPhotographs<Figures>(
  measure: (browser: Browser, running: RunningServices, photo: Photographs) => Promise<Figures>,
): Promise<Figures> {
  buildPage();
  const photos: Buffer[] = [];
  const page = builtPages(PAGE);
  const pages: Pages = async (request, response, path) => {
    const photo = photos[Number(/^\/photo-(\d+)\.jpg$/.exec(path)?.[1])];
    if (!photo) return page(request, response, path);
    response.writeHead(200, { 'Content-Type': 'image/jpeg', 'Cache-Control': 'max-age=3600' }).end(photo);
  };
  const running = await startServices({ port: 0, dataFolder: null, pages });
  const browser = await openBrowser();
  try {
    photos.push(...(await takePhotos(browser, running)));
    return await measure(browser, running, (number) => `${running.url}/photo-${number % PHOTOS}.jpg`);
  } finally {
    await browser.close();
    await running.close();
  }
}

/** The community's pictures are drawings, which take a browser far longer than the photographs of riders. */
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
