import { chromium, devices, type JSHandle, type Page } from 'playwright-core';
import { builtPages } from '../../server/pages';
import { startServices } from '../../server/services';
import type { Post, Session } from '../../src/model/records';
import { buildPage, PAGE } from '../buildPage';
import { ensureChromium } from '../chromium';
import { median, type Row } from './table';

const FEW = 200;
const MANY = 20_000;
const PAGE_OF_POSTS = 50;

interface Store {
  getState(): { readonly domain: { readonly posts: Readonly<Record<string, unknown>> } };
  dispatch(action: object): void;
}

interface Figures {
  /** All times are milliseconds. */
  readonly merging: number;
  readonly storing: number;
  readonly storedBytes: number;
  /** Rows of a feed, each of which is drawn again when its own post is another object. */
  readonly redrawn: number;
}

/** What a long session costs: the same work in a store with few records and in one with many. */
export async function storeRows(): Promise<readonly Row[]> {
  buildPage();
  const running = await startServices({ port: 0, dataFolder: null, pages: builtPages(PAGE) });
  const browser = await chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--disable-quic'],
  });
  try {
    const posts = await fetchPosts(running.url);
    const measure = async (records: number): Promise<Figures> => {
      const page = await browser.newPage(devices['Pixel 7']);
      await page.goto(running.url, { waitUntil: 'networkidle' });
      const figures = await measureStore(await findStore(page), posts, records);
      await page.close();
      return figures;
    };
    const few = await measure(FEW);
    const many = await measure(MANY);
    const row = (what: string, field: keyof Figures, unit: string, aim: string): Row => {
      const text = ({ [field]: value }: Figures) => `${Number(value.toPrecision(2))} ${unit}`;
      const ratio = (many[field] / few[field]).toFixed(2);
      return { what, brumo: text(many), against: `${FEW} records ${text(few)} (× ${ratio})`, aim };
    };
    return [
      row(`Merging ${PAGE_OF_POSTS} posts into ${MANY} records`, 'merging', 'ms', '× 2'),
      row(`Rows drawn after a like, with ${MANY} records`, 'redrawn', 'row', '1 row'),
      row(`Storing a change, with ${MANY} records`, 'storing', 'ms', 'under 16 ms'),
      row(`Stored for the next start, with ${MANY} records`, 'storedBytes', 'bytes', '× 1'),
    ];
  } finally {
    await browser.close();
    await running.close();
  }
}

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

/** The page does not hand out its store, but React's root leads to the component that was given it. */
async function findStore(page: Page): Promise<JSHandle<Store>> {
  return page.evaluateHandle(() => {
    interface Fiber {
      readonly child: Fiber | null;
      readonly memoizedProps: { readonly store?: Store } | null;
    }
    const entries = Object.entries(document.getElementById('root') ?? {});
    const container = entries.find(([name]) => name.startsWith('__reactContainer'))?.[1] as
      | { readonly stateNode: { readonly current: Fiber } }
      | undefined;
    for (let fiber = container?.stateNode.current ?? null; fiber; fiber = fiber.child)
      if (fiber.memoizedProps?.store) return fiber.memoizedProps.store;
    throw new Error('The page has no store.');
  });
}

async function measureStore(
  store: JSHandle<Store>,
  posts: readonly Post[],
  records: number,
): Promise<Figures> {
  const { merging, storing, ...counts } = await store.evaluate(
    async ({ dispatch, getState }, { posts, records }) => {
      const runs = 60;
      const further = 10;
      const pages = Array.from({ length: records / posts.length + further }, (_, page) => ({
        type: 'domain:post/UPDATE_POSTS',
        payload: {
          posts: Object.fromEntries(posts.map((post) => [`${page} ${post.id}`, post])),
          subscribers: [page * posts.length < records ? 'feed' : 'further pages'],
        },
      }));
      for (const page of pages.slice(0, -further)) dispatch(page);

      const merging: number[] = [];
      for (let run = 0; run < runs; run += 1) {
        const start = performance.now();
        for (const page of pages.slice(-further)) dispatch(page);
        merging.push((performance.now() - start) / further);
        if (Object.keys(getState().domain.posts).length !== pages.length * posts.length)
          throw new Error('The posts did not reach the store.');
        dispatch({
          type: 'domain/REMOVE_ENTITIES',
          payload: { type: 'posts', subscriber: 'further pages' },
        });
      }

      const before = Object.entries(getState().domain.posts);
      dispatch({ type: 'domain:post/ADD_LIKE', payload: { id: before[0]?.[0] } });
      const { posts: after } = getState().domain;
      const redrawn = before.filter(([id, post]) => after[id] !== post).length;

      const storing: number[] = [];
      for (let run = 0; run < runs; run += 1) {
        const start = performance.now();
        dispatch({ type: 'settings/SET_SETTINGS', settings: { isMetric: run % 2 === 0 } });
        dispatch({ type: 'profile/FOLLOW_SUCCESS', profileId: `rider ${run}` });
        // The store writes at the end of the turn, just before this. The browser itself lets 4 ms pass.
        await new Promise((done) => setTimeout(done, 0));
        storing.push(performance.now() - start);
      }
      if (!localStorage.getItem('myProfile')?.includes(`rider ${runs - 1}`))
        throw new Error('The changes were not stored.');
      const entries = ['auth', 'posts', 'settings', 'myProfile'].map((name) => localStorage.getItem(name));
      return { merging, storing, redrawn, storedBytes: entries.join('').length };
    },
    { posts, records },
  );
  return { ...counts, merging: median(merging), storing: median(storing) };
}
