/** @localServices */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { createBrumoStore } from '@/appStore';
import { ActionTypes } from '@/model/commands';
import { PostType, UploadTypes } from '@/model/entities';
import type { LocalMedia, Post } from '@/model/records';
import * as fileUpload from '@/platform/fileUpload';
import { unsentFiles } from '@/platform/unsentFiles';
import { actionCreators as session } from '@/store/auth/authSlice';
import { domainActionCreators } from '@/store/domain';
import { localServices, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { renderInApp } from '../../../test/render';
import { signInAs } from '../../../test/signInAs';
import { until } from '../../../test/until';
import { actionCreators as posts } from './postsSlice';
import { usePostSave } from './save/usePostSave';
import { useRetryMedia } from './useRetryMedia';

const files = ['one', 'two'].map(
  (key, sort): LocalMedia => ({ key, sort, path: key, mime: 'image/png', type: UploadTypes.image }),
);

function Composer({ ownerId }: { ownerId: string }) {
  const save = usePostSave();
  const data = { type: PostType.Post, text: 'Two of them' } as const;
  return <Text onPress={() => save({ ownerId, data, localMedia: files })}>save</Text>;
}

const Retry = ({ postId }: { postId: string }) => <Text onPress={useRetryMedia(postId)}>retry</Text>;

test('pictures whose upload was interrupted by a restart can be sent afterwards, each of them once', async () => {
  allowLogged('problem saving your post');
  jest.spyOn(unsentFiles, 'find').mockImplementation(async (path) => path);
  const uploadFile = jest.spyOn(fileUpload, 'uploadFile');
  const ada = await signInAs('ada');
  const { posts } = localServices.services.tables;
  const galleryOf = (id: string) =>
    posts.get(id)?.mediaGallery?.media.map(({ uploadStatus }) => uploadStatus);

  const first = createBrumoStore();
  first.store.dispatch(session.loginSuccess(ada.session));
  uploadFile.mockReturnValue(new Promise(() => {}));
  const { unmount } = renderInApp(<Composer ownerId={ada.id} />, first.store);
  fireEvent.press(screen.getByText('save'));
  await until(() => expect(uploadFile).toHaveBeenCalled());
  const [id = ''] = first.store.getState().optimistic[PostType.Post] ?? [];
  expect(galleryOf(id)).toEqual(['pending', 'pending']);
  await first.persistor.flush();
  first.persistor.pause();
  unmount();

  const { store, persistor } = createBrumoStore();
  if (!persistor.isRestored()) await new Promise<void>((done) => persistor.onRestored(done));
  store.dispatch(session.loginSuccess(ada.session));
  await until(() => expect(store.getState().posts.located).toEqual([id]));
  expect(store.getState().posts.unsentMedia).toEqual({ [id]: files });
  uploadFile.mockImplementation(async ({ url, path }) => {
    const { status } = await fetch(url, { method: 'PUT', body: path });
    return { status };
  });
  const { data } = (await ada.request<{ data: Post }>(`GET v2/posts/${id}`)).body;
  renderInApp(<Retry postId={id} />, store);
  act(() => void store.dispatch(domainActionCreators.post.updatePost(data)));
  // A retry that the server refuses loses nothing.
  await stageFault(ActionTypes.UPDATE_POST, { status: 422 });
  fireEvent.press(screen.getByText('retry'));
  await until(() => expect(store.getState().notificationBar.errorMessage).toBeTruthy());
  expect(store.getState().posts).toMatchObject({ unsentMedia: { [id]: files }, uploading: [] });
  // A double tap.
  for (let taps = 0; taps < 2; taps += 1) fireEvent.press(screen.getByText('retry'));
  await until(() => expect(store.getState().posts).toMatchObject({ unsentMedia: {}, uploading: [] }));
  expect(galleryOf(id)).toEqual(['succeeded', 'succeeded']);
  expect(uploadFile).toHaveBeenCalledTimes(3);
});

test('unsent pictures are kept over a logout, and only their rider gets them back', async () => {
  jest.spyOn(unsentFiles, 'find').mockImplementation(async (path) => path);
  const keep = jest.spyOn(unsentFiles, 'keep');
  const ada = await signInAs('eve');
  const bert = await localServices.signUp('bert');
  await ada.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post } }, 'unsent');
  const { store, persistor } = createBrumoStore();
  const unsent = () => store.getState().posts.unsentMedia;
  const signOut = async () => {
    store.dispatch(session.logout());
    await until(() => store.getState().auth.accessToken === '');
  };

  store.dispatch(session.loginSuccess(ada.session));
  store.dispatch(posts.uploadStarted('unsent', files));
  store.dispatch(posts.uploadEnded('unsent', files, files));
  await signOut();
  keep.mockClear();
  store.dispatch(session.loginSuccess(bert.session));
  await until(() => expect(keep).toHaveBeenCalledWith(['one', 'two']));
  expect(unsent()).toEqual({});
  await signOut();

  await persistor.flush();
  persistor.pause();
  const restarted = createBrumoStore();
  await until(restarted.persistor.isRestored);
  restarted.store.dispatch(session.loginSuccess(ada.session));
  await until(() =>
    expect(restarted.store.getState().posts).toMatchObject({
      unsentMedia: { unsent: files },
      located: ['unsent'],
    }),
  );
});
