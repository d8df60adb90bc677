/*
 * Renders a comment for the signed-in rider `ada` and checks which swipe action it gets: deletion
 * for her own, a report for another rider's.
 */
import { NavigationContainer } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';
import { createBrumoStore } from '@/appStore';
import type { Comment } from '@/model/records';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { renderInApp } from '../../../../test/render';
import { CommentItem } from './CommentItem';

test.each([
  ['ada', 'Delete'],
  ['bob', 'Report'],
])('on a comment by %s, Ada is offered to %s it', (userId, action) => {
  const { store } = createBrumoStore();
  // Ownership is judged against the profile in the store, so it has to be set before rendering.
  store.dispatch(profileActionCreators.updateMyProfile({ _id: 'ada' }));
  const comment = { id: 'comment', userId, text: 'Nice bike', createdAt: Date.now() } as Comment;
  renderInApp(
    <NavigationContainer>
      <CommentItem item={comment} onDelete={jest.fn()} onReport={jest.fn()} />
    </NavigationContainer>,
    store,
  );
  // Finds buttons of either kind by the comment's text. Comparing the whole list also proves that
  // the other action is absent.
  const buttons = screen.getAllByRole('button', { name: /Nice bike/ });
  expect(buttons.map(({ props }) => props.accessibilityLabel)).toEqual([`${action}: Nice bike`]);
});
