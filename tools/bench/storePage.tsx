import { registerRootComponent } from 'expo';
import { memo, useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createBrumoStore } from '@/appStore';
import type { Post } from '@/model/records';
import { shareStructure } from '@/shared/utilities/structuralSharing';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import { useAppSelector } from '@/store/hooks';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { median } from './turns';

/** All times are milliseconds. */
export type StoreFigures = {
  readonly merging: number;
  /** Merging the same posts again, as when a feed is reopened. */
  readonly mergingKnown: number;
  readonly storing: number;
  readonly restoring: number;
  readonly storedBytes: number;
  /** How many rows of a page of posts render again after a like. */
  readonly renderedRows: number;
  /** Handling an update of a live database query with 2,000 messages, one of them new. */
  readonly listening: number;
};

const { store, persistor } = createBrumoStore();
const { post, removePosts } = domainActionCreators;

export async function measureStore(posts: readonly Post[], records: number): Promise<StoreFigures> {
  const pageAt = (number: number) =>
    Object.fromEntries(posts.map((record) => [`${number} ${record.id}`, record] as const));
  const pages = records / posts.length;
  for (let page = 0; page < pages; page += 1) store.dispatch(post.updatePosts(pageAt(page), 'feed'));
  if (Object.keys(store.getState().domain.posts).length !== records)
    throw new Error('The posts did not reach the store.');

  return {
    merging: measureMerging(Array.from({ length: 10 }, (_, page) => pageAt(pages + page))),
    mergingKnown: measureMerging(
      Array.from({ length: Math.min(pages, 10) }, (_, page) => copy(pageAt(page))),
    ),
    ...(await measureStoring()),
    renderedRows: await countRenderedRows(Object.keys(pageAt(0))),
    listening: measureListening(2_000),
  };
}

/** A deep copy: each response of the server is parsed anew. */
const copy = <Data,>(data: Data): Data => JSON.parse(JSON.stringify(data));

function measureMerging(pages: readonly Readonly<Record<string, Post>>[]): number {
  const times: number[] = [];
  for (let run = 0; run < 60; run += 1) {
    const start = performance.now();
    for (const page of pages) store.dispatch(post.updatePosts(page, 'further pages'));
    times.push((performance.now() - start) / pages.length);
    store.dispatch(removePosts('further pages'));
  }
  return median(times);
}

function measureListening(count: number): number {
  const messages = (first: number) =>
    Array.from({ length: count }, (_, index) => ({
      _id: `${first + index}`,
      createdAt: first + index,
      text: `Message ${first + index}`,
      user: { _id: 'ada', name: 'Ada' },
    }));
  const runs = 50;
  let time = 0;
  let shown = messages(0);
  for (let run = 1; run <= runs; run += 1) {
    const received = messages(run);
    const start = performance.now();
    const next = shareStructure(shown, received);
    time += performance.now() - start;
    if (next[0] !== shown[1]) throw new Error('A message became another record without a change.');
    shown = next;
  }
  return time / runs;
}

/** Nothing else runs while the store is written, so the page may freeze for up to this long. */
async function measureStoring(): Promise<Pick<StoreFigures, 'storing' | 'restoring' | 'storedBytes'>> {
  const runs = 100;
  let [storing, restoring] = [0, 0];
  for (let run = 0; run < runs; run += 1) {
    const username = `rider ${run}`;
    const start = performance.now();
    store.dispatch(profileActionCreators.updateMyProfile({ username }));
    await persistor.flush();
    const stored = performance.now();
    const restarted = createBrumoStore();
    await new Promise<void>((done) => restarted.persistor.onRestored(done));
    storing += stored - start;
    restoring += performance.now() - stored;
    if (restarted.store.getState().myProfile.username !== username)
      throw new Error('The restored store lacks a change.');
  }
  const storedBytes = JSON.stringify(localStorage).length;
  return { storing: storing / runs, restoring: restoring / runs, storedBytes };
}

let renderedRows = 0;

const Row = memo(function Row({ id }: { id: string }) {
  const { likeCount } = useAppSelector((state) => getPost(state, id));
  useEffect(() => {
    renderedRows += 1;
  });
  return <Text>{likeCount}</Text>;
});

async function countRenderedRows(ids: readonly string[]): Promise<number> {
  const waitForRender = () => new Promise((done) => setTimeout(done, 100));
  registerRootComponent(() => (
    <Provider store={store}>
      {ids.map((id) => (
        <Row key={id} id={id} />
      ))}
    </Provider>
  ));
  await waitForRender();
  if (renderedRows !== ids.length)
    throw new Error(`${renderedRows} rows were rendered in place of ${ids.length}.`);
  store.dispatch(post.addLike(ids[7] ?? ''));
  await waitForRender();
  return renderedRows - ids.length;
}
