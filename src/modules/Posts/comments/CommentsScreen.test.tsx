import { act, fireEvent, screen } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import * as textInput from '@/platform/ColoredTextInput';
import { onStage } from '../../../../test/onStage';
import { renderInApp } from '../../../../test/render';
import { CommentsScreen } from './CommentsScreen';

/** A thread with a comment that is on its way. */
function comment() {
  jest.spyOn(textInput, 'placeCursor').mockReturnValue();
  jest.spyOn(logger, 'error').mockReturnValue();
  const answer = { resolve() {}, reject(_: Error) {} };
  const saveComment = () =>
    new Promise<void>((resolve, reject) => {
      Object.assign(answer, { resolve, reject });
    });
  const thread = onStage(
    <CommentsScreen threadId="ride" threadType="post" saveComment={saveComment}>
      {null}
    </CommentsScreen>,
  );
  const { store, unmount } = renderInApp(thread);
  fireEvent.changeText(screen.getByPlaceholderText('Add a comment...'), 'Nice');
  fireEvent.press(screen.getByRole('button', { name: 'Post' }));
  return { answer, store, unmount, comeBack: () => renderInApp(thread, store) };
}

test('a comment that the server takes after its writer has left does not wait to be sent again', async () => {
  const { answer, store, unmount } = comment();
  unmount();
  expect(store.getState().posts.commentDrafts).toEqual({ ride: 'Nice' });
  await act(async () => answer.resolve());
  expect(store.getState().posts.commentDrafts).toEqual({});
});

test('who leaves a comment on its way and comes back cannot send it again', async () => {
  const { answer, unmount, comeBack } = comment();
  unmount();
  comeBack();
  const send = screen.getByRole('button', { name: 'Post' });
  screen.getByText('Nice');
  expect(send).toBeDisabled();
  await act(async () => answer.resolve());
  expect(screen.queryByText('Nice')).toBeNull();
});

test.each([
  ['is told of', new Error('Refused'), 'Unable to save your comment, please try again'],
  ['is no news for whoever comes after its writer', new SessionEnded(), ''],
])('a comment that did not get through %s', async (_, failure, message) => {
  const { answer, store } = comment();
  await act(async () => answer.reject(failure));
  expect(store.getState().notificationBar.errorMessage).toBe(message);
});
