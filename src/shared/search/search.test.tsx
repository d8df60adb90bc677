/** @localServices */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { holdNext } from '../../../test/holdNext';
import { allowLogged } from '../../../test/logged';
import { renderInApp } from '../../../test/render';
import { pause, until } from '../../../test/until';
import { ConnectedSearch } from './ConnectedSearch';
import { FlatListHits } from './FlatListHits';
import { SearchBox } from './SearchBox';
import { SearchSettings } from './SearchScope';
import { SearchWrap } from './SearchWrap';
import { searchService } from './searchService';
import { useSearch } from './useSearch';

/**
 * The spy passes calls on to the real method unless a test queues another outcome, so arguments
 * are recorded while real hits still arrive.
 */
const requests = jest.spyOn(searchService, 'search');

// Forgets the recorded calls but keeps the spy, so that each test counts its requests from zero.
beforeEach(() => {
  requests.mockClear();
});

const PAGE = 15;

interface Skill {
  readonly label: string;
}

/**
 * The filter and the page size come from two separate settings components, which have to end up in
 * the same request.
 */
const Skills = () => (
  <SearchWrap indexName="skills" filters="userGenerated=0">
    <SearchSettings hitsPerPage={PAGE} />
    <SearchBox />
    <ConnectedSearch>
      <FlatListHits<Skill> renderFlatlisItem={({ item }) => <Text>{item.label}</Text>} />
    </ConnectedSearch>
  </SearchWrap>
);

const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search'), text);
/**
 * Returns a callback because getByText throws while the text is missing, which lets until wait for
 * it.
 */
const isShown = (label: string) => () => screen.getByText(label);

test('typing sends one request, and a late response changes nothing', async () => {
  renderInApp(<Skills />);
  await until(isShown('Club Owner'));
  // Comparing the whole list of calls also proves that no request went out before both settings
  // were merged.
  expect(requests.mock.calls).toEqual([
    ['skills', '', expect.objectContaining({ filters: 'userGenerated=0', hitsPerPage: PAGE, page: 0 })],
  ]);

  // Holds back the response for "pai", which would bring in Painter, until a newer query has shown
  // its hits.
  const release = holdNext(requests, 'result');
  for (const text of ['p', 'pa', 'pai']) type(text);
  await until(() => expect(requests).toHaveBeenCalledTimes(2));
  expect(requests.mock.lastCall?.[1]).toBe('pai');
  // The previous results stay visible.
  screen.getByText('Club Owner');

  type('mech');
  await until(isShown('Mechanic'));
  release();
  // Gives the late response time to do harm; without this wait the checks below could pass too
  // early.
  await pause();
  screen.getByText('Mechanic');
  expect(screen.queryByText('Painter')).toBeNull();
});

test('the next page is requested at the end of the list, and only once', async () => {
  renderInApp(<Skills />);
  await until(isShown('Club Owner'));
  const list = () => screen.UNSAFE_getByType(FlatList).props;
  expect(list().data).toHaveLength(PAGE);
  // Both calls happen before the next page can respond, as when a list reports its end twice. The
  // pages requested must still be 0 and 1.
  act(() => {
    list().onEndReached();
    list().onEndReached();
  });
  await until(() => expect(list().data.length).toBeGreaterThan(PAGE));
  expect(requests.mock.calls.map(([, , params]) => params?.page)).toEqual([0, 1]);
});

test('a page that failed can be reloaded, and a hit that moved to the next page is shown once', async () => {
  allowLogged('Offline');
  renderInApp(<Skills />);
  await until(isShown('Club Owner'));
  const list = () => screen.UNSAFE_getByType(FlatList).props;
  // Fails one request only, here the one for the second page. The hits of the first page have to
  // survive it.
  requests.mockRejectedValueOnce(new Error('Offline'));
  act(() => list().onEndReached());
  await until(isShown('Tap to reload'));
  screen.getByText('Club Owner');

  const [first, second] = list().data;
  // The new objectID is what makes this copy count as another hit.
  const further = { ...second, objectID: 'further' };
  // The second page repeats the first hit of page one. Of its two hits only the new one may be
  // added, so the list grows from 15 to 16 although nbHits is 17.
  requests.mockResolvedValueOnce({
    hits: [first, further],
    nbHits: 17,
    page: 1,
    nbPages: 2,
    hitsPerPage: PAGE,
  });
  fireEvent.press(screen.getByText('Tap to reload'));
  await until(() => expect(list().data.slice(PAGE)).toEqual([further]));
  expect(screen.queryByText('Tap to reload')).toBeNull();
});

test('a page that never arrives does not block another search', async () => {
  renderInApp(<Skills />);
  await until(isShown('Club Owner'));
  const list = () => screen.UNSAFE_getByType(FlatList).props;
  // This promise never settles, so the next page stays pending while the query changes. Back at
  // the empty query, reaching the end must send a new request instead of waiting for the old one.
  requests.mockReturnValueOnce(new Promise(() => {}));
  act(() => list().onEndReached());
  type('mech');
  await until(isShown('Mechanic'));
  type('');
  await until(isShown('Club Owner'));
  act(() => list().onEndReached());
  await until(() => expect(list().data.length).toBeGreaterThan(PAGE));
});

/**
 * Here the box is part of the list, so it can only keep its focus if the list itself stays mounted
 * while loading and after a failure.
 */
const SkillsWithHeader = () => (
  <SearchWrap indexName="skills">
    <FlatListHits<Skill>
      ListHeaderComponent={<SearchBox />}
      renderFlatlisItem={({ item }) => <Text>{item.label}</Text>}
    />
  </SearchWrap>
);

test.each([
  ['above the list', Skills],
  ['in its header', SkillsWithHeader],
])('a search box %s stays while the list waits and after a failure', async (_, List) => {
  allowLogged('Offline');
  renderInApp(<List />);
  const box = screen.getByPlaceholderText('Search');
  screen.getByLabelText('Loading...');
  await until(isShown('Club Owner'));
  requests.mockRejectedValueOnce(new Error('Offline'));
  type('mech');
  await until(isShown('Tap to reload'));
  // A failed new query removes the old hits, unlike a failed further page, which leaves them in
  // place.
  expect(screen.queryByText('Club Owner')).toBeNull();
  fireEvent.press(screen.getByText('Tap to reload'));
  await until(isShown('Mechanic'));
  // The same element: a new one would lose the focus.
  expect(screen.getByPlaceholderText('Search')).toBe(box);
});

test('the hook searches when the rider has stopped typing, and shows only the last query', async () => {
  // The response for "painter" is released after the query has moved on, so it must leave the
  // results empty.
  const release = holdNext(requests, 'result');
  const { result, rerender } = renderHook(
    (query: string) => useSearch<Skill>({ query, index: 'skills', searchParams: { hitsPerPage: 1 } }),
    { initialProps: 'painter' },
  );
  await until(() => expect(requests).toHaveBeenCalledTimes(1));
  rerender('mech');
  rerender('welder');
  release();
  await pause();
  expect(result.current.results).toEqual([]);
  await until(() => expect(result.current).toMatchObject({ loading: false, results: [{ label: 'Welder' }] }));
  // "mech" is missing because "welder" replaced it before the debounce time was over.
  expect(requests.mock.calls.map(([, query]) => query)).toEqual(['painter', 'welder']);
  // The caller's page size of 1 replaces the hook's default of 50.
  expect(requests.mock.lastCall?.[2]).toEqual({ hitsPerPage: 1 });
});
