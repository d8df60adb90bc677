/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { outbox } from '@/api/outbox';
import { outboxEntries } from '@/api/outboxEntries';
import { executionLag } from '@/api/pendingRequests';
import { getSessionRiderId } from '@/api/sessionConnection';
import shortId from '@/api/shortId';
import { createBrumoStore } from '@/appStore';
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import * as actionSheet from '@/platform/actionSheet';
import * as textInput from '@/platform/ColoredTextInput';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { profileActionCreators } from '@/store/myProfile/profileSlice';
import { actAs } from '../../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { openScreens } from '../../../../test/openScreens';
import { renderInApp } from '../../../../test/render';
import { pause, until } from '../../../../test/until';
import { withModals } from '../../../../test/withModals';
import { CommentsScreen } from './CommentsScreen';
import { countComment } from './countComment';
import { PostCommentsScreen } from './PostCommentsScreen';

beforeEach(() => {
  // Only phones have a cursor.
  jest.spyOn(textInput, 'placeCursor').mockReturnValue();
});

/**
 * A function, because the input must be looked up anew after each opening. It throws while there
 * is none, so `until` can wait for it.
 */
const field = () => screen.getByLabelText('Add a comment...');
function comment(text: string) {
  fireEvent.changeText(field(), text);
  fireEvent.press(screen.getByRole('button', { name: 'Post' }));
}

/** Creates a post and returns a function that opens its thread. */
async function createThread() {
  const rider = await actAs();
  const postId = shortId();
  // The post is saved through a command, so the thread has a real post on the local services whose
  // comments are counted.
  await rider.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: 'Hi' } }, postId);
  const params = { postId, ownerId: rider.id, postType: PostType.Post };
  return async () => {
    // Each opening gets a new store. What a reopened thread shows can therefore come only from the
    // outbox or the server, not from the state of the previous opening.
    const { store } = createBrumoStore();
    store.dispatch(profileActionCreators.updateMyProfile({ _id: rider.id, username: 'Ada' }));
    const opened = openScreens(
      { Notifications: null, Comments: PostCommentsScreen },
      [{ name: 'Notifications' }, { name: 'Comments', params }],
      store,
    );
    await until(field);
    // `count` reads the store at each call, and is undefined until the post has been loaded.
    return { ...opened, store, count: () => store.getState().domain.posts[postId]?.commentCount };
  };
}
/**
 * Looks into the server's table directly, past the app and its outbox.
 */
const savedComments = (text: string) =>
  localServices.services.tables.comments.filter((saved) => saved.text === text);

test('a comment shows in its thread at once, waits there for a connection, and is sent once', async () => {
  const open = await createThread();
  const first = await open();
  // With a lost response the server may have saved the comment although the app can't know it.
  // Sending it again must then not create a second one, which the last line of the test checks.
  await stageFault(ActionTypes.SAVE_COMMENT, { drop: 'response' });
  await stageFault(ActionTypes.SAVE_COMMENT, { drop: 'request', times: 2 });
  // Blanks are trimmed before the check, so they don't enable the button.
  fireEvent.changeText(field(), ' ');
  expect(screen.getByRole('button', { name: 'Post' })).toBeDisabled();
  comment('On my way');
  // Sending clears the draft at once, which disables the button again.
  expect(screen.getByRole('button', { name: 'Post' })).toBeDisabled();
  await until(() => screen.getByText('On my way'));
  // The comment is visible but not yet accepted, so it must not be counted.
  expect(first.count()).toBe(0);
  await until(() => screen.getByText('Not sent yet'));
  // Closed while the comment is still waiting, so the next opening has to show it from the outbox.
  first.unmount();

  await open();
  await until(() => screen.getByText('On my way'));
  // Limited to this rider, as the outbox may hold entries of others.
  await until(() =>
    expect(outboxEntries.all().filter((entry) => entry.rider === getSessionRiderId())).toEqual([]),
  );
  // The queued copy and the server's copy must not show up side by side.
  expect(screen.getAllByText('On my way')).toHaveLength(1);
  expect(screen.queryByText('Not sent yet')).toBeNull();
  expect(savedComments('On my way')).toHaveLength(1);
});

test('a comment stays while the server may not have executed it, and is gone after that if it was deleted elsewhere', async () => {
  const open = await createThread();
  const first = await open();
  comment('Never mind');
  // The deletion below needs the comment to be on the server first.
  await until(() => expect(savedComments('Never mind')).toHaveLength(1));
  first.unmount();
  const { comments } = localServices.services.tables;
  // Removed behind the app's back, as if another device had deleted it.
  for (const { id } of savedComments('Never mind')) comments.delete(id);

  const second = await open();
  // Leaves time for a page without the comment to load. The next line throws if the comment has
  // disappeared by then.
  await pause(500);
  screen.getByText('Never mind');
  second.unmount();
  // With no lag left, the server's answer is believed at once and the comment goes away.
  jest.replaceProperty(executionLag, 'ms', 0);
  await open();
  await until(() => screen.getByText('Nothing to show'));
});

test('a refused comment can be sent again, which counts it, or deleted', async () => {
  const logEvent = jest.spyOn(usageAnalytics, 'logEvent');
  const { count, store } = await (await createThread())();
  // Connects accepted commands to this test's store; the count would not rise without it.
  outbox.onAccepted((command) => countComment(store, command));
  const sheet = jest.spyOn(actionSheet, 'showActionSheet');
  // Answers the action sheet with the position of the given option. The answer is set before the
  // press, because the press opens the sheet.
  const choose = async (option: string) => {
    sheet.mockImplementation(async ({ options }) => options.findIndex(({ text }) => text === option));
    fireEvent.press(screen.getByRole('button', { name: /^Not sent/ }));
  };
  for (const text of ['Again', 'Never mind']) {
    await stageFault(ActionTypes.SAVE_COMMENT, { status: 500 });
    // Taken anew in each round, as the first comment may have raised the count before the second
    // is refused.
    const countBefore = count();
    comment(text);
    await until(() => screen.getByRole('button', { name: /^Not sent/ }));
    expect(count()).toBe(countBefore);
    await choose(text === 'Again' ? 'Send again' : 'Delete');
    await until(() => expect(screen.queryByRole('button', { name: /^Not sent/ })).toBeNull());
  }
  screen.getByText('Again');
  expect(screen.queryByText('Never mind')).toBeNull();
  // "Again" is saved once and counted, "Never mind" never reaches the table, so the count ends at
  // 1.
  expect([savedComments('Again').length, savedComments('Never mind').length, count()]).toEqual([1, 0, 1]);
  // A refused comment is unknown to the server, so deleting it only empties the outbox and sends
  // no command.
  expect(await receivedCommands(ActionTypes.DELETE_COMMENT)).toEqual([]);
  expect(logEvent.mock.calls.filter(([name]) => name === 'post_comment')).toHaveLength(1);
});

// Both failures reject `saveComment`, but only the ordinary error may reach the notification bar.
// The ended session leaves its message empty.
test.each([
  ['shows an error', new Error('Refused'), 'Unable to save your comment, please try again'],
  ['shows no error once its writer has signed out', new SessionEnded(), ''],
])('a comment that was not saved %s', async (_, failure, message) => {
  allowLogged('Refused');
  // `saveComment` is replaced here, so neither the outbox nor the server takes part.
  const { store } = renderInApp(
    withModals(
      <CommentsScreen threadId="ride" threadType="post" saveComment={() => Promise.reject(failure)}>
        {null}
      </CommentsScreen>,
    ),
  );
  comment('Nice');
  // Lets the rejected promise settle before the store is read.
  await act(async () => {});
  expect(store.getState().notificationBar.errorMessage).toBe(message);
});
