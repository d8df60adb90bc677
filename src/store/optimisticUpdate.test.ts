/** @localServices */
import { fetchPost, likePost, unlikePost } from '@/api/posts';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import type { Phone } from '../../server/testServices';
import { actAs, switchRider } from '../../test/actAs';
import { holdResponses } from '../../test/holdResponses';
import { localServices, receivedCommands, stageFault } from '../../test/localServices';
import { mockAppState } from '../../test/mockAppState';
import { pause, until } from '../../test/until';
import { actionCreators as session } from './auth/authSlice';
import { domainActionCreators } from './domain';
import { getPost } from './domain/posts';
import { minDelay } from './minDelay';
import { type OptimisticUpdate, updateOptimistically } from './optimisticUpdate';
import { reset } from './resetAction';

/**
 * Checks optimistic updates with the like of a post, comparing what the store shows, what the
 * server's tables hold and which commands arrived. `like` describes the change and `set` starts
 * it, so a test can change its mind, lose a response or switch riders while a command is under
 * way. Each test gets a new post by a new rider, loaded into the shared store without likes, so
 * the counts of earlier tests do not mix in.
 */
const { addLike, removeLike, updatePost } = domainActionCreators.post;

const like = (id: string): OptimisticUpdate<boolean> => ({
  subject: `like:${id}`,
  read: (state) => Boolean(getPost(state, id).likedByMe),
  show: (isLiked) => (isLiked ? addLike(id) : removeLike(id)),
  send: (isLiked) => (isLiked ? likePost : unlikePost)('bo', id, PostType.Post, undefined, false),
});

const { store } = createBrumoStore();
let ada: Phone;
let count = 0;
let id: string;

const set = (isLiked: boolean) => updateOptimistically(store, like(id), isLiked);
const shown = () => {
  const { likedByMe, likeCount } = getPost(store.getState(), id);
  return [likedByMe, likeCount];
};
/**
 * Counts the records instead of looking for one, so a like that was stored twice would show as 2.
 */
const onServer = () => {
  const { likes, posts } = localServices.services.tables;
  return [
    likes.filter(({ source, sink }) => source === ada.id && sink === id).length,
    posts.get(id)?.likeCount,
  ];
};
const load = async () => void store.dispatch(updatePost((await fetchPost(id)).data.data));
/** The likes and unlikes of the post that the server got, in their order. */
const received = async () => {
  const all = await Promise.all([ActionTypes.SAVE_LIKE, ActionTypes.DELETE_LIKE].map(receivedCommands));
  return all
    .flat()
    .filter(({ data }) => (data as { postId: string }).postId === id)
    .map(({ type }) => type);
};

beforeAll(async () => {
  ada = await actAs('ada');
});

beforeEach(async () => {
  // An earlier test may have left another rider signed in, or a fault that no request has used up.
  switchRider(ada);
  await localServices.request('DELETE ../local/faults');
  const bo = await localServices.signUp(`bo${++count}`);
  id = `post${count}`;
  await bo.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'Hi' } }, id);
  await load();
});

// Back: while the like is under way, the choice becomes unlike, like, unlike. The last one differs
// from what is being sent, so one unlike follows: two commands. There and back: the last choice
// equals the like under way, so nothing follows.
test.each([
  ['back', [false, true, false], [false, 0], 2],
  ['there and back', [false, true], [true, 1], 1],
])(
  'a change of mind %s during a slow first response: the last choice stays, with as few commands as possible',
  async (_, changes, expected, commands) => {
    await stageFault(ActionTypes.SAVE_LIKE, { delayMs: 200 });
    const first = set(true);
    await pause(50);
    const others = changes.map(set);
    expect(shown()).toEqual(expected);
    // Only the last choice may be reported as a success.
    expect(await Promise.all([first, ...others])).toEqual([...changes.map(() => undefined), true]);
    expect(shown()).toEqual(expected);
    expect(onServer()).toEqual([Number(expected[0]), expected[1]]);
    expect(await received()).toHaveLength(commands);
  },
);

test('a return within the grace period sends nothing', async () => {
  // Both calls fall within the 30 ms, and the second returns to what the server has.
  const change = (isLiked: boolean) => updateOptimistically(store, { ...like(id), pauseMs: 30 }, isLiked);
  expect(await Promise.all([change(true), change(false)])).toEqual([undefined, true]);
  expect(shown()).toEqual([false, 0]);
  expect(await received()).toEqual([]);
  // Also from then on.
  await change(true);
  // The same from the other side: the post is now liked, so unlike and like cancel out, and the
  // like from before stays the only command.
  expect(await Promise.all([change(false), change(true)])).toEqual([undefined, true]);
  expect(await received()).toEqual([ActionTypes.SAVE_LIKE]);
});

test.each([
  ['leaves the application', (setAppState: ReturnType<typeof mockAppState>) => setAppState('background')],
  ['signs out', () => store.dispatch(session.setIsAuthenticated(false))],
])('the grace period ends when the rider %s', async (_, leave) => {
  const setAppState = mockAppState();
  store.dispatch(session.setIsAuthenticated(true));
  // With a pause of a minute, the test can finish in time only if leaving cuts it short.
  const change = updateOptimistically(store, { ...like(id), pauseMs: 60_000 }, true);
  leave(setAppState);
  await change;
  expect(onServer()).toEqual([1, 1]);
});

test('a change without a response is sent again', async () => {
  await stageFault(ActionTypes.SAVE_LIKE, { drop: 'response' });
  await set(true);
  expect(shown()).toEqual([true, 1]);
  expect(onServer()).toEqual([1, 1]);
});

test.each([
  ['before the change', 0],
  ['while it is being sent', 200],
])('a response that was requested %s does not undo it, and counts nothing twice', async (_, delayMs) => {
  await stageFault(ActionTypes.SAVE_LIKE, { delayMs });
  // With a delay of 0, the post is requested before the like. With 200, `early` is false, and the
  // request below goes out about 20 ms after the like, while that is still under way. Either way,
  // the response is released only after the change is confirmed.
  const early = !delayMs && (await holdResponses(load));
  const change = set(true);
  await pause(20);
  const late = early || (await holdResponses(load));
  await change;
  await pause();
  await late.release();
  expect(shown()).toEqual([true, 1]);
});

test('a response that waits for the spinner does not undo it either', async () => {
  // Fetched before the like but stored after it, so this response still says that the rider does
  // not like the post.
  const late = minDelay(fetchPost(id), 300);
  await pause(100);
  await set(true);
  await pause();
  store.dispatch(updatePost((await late).data.data));
  expect(shown()).toEqual([true, 1]);
});

test('a response that was requested after the change replaces it', async () => {
  await set(true);
  await localServices.services.tables.posts.update(id, { likeCount: 8 });
  await pause();
  await load();
  expect(shown()).toEqual([true, 8]);
});

// Refusing only the unlike leaves the server with the like, so the store goes back to `[true, 1]`.
// In the last two cases, what was lost is sent again and the unlike takes effect.
test.each([
  ['all refused', [{ status: 403 }, { status: 403 }], [false, 0]],
  ['the last refused', [{}, { status: 403 }], [true, 1]],
  ['the last without a connection at first', [{}, { drop: 'request' as const, times: 2 }], [false, 0]],
  ['both responses lost', [{ drop: 'response' as const }, { drop: 'response' as const }], [false, 0]],
])('like, unlike, %s: it shows again what the server has', async (_, [first, second], expected) => {
  await stageFault(ActionTypes.SAVE_LIKE, { delayMs: 100, ...first });
  await stageFault(ActionTypes.DELETE_LIKE, { ...second });
  // Turned into a value, a rejection can be told apart from `undefined` and does not go unhandled
  // while the test awaits something else.
  const one = set(true).catch(() => 'failed');
  await pause();
  const two = set(false).catch(() => 'failed');
  // The failure of an outdated choice is not reported.
  expect(await one).toBeUndefined();
  await two;
  expect(shown()).toEqual(expected);
  expect(onServer()).toEqual([Number(expected[0]), expected[1]]);
});

test('changes of a rider who has signed out are neither sent with the next session nor shown in it', async () => {
  const tomas = await localServices.signUp('tomas');
  await stageFault(ActionTypes.SAVE_LIKE, { delayMs: 200 });
  const changes = [set(true)];
  await pause();
  // Both are chosen while the first like is under way. They must vanish with the session and
  // without an error, so each promise resolves to `undefined`.
  changes.push(set(false), set(true));
  switchRider(tomas);
  store.dispatch(reset());
  store.dispatch(updatePost({ id, likedByMe: false, likeCount: 3 }));
  expect(await Promise.all(changes)).toEqual([undefined, undefined, undefined]);
  expect(shown()).toEqual([false, 3]);
  // `received` filters by post, not by rider, so a command sent in the new session would show up
  // here, too.
  await until(async () => expect(await received()).toEqual([ActionTypes.SAVE_LIKE]));
});
