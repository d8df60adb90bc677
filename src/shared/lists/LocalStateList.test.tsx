/*
 * Runs the list through one scripted sequence: an empty page, a page with unusable items, a
 * failure and an overlapping last page. The mock gives its answers in order, so each step depends
 * on the one before.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { VirtualList } from '@/platform/VirtualList';
import { allowLogged } from '../../../test/logged';
import { renderInApp } from '../../../test/render';
import { LocalStateList } from './LocalStateList';

const names = (count: number, from = 0) =>
  Array.from({ length: count }, (_, place) => `rider ${from + place}`);

test('pages follow each other without gaps and duplicates, and a failed one can be reloaded', async () => {
  allowLogged('offline');
  const fetchData = jest
    .fn<Promise<{ data: string[]; nextCursor: string | null }>, [string?]>()
    .mockResolvedValueOnce({ data: [], nextCursor: 'zero' })
    .mockResolvedValueOnce({ data: [...names(5), '', null as never], nextCursor: 'five' })
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({ data: names(3, 4), nextCursor: null });
  renderInApp(
    <LocalStateList
      listKey="riders"
      fetchData={fetchData}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <Text>{item}</Text>}
      notFoundComponent={<Text>nobody</Text>}
    />,
  );
  await screen.findByText('rider 4');
  const reachEnd = () => act(async () => screen.UNSAFE_getByType(VirtualList).props.onEndReached());
  await reachEnd();
  fireEvent.press(screen.getByText('Tap to reload'));
  await screen.findByText('rider 6');
  // Riders 0 to 4 plus 4, 5 and 6, with the repeated 4 dropped, make seven. The pattern also
  // matches empty text, so a row for the '' item would raise the count.
  expect(screen.getAllByText(/^(rider.*)?$/)).toHaveLength(7);
  await reachEnd();
  // The reload repeats 'five', and the null cursor keeps the last reachEnd from fetching.
  expect(fetchData.mock.calls).toEqual([[undefined], ['zero'], ['five'], ['five']]);
});
