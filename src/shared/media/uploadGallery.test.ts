/** @localServices */
import * as uploads from '@/api/uploads';
import { DomainObjects, UploadTypes } from '@/model/entities';
import type { MediaGallery, SignedUrl } from '@/model/records';
import * as fileUpload from '@/platform/fileUpload';
import { actAs } from '../../../test/actAs';
import { localServices, stageFault } from '../../../test/localServices';
import { allowLogged } from '../../../test/logged';
import { toLocalMedia } from './localMedia';
import { handleGalleryUpload } from './uploadGallery';

let id: string;

beforeAll(async () => {
  ({ id } = await actAs('ada'));
  // Replaces the native upload, which reads the file.
  jest.spyOn(fileUpload, 'uploadFile').mockImplementation(async ({ url, path, onProgress }) => {
    const { status } = await fetch(url, { method: 'PUT', body: path });
    onProgress?.(path.length, path.length);
    return { status };
  });
});

const pictures = ['one', 'two', 'three'].map((path) => ({ path, mime: 'image/png' }));

test('a picture that is always refused does not block the others, and is marked as failed', async () => {
  allowLogged('S3');
  const { profiles } = localServices.services.tables;
  const earlier = { key: 'earlier', uploadStatus: 'failed' };
  const progress: number[] = [];
  const gallery = await handleGalleryUpload(
    toLocalMedia(pictures, UploadTypes.image),
    {
      id,
      type: DomainObjects.Profile,
      data: { mediaGallery: { media: [earlier] } as unknown as MediaGallery },
    },
    async ({ mediaGallery, localPaths }) => {
      // The pictures are announced to the server before the first upload.
      expect(localPaths.map(({ path }) => path)).toEqual(['one', 'two', 'three']);
      profiles.update(id, { mediaGallery });
      await stageFault('PUT uploads/:token', { status: 403, times: 4 });
    },
    (percentage) => progress.push(Math.round(percentage)),
  );
  expect(gallery.media.map(({ uploadStatus }) => uploadStatus)).toEqual([
    'failed',
    'failed',
    'succeeded',
    'succeeded',
  ]);
  expect(gallery.media[0]).toBe(earlier);
  expect(progress.at(-1)).toBe(100);
  const stored = profiles.get(id)?.mediaGallery?.media.map(({ url }) => url !== null);
  expect(stored?.slice(1)).toEqual([false, true, true]);
});

test.each([
  ['no owner', { pictures, id: '' }, 'Entity id must be provided in order to upload media'],
  ['no pictures', { pictures: [], id: 'x' }, 'media upload provided for upload is empty'],
])('with %s nothing is uploaded', async (_, { pictures, id }, message) => {
  allowLogged(message);
  const owner = { id, type: DomainObjects.Profile, data: {} };
  await expect(handleGalleryUpload(toLocalMedia(pictures, UploadTypes.image), owner)).rejects.toThrow(
    message,
  );
});

test('a file without a key is not announced, since nobody would find it again', async () => {
  allowLogged('no upload keys');
  const signedUrls = toLocalMedia(pictures, UploadTypes.image).map((file) => ({
    ...file,
    upload: { url: 'x' },
  }));
  jest
    .spyOn(uploads, 'getUploadUrlV2')
    .mockResolvedValueOnce({ status: 200, data: { signedUrls: signedUrls as unknown as SignedUrl[] } });
  const announce = jest.fn();
  const owner = { id, type: DomainObjects.Profile, data: {} };
  await expect(
    handleGalleryUpload(toLocalMedia(pictures, UploadTypes.image), owner, announce),
  ).rejects.toThrow('no upload keys returned');
  expect(announce).not.toHaveBeenCalled();
});
