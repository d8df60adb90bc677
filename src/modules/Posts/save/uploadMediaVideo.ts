import { retryUntilResponse } from '@/api/retries';
import shortId from '@/api/shortId';
import { getUploadUrl, type UploadUrlRequest } from '@/api/uploads';
import { firebaseApiUrl } from '@/api/urls';
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import { PostOwnerType, PostType, UploadTypes } from '@/model/entities';
import { extensionFor, type MediaUploadInfo } from '@/shared/media/localMedia';
import { extensionOf } from '@/shared/media/paths';
import { rememberUploadedFile } from '@/shared/media/uploadedFiles';
import { uploadWithRetry } from '@/shared/media/uploadWithRetry';
import { postOwner } from '../postOwner';
import type { PostSaveInput } from './postSaveInput';
import { pushPostAction } from './pushPostAction';

/** The fields that the upload adds to the post. */
interface UploadedFile {
  readonly id: string;
  readonly coverImageUrl?: string;
  readonly imageUrls: readonly string[];
}

/** Uploads the single file of a post without a gallery: nearly always a video. */
export async function uploadMediaVideo(
  post: PostSaveInput,
  postId: string,
  info: MediaUploadInfo | undefined,
  onProgress?: (fraction: number) => void,
): Promise<UploadedFile> {
  try {
    if (!info) throw new Error(`Attempting to upload media on post: ${postId}; no media path sent`);
    const request = toUploadRequest(post, postId, info);
    const target = (await retryUntilResponse(() => getUploadUrl(request)))?.data;
    const [url] = target?.urls ?? [];
    if (!url || !target?.key) throw new Error('no upload url returned');
    if (info.mediaType === UploadTypes.image) rememberUploadedFile(target.key, info.path);
    await uploadWithAnalytics(postId, info, () => uploadWithRetry(url, info.path, onProgress));

    const imageUrls = info.mediaType === UploadTypes.image ? [`${firebaseApiUrl}/${target.key}`] : [];
    const result = { id: postId, coverImageUrl: imageUrls[0], imageUrls };
    // The file has arrived even if this command fails. The failure is logged already.
    pushPostAction(result, ActionTypes.UPDATE_POST).catch(() => {});
    return result;
  } catch (error) {
    logger.error(error);
    throw error;
  }
}

async function uploadWithAnalytics(
  postId: string,
  { mediaType, mimeType }: MediaUploadInfo,
  send: () => Promise<void>,
): Promise<void> {
  const events = Analytics.logEvent(Prefixes.POST);
  const parameters = { postId, userId: getCurrentUserId(), mediaType, mimeType };
  try {
    await send();
  } catch (error) {
    if (!(error instanceof SessionEnded)) events.media_upload_failure().sendWithParameters(parameters);
    throw error;
  }
  events.media_upload_success().sendWithParameters(parameters);
}

/** Describes the file's destination. The server expects different fields for pictures and videos. */
function toUploadRequest(
  post: PostSaveInput,
  postId: string,
  { mediaType, mimeType, path }: MediaUploadInfo,
): UploadUrlRequest {
  const { type } = post.data;
  const ownerType = type === PostType.ClubPost ? PostOwnerType.Club : PostOwnerType.Profile;
  const owner = postOwner(post);
  if (mediaType === UploadTypes.image) {
    return {
      resourcePath: `${type}/${owner}/${postId}`,
      storedPath: `${ownerType}/${owner}/posts/${postId}`,
      propertyKey: 'imageUrls',
      uploadableObjects: [{ contentType: mimeType }],
      uploadType: mediaType,
    };
  }
  return {
    ownerType,
    ownerId: owner,
    postType: PostType.Post,
    postId,
    contentType: mimeType,
    filename: `${shortId()}.${extensionOf(path) || extensionFor(mimeType)}`,
    uploadType: mediaType,
  };
}
