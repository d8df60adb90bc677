/*
 * Gets an upload url for the picture, stores the file there and then writes its address to the
 * club. A step that fails for good rejects the promise and ends the sequence. The club is updated
 * last, so it does not point to a picture that failed to upload.
 */
import { retry, retryBriefly } from '@/api/retries';
import { getUploadUrl } from '@/api/uploads';
import { firebaseApiUrl } from '@/api/urls';
import { UploadTypes } from '@/model/entities';
import type { Club, ClubUser, EditableClub, LocalMedia } from '@/model/records';
import { getMediaMime } from '@/shared/media/localMedia';
import { saveImage } from '@/shared/media/saveImage';
import { rememberUploadedFile } from '@/shared/media/uploadedFiles';
import { updateBanner } from '../commands';

/** Uploads a picture and makes it the club's banner. */
export async function uploadImage(
  { club, user }: { club: Partial<Club> & EditableClub; user: ClubUser },
  picture: LocalMedia,
  clubId: string,
): Promise<void> {
  const target = await retryBriefly(() =>
    getUploadUrl({
      resourcePath: `clubs/directory/${clubId}`,
      storedPath: `clubs/${clubId}`,
      propertyKey: 'clubBanner',
      uploadableObjects: [{ contentType: getMediaMime(picture) }],
      uploadType: UploadTypes.image,
    }),
  );
  const [url] = target?.data.urls ?? [];
  const key = target?.data.key;
  // Also covers a missing response, which the optional chaining above turns into undefined values.
  if (!url || !key) throw new Error('no upload url returned');
  rememberUploadedFile(key, picture.path);
  await retry(saveImage, [{ url, path: picture.path }]);
  await updateBanner(user, club, `${firebaseApiUrl}/${key}`);
}
