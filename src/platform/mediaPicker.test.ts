import type { PermissionResponse } from 'expo';
import { Directory, File, Paths } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { editImage, importImage } from './imageEditor';
import { mediaPicker } from './mediaPicker';

jest.mock('expo-image-picker');
jest.mock('./imageEditor');

const original = new File(Paths.cache, 'original');
beforeEach(() => original.write('content'));

const converted = { path: 'converted', mime: 'image/jpeg', width: 1, height: 1, size: 1 };

const choose = (mimeType: string, width: number) =>
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: original.uri, type: 'image', mimeType, width, height: 600 }],
  });

test.each([
  ['image/heic', 800, 'content', 'converted'],
  ['image/png', 800, 'content', 'as it is'],
  ['image/png', 4000, 'content', 'converted'],
  // Without its position.
  ['image/jpeg', 800, 'content', 'converted'],
  ['image/png', 800, 'eXIfMM\x88\x25\0\x04\0\0\0\x01', 'converted'],
  ['image/webp', 800, 'EXIFII\x25\x88\x04\0\x01\0\0\0', 'converted'],
  ['image/png', 800, '<x exif:GPSLatitude="46,31.74N"/>', 'converted'],
  ['image/png', 800, 'iTXtXML:com.adobe.xmp\0\x01\0\0\0compressed', 'converted'],
])(
  'a picture of kind %s, %i pixels wide, with %j in it, arrives %s',
  async (mimeType, width, content, outcome) => {
    original.write(Uint8Array.from(content, (letter) => letter.charCodeAt(0)));
    choose(mimeType, width);
    jest.mocked(editImage).mockResolvedValue(converted);

    const [picture] = await mediaPicker.openLibrary({ maxSize: 1200 });
    expect(picture?.path).toBe(outcome === 'converted' ? 'converted' : original.uri);
  },
);

// In a browser, and on Android.
test.each([0, -1])('a picture that is %i pixels wide cannot be read', async (width) => {
  choose('image/jpeg', width);
  await expect(mediaPicker.openLibrary()).rejects.toThrow('cannot be read');
});

test('a picture that cannot be read does not lose the others', async () => {
  const asset = { type: 'image', mimeType: 'image/png', height: 600 } as const;
  const assets = [
    { ...asset, uri: original.uri, width: 800 },
    { ...asset, uri: 'empty', width: 0 },
  ];
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  const picking = mediaPicker.openLibrary({ limit: 2 });
  await expect(picking).rejects.toMatchObject({ picked: [{ path: original.uri }] });
});

test('a picture that cannot be downloaded does not lose those before it', async () => {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) folder.create();
  new File(folder, 'earlier.jpg').write('picked last week');
  const good = new File(folder, 'good.jpg');
  if (good.exists) good.delete();
  jest.mocked(importImage).mockImplementation(async (path) => ({ ...converted, path: `${path} as JPEG` }));
  jest.mocked(editImage).mockImplementation(async ({ path }) => ({ ...converted, path }));
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockImplementation(async () => {
    good.write('content');
    throw new Error('The file is in iCloud');
  });
  const picking = mediaPicker.openLibrary({ limit: 3 });
  await expect(picking).rejects.toMatchObject({ picked: [{ path: `${good.uri} as JPEG` }] });
});

test.each([
  ['camera', false, undefined],
  ['storage, which older Androids need for it', true, 'ERR_USER_REJECTED_PERMISSIONS'],
])('a rider who refuses the %s has refused', async (_, granted, code) => {
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue({ granted } as PermissionResponse);
  jest.mocked(ImagePicker.launchCameraAsync).mockRejectedValue(Object.assign(new Error(), { code }));
  await expect(mediaPicker.openCamera()).rejects.toMatchObject({ code: 'refused' });
});
