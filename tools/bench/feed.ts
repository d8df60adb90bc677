import type { Page } from 'playwright-core';
import { PostType } from '../../src/model/entities';
import { lateRow, mountedRow, openListPage, RUSHED, rowHeight, scrollInTurns, THROWN, timeOf } from './lists';
import type { Setup } from './setup';
import type { Row } from './table';

const POSTS = 1_000;

/** Scrolling through many posts with pictures, compared with React Native's plain list. */
export async function feedRows(setup: Setup): Promise<readonly Row[]> {
  fillFeed(setup);
  const page = await setup.openSignedIn();
  await openTab(page, 'Search');
  const memoryBefore = await measureMemory(page);
  await openTab(page, 'Feed');
  const changedByLike = await countChanges(page);

  const plain = await openListPage(setup, 'empty', POSTS, await rowHeight(page));
  await timeOf(plain.button, '[data-row]');
  const slow = await scrollInTurns(page, plain.page, THROWN, 4);
  const fast = await scrollInTurns(page, plain.page, RUSHED);
  await plain.page.close();

  await openTab(page, 'Search');
  const memoryAfter = await measureMemory(page);
  await page.close();
  return [
    lateRow('Frames that come late while rushing through posts', fast),
    lateRow('The same, thrown by a thumb on a slow phone', slow),
    mountedRow('Posts mounted then', fast),
    { what: 'Posts that one like changes', unit: 'rows', brumo: changedByLike, aim: '1 row' },
    {
      what: 'Memory when the feed is left again',
      unit: 'MB',
      brumo: memoryAfter,
      against: ['before it was scrolled', memoryBefore],
      aim: '× 1',
    },
  ];
}

/** Replaces the community's posts by many with a photograph each, whose authors have a photograph too. */
function fillFeed({ services, photo }: Setup): void {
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

async function openTab(page: Page, name: string): Promise<void> {
  await page.getByRole('tab', { name }).click();
  // Until everything has loaded.
  await page.waitForTimeout(2_000);
}

/** The page's memory, in megabytes. */
async function measureMemory(page: Page): Promise<number> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('HeapProfiler.collectGarbage');
  await page.waitForTimeout(500);
  await devtools.send('HeapProfiler.collectGarbage');
  return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1e6;
}

/** Likes the first post, and counts the rows whose elements change. */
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
          // The observer would keep all rows in memory.
          observer.disconnect();
          done(rows.size);
          rows.clear();
        }, 1_000);
      }),
  );
  await page.locator('[data-row]').first().getByRole('checkbox').first().click();
  return changed;
}
