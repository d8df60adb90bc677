/*
 * Checks how narrowly a store update reaches the screen. Fifty memoized rows each select the like
 * count of one post, and an array notes the id of a row whenever it renders. The array is emptied
 * once the store is filled, so that only renders caused by the later dispatches count.
 */
import { act, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { PostType } from '@/model/entities';
import { useAppSelector } from '@/store/hooks';
import { renderInApp } from '../../../test/render';
import { domainActionCreators } from '.';
import { getPost } from './posts';

const page = (prefix: string, count: number) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      prefix + index,
      { id: prefix + index, ownerId: 'ada', data: { type: PostType.Post } as const, likeCount: 1 },
    ]),
  );

const rendered: string[] = [];
const Row = memo(function Row({ id }: { readonly id: string }) {
  const { likeCount } = useAppSelector((state) => getPost(state, id));
  rendered.push(id);
  return <Text>{`${id}: ${likeCount}`}</Text>;
});

test('a like renders only the row of its post, and a page without changes renders none', () => {
  const rows = Object.keys(page('a', 50)).map((id) => <Row key={id} id={id} />);
  const { store } = renderInApp(<View>{rows}</View>);
  const { updatePosts, addLike } = domainActionCreators.post;
  act(() => void store.dispatch(updatePosts({ ...page('a', 50), ...page('b', 1_000) }, 'feed')));

  rendered.length = 0;
  act(() => void store.dispatch(addLike('a7')));
  expect(rendered).toEqual(['a7']);
  expect(screen.getByText('a7: 2')).toBeOnTheScreen();

  // Post a7 is left out because its stored count is 2 by now, and the page's 1 would change it
  // again. The other 49 arrive as new but equal objects, and the posts of page c have no row.
  const { a7, ...others } = page('a', 50);
  act(() => void store.dispatch(updatePosts({ ...others, ...page('c', 50) }, 'feed')));
  expect(rendered).toEqual(['a7']);
});
