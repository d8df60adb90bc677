/** @localServices */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect } from 'react';
import { http } from '@/api/http';
import * as uploads from '@/api/uploads';
import { ActionTypes } from '@/model/commands';
import { ShareableSettings } from '@/model/community';
import { DomainObjects, PostType, UploadTypes } from '@/model/entities';
import type { LocalMedia, Post } from '@/model/records';
import { signInWithCustomToken } from '@/platform/authentication';
import * as fileUpload from '@/platform/fileUpload';
import { unsentFiles } from '@/platform/unsentFiles';
import { currentToasts } from '@/shared/toasts/toasts';
import type { Phone } from '../../../../server/testServices';
import { localServices, loseResponses, stageFault } from '../../../../test/localServices';
import { allowLogged } from '../../../../test/logged';
import { renderInApp } from '../../../../test/render';
import { signInAs } from '../../../../test/signInAs';
import { pause, until } from '../../../../test/until';
import type { PostSaveInput } from './postSaveInput';
import { usePostSave } from './usePostSave';

let rider: Phone;
const { tables } = localServices.services;

// The analytics of a test's last post may still read its rider's figures when the next one has signed in.
beforeAll(() => allowLogged('Permission denied'));
beforeEach(async () => {
  rider = await signInAs();
  jest.clearAllMocks();
  // Each test begins with an empty store.
  await AsyncStorage.clear();
  // The phone's part, which reads the file.
  jest.spyOn(fileUpload, 'uploadFile').mockImplementation(async ({ url, path, onProgress }) => {
    const { status } = await fetch(url, { method: 'PUT', body: path });
    onProgress?.(path.length, path.length);
    return { status };
  });
});

function Composer({ onReady }: { onReady: (save: ReturnType<typeof usePostSave>) => void }) {
  const save = usePostSave();
  useEffect(() => onReady(save));
  return null;
}

/** The application with a screen that saves posts. */
function openComposer() {
  let save: ReturnType<typeof usePostSave> = async () => {};
  const onReady = (ready: typeof save) => {
    save = ready;
  };
  const { store } = renderInApp(<Composer onReady={onReady} />);
  return {
    save: (input: Partial<PostSaveInput> = {}) =>
      save({ ownerId: rider.id, data: { type: PostType.Post, text: 'Off we go' }, ...input }),
    post: (id = '') => store.getState().domain.posts[id] as Post,
    state: () => store.getState(),
  };
}

const file = (key: string, type = UploadTypes.image): LocalMedia => ({
  key,
  type,
  path: `/phone/${key}`,
  mime: type === UploadTypes.image ? 'image/jpeg' : 'video/mp4',
  sort: 0,
});

test('a post that is accepted at the fourth attempt exists once, and stays in the store without a list', async () => {
  const { save, state, post } = openComposer();
  const send = jest.spyOn(http, 'post');
  await stageFault(ActionTypes.SAVE_POST, { status: 500, times: 3 });
  await save();
  const attempts = send.mock.calls.map(([, body]) => (body as { id: string }).id);
  const [id] = attempts;
  expect(attempts).toEqual([id, id, id, id]);
  expect(state().optimistic).toEqual({ [PostType.Post]: [id] });
  expect(post(id)).toMatchObject({ id, _id: id, _subscribers: [id], data: { text: 'Off we go' } });
  expect(tables.posts.group(rider.id).map((stored) => stored.id)).toEqual([id]);
  expect(currentToasts().map(({ text }) => text)).toEqual(['Post saved']);
});

test('a post whose response got lost exists once, with the text and the clubs of the next save', async () => {
  const { save, state } = openComposer();
  const compositionId = `of-${rider.id}`;
  const club = async (name: string) => {
    const id = `${name}-${rider.id}`;
    await rider.command(ActionTypes.SAVE_CLUB, { name, owner: { userId: rider.id } }, id);
    return { id, type: DomainObjects.Club } as const;
  };
  const [left, kept, added] = [await club('left'), await club('kept'), await club('added')];
  const saved = () =>
    tables.posts
      .group(rider.id)
      .filter(({ isDeleted }) => !isDeleted)
      .map(({ id, data, shareable }) => [id, 'text' in data && data.text, shareable]);

  await loseResponses(ActionTypes.SAVE_POST);
  const first = { compositionId, localMedia: [file('a')], duplicate: [left, kept] };
  await expect(save(first)).rejects.toThrow('Sorry, there was a problem saving your post.');
  const wasTried = true;
  // Without the picture it is published at once.
  await loseResponses(ActionTypes.UPDATE_POST);
  await expect(save({ compositionId, wasTried, duplicate: [left, kept] })).rejects.toThrow();
  expect(saved()).toHaveLength(3);

  const data = { type: PostType.Post, text: 'Off we went' } as const;
  const shareable = [ShareableSettings.Everyone];
  await save({ compositionId, wasTried, data, shareable, duplicate: [kept, added] });
  expect(saved()).toEqual(
    ['', `~${kept.id}`, `~${added.id}`].map((copy) => [compositionId + copy, data.text, shareable]),
  );
  expect(state().optimistic).toEqual({ [PostType.Post]: [compositionId] });

  await rider.command(ActionTypes.DELETE_POST, { id: compositionId });
  await save({ compositionId, wasTried, data });
  expect(saved().filter(([id]) => !`${id}`.startsWith(compositionId))).toHaveLength(1);
});

test('the only picture of an old post disappears with an edit, and so does its place', async () => {
  const { save, post } = openComposer();
  await save({ compositionId: `old-${rider.id}` });
  const id = `old-${rider.id}`;
  await save({
    id,
    imageUrls: ['https://x.y/1'],
    coverImageUrl: 'https://x.y/1',
    location: { humanized: 'Pass' },
  });
  expect(post(id)).toMatchObject({ imageUrls: ['https://x.y/1'], location: { humanized: 'Pass' } });
  await save({ id, imageUrls: null, coverImageUrl: null, media: null, location: null });
  expect(post(id)).toMatchObject({ imageUrls: [], coverImageUrl: undefined, location: undefined });
});

test('a refused post leaves nothing in the store', async () => {
  const { save, state } = openComposer();
  await stageFault(ActionTypes.SAVE_POST, { status: 500, times: 4 });
  await expect(save({ localMedia: [file('a')] })).rejects.toThrow(
    'Sorry, there was a problem saving your post.',
  );
  expect(state().domain.posts).toEqual({});
  expect(state().posts.unsentMedia).toEqual({});
});

test('a post is sent only once its picture would survive a restart', async () => {
  const { save } = openComposer();
  let finishKeeping = () => {};
  const keep = jest.spyOn(unsentFiles, 'keep').mockReturnValue(
    new Promise((done) => {
      finishKeeping = done;
    }),
  );
  const saving = save({ localMedia: [file('a')] });
  await pause();
  expect(keep).toHaveBeenCalledWith(['/phone/a']);
  expect(tables.posts.group(rider.id)).toEqual([]);
  finishKeeping();
  await saving;
  expect(tables.posts.group(rider.id)).toHaveLength(1);
});

test('of three pictures the second is refused: the others are uploaded, and only that one stays unsent', async () => {
  allowLogged('S3', 'retrying function');
  const { save, state, post } = openComposer();
  const sent = jest.mocked(fileUpload.uploadFile);
  const refused = { status: 403 };
  const uploadFile = sent.getMockImplementation();
  sent.mockImplementation(async (upload) =>
    upload.path === '/phone/b' ? refused : ((await uploadFile?.(upload)) ?? refused),
  );
  await save({ localMedia: [file('a'), file('b'), file('c')] });
  const [id = ''] = state().optimistic[PostType.Post] ?? [];
  // They show at once.
  expect(post(id).localMedia).toHaveLength(3);
  expect(post(id).mediaGallery).toBeUndefined();
  const data = { type: PostType.Post, text: 'And back' } as const;
  await save({ id, data });
  expect(post(id).localMedia).toHaveLength(3);

  await until(() => expect(state().posts.uploading).toEqual([]));
  expect(sent.mock.calls.map(([{ path }]) => path.at(-1))).toEqual(['a', 'b', 'b', 'b', 'b', 'c']);
  expect(post(id).mediaGallery?.media.map(({ uploadStatus }) => uploadStatus)).toEqual([
    'succeeded',
    'failed',
    'succeeded',
  ]);
  expect(post(id).data).toEqual(data);
  expect(state().posts.unsentMedia[id]?.map(({ key }) => key)).toEqual(['b']);
  // The post itself says so, and a rider who reads that it wasn't saved would post again.
  expect(state().notificationBar.errorMessage).toBe('');
});

test('edits during an upload lose no new picture, and a removed one does not return', async () => {
  const { save, state, post } = openComposer();
  await save({ localMedia: [file('a'), file('b')] });
  const [id = ''] = state().optimistic[PostType.Post] ?? [];
  await until(() => expect(state().posts.uploading).toEqual([]));
  const { mediaGallery } = post(id);
  await save({ id, mediaGallery, localMedia: [file('c')] });
  await save({ id, mediaGallery });
  const removed = mediaGallery?.media[0]?.key ?? '';
  await save({ id, mediaGallery, deletedMedia: [removed] });
  await until(() => expect(state().posts.uploading).toEqual([]));
  const names = [post(id), tables.posts.get(id)].map((version) =>
    version?.mediaGallery?.media.map(({ key }) => key.at(-1)).join(''),
  );
  expect(names).toEqual(['bc', 'bc']);
});

test("a picture is uploaded although the response to the post's update gets lost", async () => {
  const { save, state, post } = openComposer();
  await loseResponses(ActionTypes.UPDATE_POST);
  await save({ localMedia: [file('a')] });
  await until(() => expect(state().posts.uploading).toEqual([]));
  const [id] = state().optimistic[PostType.Post] ?? [];
  expect(post(id).mediaGallery?.media).toMatchObject([{ uploadStatus: 'succeeded' }]);
});

test('a video is uploaded although the first request for its upload address got lost', async () => {
  const { save, state } = openComposer();
  await signInWithCustomToken(rider.session.firebaseToken ?? '');
  await stageFault('POST /brumo-local/us-central1/getUploadUrl', { drop: 'request' });
  await save({ localMedia: [{ ...file('film', UploadTypes.video), mime: 'video/mp4' }] });
  await until(() => expect(state().posts.uploading).toEqual([]));
  expect(state().posts.unsentMedia).toEqual({});
});

test('a video without an upload address is shown as failed, and not as pending for ever', async () => {
  allowLogged('no upload url');
  const { save, state, post } = openComposer();
  const getUploadUrl = jest
    .spyOn(uploads, 'getUploadUrl')
    .mockResolvedValueOnce({ data: { urls: [], key: '' } });
  await save({ localMedia: [{ ...file('film', UploadTypes.video), mime: 'video/quicktime' }] });
  const [id = ''] = state().optimistic[PostType.Post] ?? [];
  expect(post(id).media?.uploadStatus).toBe('pending');
  await until(() => expect(post(id).media?.uploadStatus).toBe('failed'));
  expect(getUploadUrl).toHaveBeenCalledWith(
    expect.objectContaining({ filename: expect.stringMatching(/\.mov$/) }),
  );
  expect(state().posts.unsentMedia[id]).toHaveLength(1);
  expect(state().notificationBar.errorMessage).toBe('Not everything was uploaded.');
});
