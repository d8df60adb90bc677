/** @localServices */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Text } from 'react-native';
import type { ProfileSummary } from '@/model/records';
import { actionCreators } from '@/store/myProfile/profileSlice';
import { holdNext } from '../../../test/holdNext';
import { allowLogged } from '../../../test/logged';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { MultiIndexSearch, searchResultsContext } from './MultiIndexSearch';
import { useFilterableInteracted } from './mostInteracted';
import { ResultsList } from './ResultsList';
import { searchService } from './searchService';

// Puts the real search back, on which the last test relies, after tests that replaced its
// responses.
afterEach(() => jest.restoreAllMocks());

const rider = (_id: string): ProfileSummary => ({ _id, username: `rider ${_id}` });

test('the closest riders come first, without duplicates, and clubs come last', () => {
  const choose = jest.fn();
  const { rerender } = renderInApp(
    <ResultsList
      affinities={['1', '2', '3', '4'].map(rider)}
      results={{ user: ['5', '2', '4'].map(rider), club: [{ _id: '2', name: 'club' }] }}
      onPress={choose}
    />,
  );
  const names = screen.getAllByText(/^(rider|club)/).map(({ props }) => props.children);
  // Of the four closest riders the first three lead. The results 5, 2, 4 follow without 2, which
  // is already shown, while 4 keeps its place after 5. The club has the same _id as rider 2 but is
  // no duplicate, because it is of another type.
  expect(names).toEqual(['rider 1', 'rider 2', 'rider 3', 'rider 5', 'rider 4', 'club']);
  fireEvent.press(screen.getByText('club'));
  expect(choose).toHaveBeenCalledWith({ type: 'club', item: { _id: '2', name: 'club' } });

  // Without closest riders or a club entry, one empty list is enough for the message.
  rerender(<ResultsList results={{ user: [] }} onPress={choose} />);
  screen.getByText('No more results');
});

function Suggestions() {
  // The failures can hold undefined entries, which are dropped below so that the list receives
  // actual errors only.
  const { results, failures } = useContext(searchResultsContext);
  return (
    <ResultsList
      results={results}
      failures={Object.values(failures).filter((failure) => failure !== undefined)}
      onPress={() => {}}
    />
  );
}

test('an empty result is shown only after the search has responded', async () => {
  const noHits = { hits: [], nbHits: 0, page: 0, nbPages: 0, hitsPerPage: 5 };
  const requests = jest.spyOn(searchService, 'search').mockResolvedValue(noHits);
  const release = holdNext(requests);
  renderInApp(
    <MultiIndexSearch indexes={[{ name: 'profile', key: 'user' }]} hitsLimit={5}>
      <Suggestions />
    </MultiIndexSearch>,
  );
  await until(() => expect(requests).toHaveBeenCalled());
  // Has to be checked between the request and its release: at this point no result is known, which
  // differs from an empty one.
  expect(screen.queryByText('No more results')).toBeNull();
  release();
  await until(() => screen.getByText('No more results'));
});

test('an index that failed shows an error instead of an empty result, and can be retried', async () => {
  allowLogged('Offline');
  const noHits = { hits: [], nbHits: 0, page: 0, nbPages: 0, hitsPerPage: 5 };
  // The queued rejection is used up by the first call, and later calls get the empty response. So
  // one of the two indices fails and the other finds nothing.
  const requests = jest
    .spyOn(searchService, 'search')
    .mockResolvedValue(noHits)
    .mockRejectedValueOnce(new Error('Offline'));
  const indexes = [
    { name: 'profile', key: 'user' },
    { name: 'club', key: 'club' },
  ];
  renderInApp(
    <MultiIndexSearch indexes={indexes} hitsLimit={5}>
      <Suggestions />
    </MultiIndexSearch>,
  );
  await until(() => screen.getByText('Tap to reload'));
  // The empty answer of the other index must not hide the failure.
  expect(screen.queryByText('No more results')).toBeNull();
  fireEvent.press(screen.getByText('Tap to reload'));
  await until(() => screen.getByText('No more results'));
  // Two requests at the start and one for the reload: the index that had responded is not asked
  // again.
  expect(requests).toHaveBeenCalledTimes(3);
});

const Closest = ({ query }: { query: string }) => (
  <Text>{useFilterableInteracted(query).map(({ username }) => `${username};`)}</Text>
);

test('the closest riders are found by any part of their name', () => {
  const { store, rerender } = renderInApp(<Closest query="" />);
  // The empty name stands for a rider without a username, who must be left out even when the query
  // is empty.
  const names = ['Mira Oak', '', 'Tomira', 'Jonte'];
  const docs = names.map((username) => ({ sink: { _id: username, username } }));
  act(() => void store.dispatch(actionCreators.networkResponse({ docs })));
  screen.getByText('Mira Oak;Tomira;Jonte;');
  // Matches regardless of case and also inside a name: "mira" is in "Tomira" but not in "Jonte".
  rerender(<Closest query="MIRA" />);
  screen.getByText('Mira Oak;Tomira;');
});

function Found() {
  const { results, search } = useContext(searchResultsContext);
  // Lists the objectIDs by key, for example "make: …; skill: …". Sorting keeps the text
  // independent of the order in which the indices respond.
  const names = Object.entries(results).map(
    ([key, hits]) => `${key}: ${hits.map(({ objectID }) => objectID)}`,
  );
  return <Text onPress={() => search?.('mo')}>{names.sort().join('; ')}</Text>;
}

test('one query searches several indices, which share the limit', async () => {
  const requests = jest.spyOn(searchService, 'search');
  const indexes = [
    { name: 'skills', key: 'skill' },
    { name: 'makes', key: 'make' },
  ];
  render(
    <MultiIndexSearch indexes={indexes} hitsLimit={5}>
      <Found />
    </MultiIndexSearch>,
  );
  // The limit of 5 is divided by two indices and rounded up: 2.5 becomes 3 for each.
  await until(() => expect(requests.mock.calls.map(([, , params]) => params?.hitsPerPage)).toEqual([3, 3]));
  await until(() => screen.getByText(/skill: Club Owner,/));
  fireEvent.press(screen.getByText(/skill/));
  await until(() => screen.getByText(/skill: Motorcycle History/));
  // Skips the two requests of the first render, which leaves those that the press caused, one for
  // each index.
  expect(requests.mock.calls.slice(2).map(([index, query]) => [index, query])).toEqual([
    ['skills', 'mo'],
    ['makes', 'mo'],
  ]);
});
