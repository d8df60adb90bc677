import { NavigationContainer } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import type { Comment } from '@/model/records';
import { domainActionCreators } from '@/store/domain';
import { renderInApp } from '../../../../test/render';
import { Comments } from './Comments';

const mockDraw = jest.fn();
jest.mock('./CommentItem', () => ({ CommentItem: ({ item }: { item: Comment }) => mockDraw(item.text) }));

test('a comment that changes draws itself, and no other', async () => {
  const entities = Object.fromEntries(
    ['a', 'b', 'c'].map((id, createdAt) => [id, { id, createdAt, text: id } as Comment]),
  );
  const fetchComments = async () => ({ keys: Object.keys(entities), entities });
  const { store } = renderInApp(
    <NavigationContainer>
      <Comments threadId="ride" fetchComments={fetchComments} />
    </NavigationContainer>,
  );
  await act(async () => jest.advanceTimersByTime(1));
  expect(mockDraw).toHaveBeenCalledWith('a');
  mockDraw.mockClear();
  act(
    () => void store.dispatch(domainActionCreators.updateComments({ b: { id: 'b', text: 'B' } as Comment })),
  );
  expect(mockDraw.mock.calls).toEqual([['B']]);
});
