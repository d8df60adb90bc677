/** @localServices */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text as MockText, View } from 'react-native';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import type { Post } from '@/model/records';
import type { PostItemProps } from '@/modules/Posts/postItemProps';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import { actAs } from '../../../test/actAs';
import { localServices, stageFault } from '../../../test/localServices';
import { renderInApp } from '../../../test/render';
import { until } from '../../../test/until';
import { FeedItem } from './FeedItem';

/**
 * Jest lifts the mock factories below above the imports, and lets them refer only to outer names
 * that start with "mock". The object is read when a row renders, by which time it has its value.
 */
const mockText = { post: 'post', ride: 'ride' };
// Stands in for the whole post: pressing its text calls onHide, so a test can hide a post without
// going through a menu.
jest.mock('@/modules/Posts/PostItem', () => ({
  PostItem: ({ onHide }: PostItemProps) => <MockText onPress={onHide}>{mockText.post}</MockText>,
}));
jest.mock('@/modules/Tracking/FeedActivity', () => ({
  FeedActivity: () => <MockText>{mockText.ride}</MockText>,
}));

afterEach(() => jest.restoreAllMocks());

/**
 * Shows one post, "a" by bo unless overridden, and returns the store so that a test can look at
 * the result.
 */
function open(post: Partial<Post>) {
  const item = { id: 'a', ownerId: 'bo', data: { type: PostType.Post }, ...post } as Post;
  const { store } = renderInApp(
    <NavigationContainer>
      <FeedItem item={item} feed="global" />
    </NavigationContainer>,
  );
  // The row takes the post from its prop, but hiding reads it from the store, so it has to be in
  // both places.
  act(() => void store.dispatch(domainActionCreators.post.updatePost(item)));
  return store;
}

test.each([
  [PostType.Post, 'post'],
  [PostType.ClubPost, 'post'],
  [PostType.Event, 'post'],
  [PostType.Activity, 'ride'],
  [PostType.Ride, 'nothing'],
])('a list shows "%s" as %s', (type, expected) => {
  const warn = jest.spyOn(logger, 'warn').mockReturnValue();
  open({ data: { type } as Post['data'] });
  // The pattern matches any text that isn't empty. An item that renders none gives null, which
  // becomes "nothing".
  expect(screen.queryByText(/./)?.props.children ?? 'nothing').toBe(expected);
  // The line below it.
  expect(screen.UNSAFE_queryAllByType(View)).toHaveLength(expected === 'nothing' ? 0 : 1);
  expect(warn.mock.calls).toEqual(expected === 'nothing' ? [['Invalid post type rides on post a']] : []);
});

test('a hidden post disappears at once, and comes back if the server refuses; a message says when it is done', async () => {
  await actAs('ada');
  const bo = await localServices.signUp('bo');
  await bo.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post } }, 'a');
  const store = open({});
  const bar = () => store.getState().notificationBar;

  // Staged before the press, because the press sends the command.
  await stageFault(ActionTypes.HIDE_POST, { status: 500 });
  fireEvent.press(screen.getByText('post'));
  // Checked without waiting: the post is hidden before the server has answered.
  expect(getPost(store.getState(), 'a').isHidden).toBe(true);
  await until(() => Boolean(bar().errorMessage));
  expect(getPost(store.getState(), 'a').isHidden).toBe(false);
  expect(bar().successMessage).toBe('');

  // No fault is staged this time, so the same press is expected to succeed.
  fireEvent.press(screen.getByText('post'));
  await until(() => expect(bar().successMessage).toBe('Post hidden'));
  expect(getPost(store.getState(), 'a').isHidden).toBe(true);
});
