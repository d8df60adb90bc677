import { retry, retryUntilResponse } from '@/api/retries';
import { getUploadUrlV2 } from '@/api/uploads';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { type DomainObjects, PublishingStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia, MediaGallery, SignedUrl } from '@/model/records';
import { isCopyOf } from './galleryItems';
import { transformLocalMediaToPostableMedia } from './localMedia';
import { rememberUploadedFile } from './uploadedFiles';
import { uploadWithRetry } from './uploadWithRetry';

/** The record that the files belong to: a post, a rider, a ride, an event or a garage product. */
export interface GalleryOwner {
  readonly id: string;
  readonly type: DomainObjects;
  readonly data: { readonly mediaGallery?: MediaGallery };
}

export interface PreparedGallery {
  /** The existing items and the new ones, which are not uploaded yet. */
  readonly mediaGallery: MediaGallery;
  readonly localPaths: readonly Pick<LocalMedia, 'path' | 'key'>[];
}

/** Announces the new files to the server, which rejects unexpected ones. If this fails, nothing is uploaded. */
export type OnPrepared = (prepared: PreparedGallery) => Promise<void>;

/** Gets the progress of the whole upload in per cent, and the index of the current file. */
export type OnProgress = (percentage: number, index: number) => void;

/**
 * Adds files to a gallery and uploads them one by one. If a file fails, its item is marked as "failed" and the upload
 * continues. Rejects when no upload could start.
 */
export async function handleGalleryUpload(
  media: readonly LocalMedia[],
  owner: GalleryOwner,
  onPrepared?: OnPrepared,
  onProgress?: OnProgress,
): Promise<MediaGallery> {
  try {
    const { signedUrls, ...prepared } = await prepGalleryUpload(media, owner);
    await retryUntilResponse(async () => onPrepared?.(prepared));
    const failed = await uploadFiles(signedUrls, owner.id, onProgress);
    return withUploadStatus(
      prepared.mediaGallery,
      new Set(signedUrls.map(({ upload }) => upload.key)),
      failed,
    );
  } catch (error) {
    logger.error(error);
    throw error;
  }
}

/** Requests the signed upload addresses. */
export async function prepGalleryUpload(
  media: readonly LocalMedia[],
  { id, type, data }: GalleryOwner,
): Promise<PreparedGallery & { readonly signedUrls: readonly SignedUrl[] }> {
  if (!id) throw new Error('Entity id must be provided in order to upload media');
  if (media.length === 0) throw new Error('media upload provided for upload is empty');
  const { signedUrls } = (await retryUntilResponse(() => retry(getUploadUrlV2, [media, type, id]))).data;
  if (!signedUrls?.length || signedUrls.some(({ upload }) => !upload?.key))
    throw new Error('no upload keys returned');
  // A retried file replaces its failed item.
  const isRetried = (item: GalleryItem) => media.some((file) => isCopyOf(item, file));
  const others = (data.mediaGallery?.media ?? []).filter((item) => !isRetried(item));
  return {
    signedUrls,
    mediaGallery: {
      publishingStatus: PublishingStatus.PROCESSING,
      version: 2,
      media: [...others, ...signedUrls.map(toPendingItem)],
    },
    localPaths: media.map(({ path, key }) => ({ path, key })),
  };
}

function toPendingItem({ upload, ...file }: SignedUrl): GalleryItem {
  return {
    ...transformLocalMediaToPostableMedia(file),
    key: upload.key,
    url: null,
  } as GalleryItem;
}

/**
 * Returns the keys of the files that failed. If the rider signs out during the upload, it continues, since the signed
 * addresses stay valid, but progress and analytics stop.
 */
async function uploadFiles(
  files: readonly SignedUrl[],
  resourceId: string,
  onProgress?: OnProgress,
): Promise<ReadonlySet<string>> {
  const failed = new Set<string>();
  const progress = files.map(() => 0);
  let sessionEnded: SessionEnded | undefined;
  for (const [index, { path, type, mime, upload }] of files.entries()) {
    if (type === UploadTypes.image) rememberUploadedFile(upload.key, path);
    const reportProgress = (fraction: number) => {
      progress[index] = fraction;
      if (!sessionEnded)
        onProgress?.((100 * progress.reduce((sum, part) => sum + part, 0)) / files.length, index);
    };
    const logEvent = (event: 'media_upload_start' | 'media_upload_success' | 'media_upload_failure') => {
      if (sessionEnded) return;
      const parameters = { resourceId, mediaType: type, mimeType: mime };
      Analytics.logEvent(Prefixes.MEDIA_GALLERY)[event]().sendWithParameters(parameters);
    };
    reportProgress(0);
    logEvent('media_upload_start');
    try {
      await uploadWithRetry(upload.url, path, reportProgress);
      logEvent('media_upload_success');
    } catch (error) {
      if (error instanceof SessionEnded) {
        sessionEnded = error;
        continue;
      }
      logEvent('media_upload_failure');
      logger.error(error);
      failed.add(upload.key);
    }
  }
  if (sessionEnded) throw sessionEnded;
  return failed;
}

/** Sets the upload status of the new items only. */
const withUploadStatus = (
  gallery: MediaGallery,
  newKeys: ReadonlySet<string>,
  failed: ReadonlySet<string>,
): MediaGallery => ({
  ...gallery,
  media: gallery.media.map((item) =>
    newKeys.has(item.key)
      ? { ...item, uploadStatus: failed.has(item.key) ? UploadStatus.failed : UploadStatus.succeeded }
      : item,
  ),
});
