import type { Browser, CDPSession, Page } from 'playwright-core';
import { signIn } from '../../e2e/rider';
import type { RunningServices } from '../../server/services';
import { PostType } from '../../src/model/entities';
import { type Photographs, withPhotographs } from './photographs';
import { withSmallPage } from './smallPage';
import type { Row } from './table';

const POSTS = 1_000;
export const SCREEN = { viewport: { width: 412, height: 839 }, locale: 'en-US' };

/** In points a frame: as fast as a thumb throws a list, and several throws on top of each other. */
export const [THROWN, RUSHED] = [60, 200];
/** So long the slowed-down processor is watched. */
const SLOW_FRAMES = 600;

export interface Scrolling {
  /** Of a hundred frames, how many came late. */
  readonly late: number;
  readonly rowsAtEnd: number;
  /** How far it went. */
  readonly way: number;
}

interface Figures {
  readonly slow: Scrolling;
  readonly all: Scrolling;
}

/** Scrolling through many posts with pictures, held against the toolkit's plain list. */
export async function feedRows(): Promise<readonly Row[]> {
  const feed = await measureFeed();
  const height = Math.round(feed.all.way / POSTS);
  const plain = await withSmallPage('plainPage', async (browser, url) => {
    const page = await browser.newPage(SCREEN);
    await page.goto(`${url}?count=${POSTS}&height=${height}`);
    return scrollAll(page);
  });
  const late = (what: string, kind: keyof Figures): Row => ({
    what,
    brumo: `${feed[kind].late.toFixed(1)} % late`,
    against: `empty rows in a plain list ${plain[kind].late.toFixed(1)} %`,
    aim: 'under 1 %',
  });
  return [
    late(`Frames while scrolling ${POSTS} posts`, 'all'),
    late('The same, slow phone', 'slow'),
    {
      what: 'Posts mounted at their end',
      brumo: `${feed.all.rowsAtEnd} rows`,
      against: `plain list ${plain.all.rowsAtEnd} rows`,
      aim: 'what a few screens hold',
    },
    {
      what: 'Posts that one like changes',
      brumo: `${feed.changedByLike}`,
      against: '',
      aim: '1',
    },
    {
      what: 'Memory that they leave when the feed is left',
      brumo: `${((feed.memoryAfter - feed.memoryBefore) / 1e6).toFixed(1)} MB`,
      against: `${(feed.memoryBefore / 1e6).toFixed(1)} MB before`,
      aim: '0 MB',
    },
  ];
}

const measureFeed = () =>
  withPhotographs((browser, running, photo) => {
    fillFeed(running, photo);
    return readFeed(browser, running.url);
  });

/** Puts many posts with a photograph each in the place of the community's own, by riders with a photograph. */
function fillFeed({ services }: RunningServices, photo: Photographs): void {
  const { posts, profiles } = services.tables;
  for (const [number, profile] of profiles.values().entries())
    profiles.put(profile._id, { ...profile, avatarUrl: photo(number) });
  const models = posts.filter(
    ({ data, locationId, mediaGallery }) =>
      data.type === PostType.Post && !locationId && mediaGallery?.media?.[0]?.url?.endsWith('.svg') === true,
  );
  for (const { id } of posts.values()) posts.delete(id);
  const now = Date.now();
  for (let number = 0; number < POSTS; number += 1) {
    const model = models[number % models.length];
    const [picture] = model?.mediaGallery?.media ?? [];
    if (!model?.mediaGallery || !picture) continue;
    const id = `post-${number}`;
    const media = [
      {
        ...picture,
        url: photo(number),
        meta: { originalWidth: 1_080, originalHeight: 1_080 },
      },
    ];
    const publishedAt = now - number * 60_000;
    posts.put(id, { ...model, id, publishedAt, mediaGallery: { ...model.mediaGallery, media } });
  }
}

async function readFeed(browser: Browser, url: string) {
  const page = await browser.newPage(SCREEN);
  await page.goto(url);
  await signIn(page, 'lena@brumo.example');
  await page.locator('[data-row]').first().waitFor();
  const devtools = await page.context().newCDPSession(page);

  await openTab(page, 'Search');
  const memoryBefore = await measureMemory(page, devtools);
  await openTab(page, 'Feed');
  await page.locator('[data-row]').first().waitFor();
  const changedByLike = await countChanges(page);
  const figures = await scrollAll(page);
  await openTab(page, 'Search');
  const memoryAfter = await measureMemory(page, devtools);
  return { ...figures, changedByLike, memoryBefore, memoryAfter };
}

async function openTab(page: Page, name: string): Promise<void> {
  await page.getByRole('tab', { name }).click();
  // Until all that belongs to it is there.
  await page.waitForTimeout(2_000);
}

async function measureMemory(page: Page, devtools: CDPSession): Promise<number> {
  await devtools.send('HeapProfiler.collectGarbage');
  await page.waitForTimeout(500);
  await devtools.send('HeapProfiler.collectGarbage');
  return (await devtools.send('Runtime.getHeapUsage')).usedSize;
}

/** Likes the first post, and counts the rows in which something is different then. */
async function countChanges(page: Page): Promise<number> {
  const changed = page.evaluate(
    () =>
      new Promise<number>((done) => {
        const rows = new Set<Element | null>();
        const observer = new MutationObserver((changes) => {
          for (const { target } of changes)
            rows.add((target as Element).parentElement?.closest('[data-row]') ?? null);
        });
        const every = { subtree: true, childList: true, attributes: true, characterData: true };
        observer.observe(document.querySelector('[data-row]')?.parentElement as Element, every);
        setTimeout(() => {
          // It would keep all rows in memory.
          observer.disconnect();
          done(rows.size);
          rows.clear();
        }, 1_000);
      }),
  );
  await page.locator('[data-row]').first().getByRole('checkbox').first().click();
  return changed;
}

/** First a part of the list with a processor that is four times slower, and then all the rest. */
async function scrollAll(page: Page): Promise<Figures> {
  // The browser would look for what is under the mouse after each frame.
  await page.mouse.move(0, 0);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const slow = await scroll(page, THROWN, SLOW_FRAMES);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return { slow, all: await scroll(page, RUSHED) };
}

export const scroll = (page: Page, speed: number, most = Number.POSITIVE_INFINITY): Promise<Scrolling> =>
  page.evaluate(
    async ([speed, most]) => {
      const list = [...document.querySelectorAll('div')].find(
        (box) => box.scrollHeight > 2 * box.clientHeight && getComputedStyle(box).overflowY === 'auto',
      ) as HTMLElement;
      let [frames, late, waited] = [0, 0, 0];
      let last = await new Promise(requestAnimationFrame);
      // At the end of what is loaded the next page may take a moment.
      while (frames < most && waited < 120) {
        const before = list.scrollTop;
        list.scrollBy(0, speed);
        waited = list.scrollTop === before ? waited + 1 : 0;
        const now = await new Promise(requestAnimationFrame);
        frames += 1;
        if (now - last > 25) late += 1;
        last = now;
      }
      const rowsAtEnd = document.querySelectorAll('[data-row]').length;
      return { late: (100 * late) / frames, rowsAtEnd, way: list.scrollHeight };
    },
    [speed, most] as const,
  );
