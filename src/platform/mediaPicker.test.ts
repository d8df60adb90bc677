import type { PermissionResponse } from 'expo';
import * as ImagePicker from 'expo-image-picker';
import { editImage } from './imageEditor';
import { mediaPicker } from './mediaPicker';

jest.mock('expo-image-picker');
jest.mock('./imageEditor');

const choose = (mimeType: string, width: number) =>
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: 'original', type: 'image', mimeType, width, height: 600 }],
  });

test.each([
  ['image/heic', 800, 'converted'],
  ['image/png', 800, 'as it is'],
  ['image/png', 4000, 'converted'],
])('a picture of kind %s, %i pixels wide, arrives %s', async (mimeType, width, outcome) => {
  choose(mimeType, width);
  const converted = { path: 'converted', mime: 'image/jpeg', width: 1, height: 1, size: 1 };
  jest.mocked(editImage).mockResolvedValue(converted);

  const [picture] = await mediaPicker.openLibrary({ maxSize: 1200 });
  expect(picture?.path).toBe(outcome === 'converted' ? 'converted' : 'original');
});

// In a browser, and on Android.
test.each([0, -1])('a picture that is %i pixels wide cannot be read', async (width) => {
  choose('image/jpeg', width);
  await expect(mediaPicker.openLibrary()).rejects.toThrow('cannot be read');
});

test.each([
  ['a text with the name of one', { width: 0, height: 0, duration: 0 }, false],
  ['one whose pictures only the server can read', { width: 0, height: 0, duration: 3_000 }, true],
])('of videos, %s is taken: %#', async (_, facts, isTaken) => {
  const asset = { uri: 'ride', type: 'video', mimeType: 'video/mp4', fileSize: 9, ...facts } as const;
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  const picking = mediaPicker.openLibrary({ kind: 'video' });
  if (isTaken) expect(await picking).toHaveLength(1);
  else await expect(picking).rejects.toThrow('cannot be read');
});

test('a picture that cannot be read does not take the others with it', async () => {
  const asset = { type: 'image', mimeType: 'image/png', height: 600 } as const;
  const assets = [
    { ...asset, uri: 'good', width: 800 },
    { ...asset, uri: 'empty', width: 0 },
  ];
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  const picking = mediaPicker.openLibrary({ limit: 2 });
  await expect(picking).rejects.toMatchObject({ others: [{ path: 'good' }] });
});

test.each([
  ['camera', false, undefined],
  ['storage, which older Androids need for it', true, 'ERR_USER_REJECTED_PERMISSIONS'],
])('a rider who refuses the %s has refused', async (_, granted, code) => {
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue({ granted } as PermissionResponse);
  jest.mocked(ImagePicker.launchCameraAsync).mockRejectedValue(Object.assign(new Error(), { code }));
  await expect(mediaPicker.openCamera()).rejects.toMatchObject({ code: 'refused' });
});
