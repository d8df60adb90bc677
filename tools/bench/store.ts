import type { Post, SignInResult } from '../../src/model/records';
import type { Setup } from './setup';
import type { StoreFigures } from './storePage';
import type { Row } from './table';
import { inTurns } from './turns';

const [FEW, MANY] = [2_000, 20_000];
const PAGE_OF_POSTS = 50;

/** The cost of a long session: the same work in a store with few records and in one with many. */
export async function storeRows(setup: Setup): Promise<readonly Row[]> {
  const posts = await fetchPosts(setup.url);
  const measure = (records: number) => async (): Promise<StoreFigures> => {
    const page = await setup.open('/bench');
    const figures = await page.evaluate(
      async ([posts, records]) => (await bench.store()).measureStore(posts, records),
      [posts, records] as const,
    );
    await page.close();
    return figures;
  };
  const { few, many } = await inTurns(3, { few: measure(FEW), many: measure(MANY) });
  const row = (what: string, field: keyof StoreFigures, unit: string, aim: string): Row => ({
    what,
    unit,
    brumo: many[field],
    against: [`${FEW} records`, few[field]],
    aim,
  });
  return [
    row(`Merging ${PAGE_OF_POSTS} posts into ${MANY} records`, 'merging', 'ms', '× 2'),
    row('Merging posts that are there', 'mergingKnown', 'ms', '× 2'),
    row('Storing a change', 'storing', 'ms', 'under 16 ms'),
    row('Restoring the store after that', 'restoring', 'ms', 'under 16 ms'),
    row('Stored for the next start', 'storedBytes', 'bytes', '× 1'),
    row(`Rows rendered of ${PAGE_OF_POSTS} after a like`, 'renderedRows', 'row', '1 row'),
    {
      ...row('Taking in a live message with 2000 there', 'listening', 'ms', 'under 16 ms'),
      against: undefined,
    },
  ];
}

/** Posts from the server, for records of a realistic size. */
async function fetchPosts(url: string): Promise<readonly Post[]> {
  const headers = { 'Content-Type': 'application/json' };
  const credentials = { email: 'lena@brumo.example', password: 'brumbrum', deviceId: 'bench' };
  const login = await fetch(`${url}/api/v1/session/login`, {
    method: 'POST',
    headers,
    body: JSON.stringify(credentials),
  });
  const { accessToken } = (await login.json()) as SignInResult;
  const feed = await fetch(`${url}/api/v2/feed/global?limit=${PAGE_OF_POSTS}`, {
    headers: { 'x-access-token': accessToken },
  });
  return ((await feed.json()) as { readonly data: readonly Post[] }).data;
}
