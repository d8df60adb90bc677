/*
 * Drives the media editor through its buttons inside a small form, with the action sheet, the
 * photo library and the image editor mocked. The tests pick, crop and delete pictures, then read
 * the lists that the form last held. Steps build on each other, so their order and the button
 * indexes belong together.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { MediaStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia } from '@/model/records';
import * as actionSheet from '@/platform/actionSheet';
import * as imageEditor from '@/platform/imageEditor';
import { mediaPicker } from '@/platform/mediaPicker';
import { holdNext } from '../../../../test/holdNext';
import { renderInApp } from '../../../../test/render';
import { withModals } from '../../../../test/withModals';
import { toLocalMedia } from '../localMedia';
import { MediaPreviewDefaults } from './MediaPreviewDefaults';

const uploaded = (key: string, sort: number): GalleryItem => ({
  key,
  sort,
  type: UploadTypes.image,
  url: `https://x.y/${key}`,
  uploadStatus: UploadStatus.succeeded,
  approvalStatus: MediaStatus.succeeded,
});
const picture = (path: string) => ({ path, mime: 'image/jpeg', width: 1200, height: 800, size: 1 });

interface Lists {
  gallery: readonly GalleryItem[];
  local: readonly LocalMedia[];
}

interface FormProps {
  lists: Lists;
  defaultMediaType: 'gallery' | 'image';
}

/**
 * Each list callback writes both lists, one of them from its own render, so calling an outdated
 * callback would bring back an old list.
 */
function Form({ lists, defaultMediaType }: FormProps) {
  const [{ gallery, local }, setLists] = useState(lists);
  // Runs after each render to copy the state into the caller's object; void keeps the effect from
  // returning that object as a cleanup.
  useEffect(() => void Object.assign(lists, { gallery, local }));
  return (
    <MediaPreviewDefaults
      mediaGallery={gallery}
      localMedia={local}
      onMediaChange={(left) => setLists({ gallery: left, local })}
      onLocalMediaChange={(files) => setLists({ gallery, local: files })}
      onMediaLoading={() => {}}
      defaultMediaType={defaultMediaType}
      maxItems={7}
    />
  );
}

/** Renders a form, and returns its lists, which stay up to date. */
function openForm(defaultMediaType: FormProps['defaultMediaType'], ...keys: string[]): Lists {
  const lists = { gallery: keys.map(uploaded), local: [] };
  renderInApp(withModals(<Form lists={lists} defaultMediaType={defaultMediaType} />));
  return lists;
}

async function pick(...paths: string[]) {
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  jest.spyOn(mediaPicker, 'openLibrary').mockResolvedValue(paths.map(picture));
  await press('Add a photo');
}

const press = (name: string | RegExp, index = 0) =>
  act(async () => {
    // An index past the last match presses nothing, while a name without a match throws.
    const button = screen.getAllByRole('button', { name })[index];
    if (button) fireEvent.press(button);
  });

/**
 * Adds one mark to the path per crop, so 'e!!' was cropped from 'e!', and 'a!' from the original.
 */
const stageCropper = () =>
  jest
    .spyOn(imageEditor, 'editImage')
    .mockImplementation(async ({ path }) => ({ ...picture(`${path}!`), width: 1000, height: 1000 }));

/**
 * The editor's own pictures also have contentFit 'cover', so the load event goes to the last
 * match.
 */
async function openCropper(index = 0) {
  await press(/^Crop/, index);
  const shown = screen.UNSAFE_getAllByProps({ contentFit: 'cover' }).at(-1);
  // Phones render a smaller copy. Its rounded size is not enough to compute that of the picture.
  if (shown) fireEvent(shown, 'load', { nativeEvent: { source: { width: 601, height: 400 } } });
}

/** Crops a picture, and returns the path and the edit that the cropper got. */
async function crop(index = 0) {
  const edit = stageCropper();
  await openCropper(index);
  await press('Done');
  const [source, change] = edit.mock.lastCall ?? [];
  return [source?.path, change];
}

test('pictures are added after the others up to the limit, cropped in their place, and removed', async () => {
  const lists = openForm('gallery', 'a', 'b', 'c');
  await pick('d', 'e', 'f', 'g');
  const local = () => lists.local.map(({ path, sort }) => `${path}${sort}`);
  // Numbering continues after the highest sort: a, b and c hold 0 to 2, so d gets 3.
  expect(local()).toEqual(['d3', 'e4', 'f5', 'g6']);
  expect(screen.queryByRole('button', { name: 'Add a photo' })).toBeNull();

  // Uploaded pictures have no crop button, so index 1 is e. The largest square in 1200 by 800
  // pixels is 800 wide and starts at (1200 - 800) / 2 = 200.
  expect(await crop(1)).toEqual([
    'e',
    { crop: { x: 200, y: 0, width: 800, height: 800 }, scaleTo: { width: 1000, height: 1000 } },
  ]);
  // The cropped file moves to the end of the list but keeps sort 4.
  expect(local()).toEqual(['d3', 'f5', 'g6', 'e!4']);
  // In a gallery, the next crop continues from the last one.
  expect((await crop(1))[0]).toBe('e!');

  await press(/^Delete/, 3);
  await press(/^Delete/, 1);
  expect(local()).toEqual(['f5', 'g6', 'e!!4']);
  expect(lists.gallery.map(({ key }) => key)).toEqual(['a', 'c']);
  // Five pictures are left, but sort 5 is f's; one more than the highest, 6, gives 7.
  await pick('h');
  expect(local().at(-1)).toBe('h7');
});

test('a picture that is read slowly does not undo later changes', async () => {
  const lists = openForm('gallery', 'a', 'b');
  const library = jest.spyOn(mediaPicker, 'openLibrary').mockResolvedValue([picture('slow')]);
  const release = holdNext(library, 'result');
  jest.spyOn(actionSheet, 'showActionSheet').mockResolvedValue(1);
  await press('Add a photo');
  await pick('quick');
  await press(/^Delete/);
  // The slow file arrives last and must join the lists as they are now, with quick added and a
  // removed.
  await act(async () => release());
  expect(lists.local.map(({ path }) => path)).toEqual(['quick', 'slow']);
  expect(lists.gallery.map(({ key }) => key)).toEqual(['b']);
});

test('a single picture is always cropped from the original', async () => {
  const lists = openForm('image');
  await pick('a');
  await crop();
  expect((await crop())[0]).toBe('a');
  expect(lists.local).toMatchObject([{ path: 'a!', sort: 0, width: 1000 }]);
});

test('a crop that is cancelled while the picture is being cropped changes nothing', async () => {
  const lists = openForm('image');
  await pick('a');
  const release = holdNext(stageCropper(), 'result');
  await openCropper();
  await press('Done');
  await press('Cancel');
  // The crop finishes only after the cancel, and its late result must not reach the form.
  await act(async () => release());
  expect(lists.local).toMatchObject([{ path: 'a' }]);
});

test('the picture that follows a removed one is cropped itself', async () => {
  // Uploaded items come before picked ones, so a is the single picture shown until it is removed.
  const lists = { gallery: [uploaded('a', 0)], local: toLocalMedia([picture('b')], UploadTypes.image, 1) };
  renderInApp(withModals(<Form lists={lists} defaultMediaType="image" />));
  await press(/^Delete/);
  expect((await crop())[0]).toBe('b');
});
