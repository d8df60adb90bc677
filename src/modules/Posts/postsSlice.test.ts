/*
 * Checks which local file the posts reducer remembers for each saved post, and how many posts it
 * remembers.
 */
import { UploadTypes } from '@/model/entities';
import { actionCreators, initialState, postsReducer } from './postsSlice';

test('a post keeps the first file of its last save, to send it again', () => {
  const file = (key: string) => ({ key, path: key, sort: 0, type: UploadTypes.image });
  const [first, second] = [file('1'), file('2')];
  const save = actionCreators.savePostSuccess;
  const saves = [save('a', [first, second]), save('a', [second, first]), save('b', []), save('c')];
  // The second save of "a" replaces the first; saves without files add no entry.
  expect(saves.reduce(postsReducer, initialState).localMediaReferences).toEqual({ a: second });
  expect(postsReducer(undefined, save('a', [])).localMediaReferences).toEqual({});

  const many = Array.from({ length: 30 }, (_, index) => save(`post ${index}`, [first]));
  const kept = Object.keys([...saves, ...many].reduce(postsReducer, initialState).localMediaReferences ?? {});
  // Of the saves, the latest 20 remain: "a" and posts 0 to 9 are dropped.
  expect([kept.length, kept[0], kept.at(-1)]).toEqual([20, 'post 10', 'post 29']);
});
