import type { Post, Session } from '../../src/model/records';
import { SCREEN } from './feed';
import { withSmallPage } from './smallPage';
import type { StoreFigures } from './storePage';
import type { Row } from './table';

const FEW = 200;
const MANY = 20_000;
const PAGE_OF_POSTS = 50;

/** What a long session costs: the same work in a store with few records and in one with many. */
export const storeRows = (): Promise<readonly Row[]> =>
  withSmallPage('storePage', async (browser, url) => {
    const posts = await fetchPosts(url);
    const measure = async (records: number): Promise<StoreFigures> => {
      const page = await browser.newPage(SCREEN);
      await page.goto(url);
      const figures = await page.evaluate(([posts, records]) => globalThis.measureStore(posts, records), [
        posts,
        records,
      ] as const);
      await page.close();
      return figures;
    };
    const few = await measure(FEW);
    const many = await measure(MANY);
    const row = (what: string, field: keyof StoreFigures, unit: string, aim: string): Row => {
      const text = ({ [field]: value }: StoreFigures) => `${Number(value.toPrecision(2))} ${unit}`;
      const ratio = (many[field] / few[field]).toFixed(2);
      return { what, brumo: text(many), against: `${FEW} records ${text(few)} (× ${ratio})`, aim };
    };
    return [
      row(`Merging ${PAGE_OF_POSTS} posts into ${MANY} records`, 'merging', 'ms', '× 2'),
      row(`Merging ${PAGE_OF_POSTS} posts that are there, with ${MANY} records`, 'mergingKnown', 'ms', '× 2'),
      row(`Storing a change, with ${MANY} records`, 'storing', 'ms', 'under 16 ms'),
      row('Restoring the store after that', 'restoring', 'ms', 'under 16 ms'),
      row(`Stored for the next start, with ${MANY} records`, 'storedBytes', 'bytes', '× 1'),
      row(`Taking in a live message, with 2000 there`, 'listening', 'ms', 'under 16 ms'),
      row(`Drawn of ${PAGE_OF_POSTS} rows after a like`, 'drawnRows', 'row', '1 row'),
    ];
  });

/** Posts as they come from the server, for records of a true size. */
async function fetchPosts(url: string): Promise<readonly Post[]> {
  const headers = { 'Content-Type': 'application/json' };
  const credentials = { email: 'lena@brumo.example', password: 'brumbrum', deviceId: 'bench' };
  const login = await fetch(`${url}/api/v1/session/login`, {
    method: 'POST',
    headers,
    body: JSON.stringify(credentials),
  });
  const { accessToken } = (await login.json()) as Session;
  const feed = await fetch(`${url}/api/v2/feed/global?limit=${PAGE_OF_POSTS}`, {
    headers: { 'x-access-token': accessToken },
  });
  return ((await feed.json()) as { readonly data: readonly Post[] }).data;
}
