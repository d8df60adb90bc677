/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import { fetchFeed } from '@/modules/Posts/fetchers';
import { domainActionCreators, optimisticActionCreators } from '@/store/domain';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../test/actAs';
import { localServices, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { renderInApp } from '../../../test/render';
import { pause, until } from '../../../test/until';
import { filterOptimistic } from './homeFeeds';
import { PostList, type PostListProps } from './PostList';

const { updatePost, addLike, deletePost } = domainActionCreators.post;
const data = { type: PostType.Post } as const;
let ada: Awaited<ReturnType<typeof actAs>>;
/**
 * Gives each test a rider and post ids of its own, such as "ada1" with "a1", "b1" and "c1".
 */
let count = 0;

/**
 * Moves the server's clock on by a second first, so that no two posts share a time and their order
 * is certain.
 */
async function save(id: string) {
  localServices.advanceTime(1_000);
  await ada.command(ActionTypes.SAVE_POST, { data }, id);
}

/** A list with the posts "a", "b" and "c", newest last. */
async function openList(inputs: Partial<PostListProps> = {}) {
  ada = await actAs(`ada${++count}`);
  for (const id of ['a', 'b', 'c']) await save(`${id}${count}`);
  const rendered: string[] = [];
  const { store } = renderInApp(
    <PostList
      namespace="global"
      fetchPosts={(request) => fetchFeed(ada.id, request)}
      filterOptimistic={filterOptimistic('global')}
      initialNumToRender={9}
      renderItem={({ item }) => {
        // Notes each rendering of a row, which lets a test see which rows an action has rendered
        // again.
        rendered.push(item.id);
        return <Text accessibilityLabel="post">{`${item.id}: ${item.likeCount ?? 0}`}</Text>;
      }}
      {...inputs}
    />,
  );
  // The list shows only posts that the rider in the store may see, so it needs to know who that
  // is.
  act(() => void store.dispatch(profileActionCreators.updateMyProfile({ _id: ada.id })));
  // Waits for two posts rather than three, because one test has a row that fails to render.
  await until(() => posts().length > 1);
  return { store, rendered };
}

const posts = () => screen.queryAllByLabelText('post').map(({ props }) => props.children);
/**
 * Reduces each row to its id's first letter: "c1: 0", "b1: 0" and "a1: 0" become "cba", which is
 * newest first.
 */
const order = () =>
  posts()
    .map(([id]: string) => id)
    .join('');

const pullDown = () =>
  act(async () => {
    // More than one element can carry the refreshing prop; the one with a handler is wanted. This
    // finds nothing while a refresh is already running.
    const list = screen.UNSAFE_getAllByProps({ refreshing: false }).find(({ props }) => props.onRefresh);
    list?.props.onRefresh();
  });

/**
 * Fails for the post "b" alone, so its neighbours show whether the rest of the list survives.
 */
function Fragile({ id }: { id: string }) {
  if (id.startsWith('b')) throw new Error('Its place has a number for a name');
  return <Text accessibilityLabel="post">{id}</Text>;
}

test('a post that cannot be rendered is left out', async () => {
  allowLogged('a number for a name');
  await openList({ renderItem: ({ item }) => <Fragile id={item.id} /> });
  expect(order()).toBe('ca');
});

test('a like renders one row, and a deleted post disappears', async () => {
  const { store, rendered } = await openList();
  expect(order()).toBe('cba');
  // Emptied in place, because renderItem keeps adding to this same array.
  rendered.length = 0;
  act(() => void store.dispatch(addLike(`b${count}`)));
  expect(rendered).toEqual([`b${count}`]);
  act(() => void store.dispatch(deletePost(`b${count}`)));
  expect(order()).toBe('ca');
});

test("the rider's new post comes first, once, and stays there during and after a reload", async () => {
  const { store } = await openList();
  const id = `n${count}`;
  await save(id);
  act(() => {
    // The post goes into the store before its id joins the optimistic ones, since the list looks
    // the post up by that id to decide whether it belongs.
    store.dispatch(updatePost({ id, ownerId: ada.id, data, publishedAt: Date.now() }, id));
    store.dispatch(optimisticActionCreators.addOptimistic(PostType.Post, id));
  });
  expect(order()).toBe('ncba');

  await stageFault('GET api/v2/feed/:id', { status: 500 });
  await pullDown();
  // A failed reload changes nothing in the list that could be waited for, so the test gives it a
  // fixed time to end.
  await pause(300);
  expect(order()).toBe('ncba');

  // The delay keeps the request open, so that the next check sees the list during the reload.
  await stageFault('GET api/v2/feed/:id', { delayMs: 200 });
  await pullDown();
  expect(order()).toBe('ncba');
  // Four keys mean that the loaded page now contains the new post as well. It is then known from
  // two sources and must still show once.
  await until(() => store.getState().feed.global?.keys.length === 4);
  expect(order()).toBe('ncba');
});

test('a buffered post replaces the older copy in the store, and stays when another list releases it', async () => {
  const { store } = await openList({ frequency: 50 });
  const id = `n${count}`;
  await save(id);
  // Puts a copy with 7 likes in the store under another list's name, while the server's copy has
  // none.
  act(() => void store.dispatch(updatePost({ id, ownerId: ada.id, data, likeCount: 7 }, 'elsewhere')));
  await until(() => screen.getByText('New Posts'));
  fireEvent.press(screen.getByText('New Posts'));
  await pause();
  act(() => void store.dispatch(domainActionCreators.removePosts('elsewhere')));
  // The 0 shows that the buffered copy replaced the one with 7 likes. That the row is there at all
  // shows that this list holds the post too, after "elsewhere" let go of it.
  expect(posts()[0]).toBe(`${id}: 0`);
});
