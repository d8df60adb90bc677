import { NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import type { Comment } from '@/model/records';
import { domainActionCreators } from '@/store/domain';
import { renderInApp } from '../../../../test/render';
import { Comments } from './Comments';

const mockDraw = jest.fn();
jest.mock('./CommentItem', () => ({ CommentItem: ({ item }: { item: Comment }) => mockDraw(item.text) }));

/** Opens a thread. `write` adds comments of other riders. */
async function openThread() {
  const entities: Record<string, Comment> = {};
  const write = (id: string, createdAt: number) => {
    entities[id] = { id, createdAt, text: id } as Comment;
  };
  ['a', 'b', 'c'].forEach(write);
  const { store } = renderInApp(
    <NavigationContainer>
      <Comments threadId="ride" fetchComments={async () => ({ keys: Object.keys(entities), entities })} />
    </NavigationContainer>,
  );
  await act(async () => jest.advanceTimersByTime(1));
  expect(mockDraw).toHaveBeenCalledWith('a');
  mockDraw.mockClear();
  return { store, write };
}

test('a thread is loaded anew when it is pulled', async () => {
  const { write } = await openThread();
  write('d', 3);
  await act(async () => {
    screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
    await jest.advanceTimersByTimeAsync(200);
  });
  expect(mockDraw).toHaveBeenCalledWith('d');
});

test('a comment that changes draws itself, and no other', async () => {
  const { store } = await openThread();
  act(
    () => void store.dispatch(domainActionCreators.updateComments({ b: { id: 'b', text: 'B' } as Comment })),
  );
  expect(mockDraw.mock.calls).toEqual([['B']]);
});
