import { ActionTypes } from '@/model/commands';
import { type DomainObjects, UploadTypes } from '@/model/entities';
import { Paths } from '@/model/paths';
import type { LocalMedia, SignedUrl } from '@/model/records';
import { callFunction } from '@/platform/cloudFunctions';
import { uploadFile } from '@/platform/fileUpload';
import { type ActionResult, createAction } from './actions';
import { type HttpResponse, http } from './http';
import { forCurrentRider } from './sessionConnection';
import { v2ApiUrl, withIds } from './urls';

/** The remaining fields depend on the upload type, and say what the file belongs to. */
export interface UploadUrlRequest extends Readonly<Record<string, unknown>> {
  readonly uploadType: UploadTypes;
}

interface UploadTarget {
  /** The first takes the file with PUT. */
  readonly urls: readonly string[];
  /** The file's key from then on. */
  readonly key: string;
}

/** Requests the URL to upload a single picture or video to: of a post without a gallery, or a club's banner. */
export async function getUploadUrl(
  request: UploadUrlRequest,
): Promise<{ readonly data: UploadTarget } | undefined> {
  if (!Object.values(UploadTypes).includes(request.uploadType)) return undefined;
  return forCurrentRider(callFunction('getUploadUrl', request) as Promise<{ data: UploadTarget }>);
}

/** Requests the URLs to upload the files of a gallery to. */
export async function getUploadUrlV2(
  media: readonly LocalMedia[],
  entityType: DomainObjects,
  entityId: string,
): Promise<HttpResponse<{ readonly signedUrls: readonly SignedUrl[] }>> {
  return http.post(withIds(v2ApiUrl + Paths.GALLERY, entityType, entityId, 'uploads'), { media });
}

/** Removes a picture from a gallery, by the server's key for it. */
export const removeGalleryImage = (
  documentType: DomainObjects,
  documentId: string,
  mediaKey: string,
): Promise<ActionResult> =>
  createAction(ActionTypes.GALLERY_REMOVE_MEDIA, { documentType, documentId, mediaKey });

/** Uploads a local file. The response may be a refusal: a status of 400 or more. */
export function sendToS3(
  signedUrl: string,
  path: string,
  onProgress?: (written: number, total: number) => void,
  contentType = 'application/octet',
): Promise<{ status: number }> {
  return forCurrentRider(
    uploadFile({
      url: signedUrl,
      path: path.replace(/^file:\/\//, ''),
      headers: { 'Content-Type': contentType },
      onProgress,
    }),
  );
}
