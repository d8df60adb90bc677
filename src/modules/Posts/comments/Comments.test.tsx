import { NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import type { Comment } from '@/model/records';
import { domainActionCreators } from '@/store/domain';
import { renderInApp } from '../../../../test/render';
import { Comments } from './Comments';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockRender = jest.fn();
jest.mock('./CommentItem', () => ({ CommentItem: ({ item }: { item: Comment }) => mockRender(item.text) }));

/** Opens a thread. `addComment` adds comments of other riders. */
async function openThread() {
  // The fetch function reads this object at each call, so a comment added later appears in the
  // next page.
  const entities: Record<string, Comment> = {};
  const addComment = (id: string, createdAt: number) => {
    entities[id] = { id, createdAt, text: id } as Comment;
  };
  // `forEach` passes the index as the second argument, so the creation times are 0, 1 and 2. A
  // comment added with 3 is the newest.
  ['a', 'b', 'c'].forEach(addComment);
  const { store } = renderInApp(
    <NavigationContainer>
      <Comments threadId="ride" fetchComments={async () => ({ keys: Object.keys(entities), entities })} />
    </NavigationContainer>,
  );
  await act(async () => jest.advanceTimersByTime(1));
  expect(mockRender).toHaveBeenCalledWith('a');
  // Forgets the first renders, so that the tests see only what their own action causes.
  mockRender.mockClear();
  return { store, addComment };
}

test('a thread is reloaded when it is pulled down', async () => {
  const { addComment } = await openThread();
  addComment('d', 3);
  await act(async () => {
    screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
    await jest.advanceTimersByTimeAsync(200);
  });
  expect(mockRender).toHaveBeenCalledWith('d');
});

test('a changed comment renders only its own row', async () => {
  const { store } = await openThread();
  act(
    () => void store.dispatch(domainActionCreators.updateComments({ b: { id: 'b', text: 'B' } as Comment })),
  );
  // Compares all calls, so a needless render of `a` or `c` would fail the test.
  expect(mockRender.mock.calls).toEqual([['B']]);
});
