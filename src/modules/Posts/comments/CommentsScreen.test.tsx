import { act, fireEvent, screen } from '@testing-library/react-native';
import * as textInput from '@/platform/ColoredTextInput';
import { onStage } from '../../../../test/onStage';
import { renderInApp } from '../../../../test/render';
import { CommentsScreen } from './CommentsScreen';

test('a comment that the server takes after its writer has left does not wait to be sent again', async () => {
  jest.spyOn(textInput, 'placeCursor').mockReturnValue();
  let answer = () => {};
  const saveComment = () =>
    new Promise<void>((done) => {
      answer = done;
    });
  const { store, unmount } = renderInApp(
    onStage(
      <CommentsScreen threadId="ride" threadType="post" saveComment={saveComment}>
        {null}
      </CommentsScreen>,
    ),
  );
  fireEvent.changeText(screen.getByPlaceholderText('Add a comment...'), 'Nice');
  fireEvent.press(screen.getByRole('button', { name: 'Post' }));
  unmount();
  expect(store.getState().posts.commentDrafts).toEqual({ ride: 'Nice' });
  await act(async () => answer());
  expect(store.getState().posts.commentDrafts).toEqual({});
});
