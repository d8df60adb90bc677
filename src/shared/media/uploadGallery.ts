import { untilAnswered } from '@/api/untilAnswered';
import { getUploadUrlV2 } from '@/api/uploads';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { type DomainObjects, PublishingStatus, UploadStatus, UploadTypes } from '@/model/entities';
import type { GalleryItem, LocalMedia, MediaGallery, SignedUrl } from '@/model/records';
import { retry } from '@/shared/utilities/retry';
import { type PickedFile, toLocalMedia, transformLocalMediaToPostableMedia } from './localMedia';
import { sendFile } from './sendFile';
import { noteSentFile } from './sentFiles';

/** What gets the files: a post, a rider, a ride, an event or a garage product. */
export interface GalleryOwner {
  readonly id: string;
  readonly type: DomainObjects;
  readonly data: { readonly mediaGallery?: MediaGallery };
}

export interface PreparedGallery {
  /** What there was, and the new files, which are still to be sent. */
  readonly mediaGallery: MediaGallery;
  readonly localPaths: readonly Pick<LocalMedia, 'path' | 'key'>[];
}

/** Names the new files to the server, which takes no file that it doesn't expect. Its failure ends the upload. */
export type OnPrepared = (prepared: PreparedGallery) => Promise<void>;

/** Told the percentage of the whole upload, and which file is on its way. */
export type OnProgress = (percentage: number, index: number) => void;

/** Uploads pictures that were just picked, in their order. */
export function handleImageGalleryUpload(
  pictures: readonly PickedFile[],
  owner: GalleryOwner,
  onPrepared?: OnPrepared,
  onProgress?: OnProgress,
): Promise<MediaGallery> {
  return handleGalleryUpload(toLocalMedia(pictures, UploadTypes.image), owner, onPrepared, onProgress);
}

/**
 * Adds files to a gallery and sends them one after the other. A file that cannot be sent holds up no other: its item
 * comes back as "failed". Rejects when nothing could be sent at all.
 */
export async function handleGalleryUpload(
  media: readonly LocalMedia[],
  owner: GalleryOwner,
  onPrepared?: OnPrepared,
  onProgress?: OnProgress,
): Promise<MediaGallery> {
  try {
    const { signedUrls, ...prepared } = await prepGalleryUpload(media, owner);
    await untilAnswered(async () => onPrepared?.(prepared));
    const failed = await sendFiles(signedUrls, owner.id, onProgress);
    return withOutcome(prepared.mediaGallery, new Set(signedUrls.map(({ upload }) => upload.key)), failed);
  } catch (error) {
    logger.error(error);
    throw error;
  }
}

/** Asks the server where the files go. */
export async function prepGalleryUpload(
  media: readonly LocalMedia[],
  { id, type, data }: GalleryOwner,
): Promise<PreparedGallery & { readonly signedUrls: readonly SignedUrl[] }> {
  if (!id) throw new Error('Entity id must be provided in order to upload media');
  if (media.length === 0) throw new Error('media upload provided for upload is empty');
  const { signedUrls } = (await untilAnswered(() => retry(getUploadUrlV2, [media, type, id]))).data;
  if (!signedUrls?.length) throw new Error('no upload keys returned');
  // What is sent again comes in place of its last try.
  const isSentAgain = (item: GalleryItem) => media.some(({ key }) => item.key.endsWith(key));
  const others = (data.mediaGallery?.media ?? []).filter((item) => !isSentAgain(item));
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
    featured: file.featured,
    key: upload.key,
    url: null,
  } as GalleryItem;
}

/**
 * Gives the keys of the files that did not arrive. When the rider signs out meanwhile, the rest is still sent, since the
 * addresses are theirs; but nobody hears of it.
 */
async function sendFiles(
  files: readonly SignedUrl[],
  resourceId: string,
  onProgress?: OnProgress,
): Promise<ReadonlySet<string>> {
  const failed = new Set<string>();
  const sent = files.map(() => 0);
  let ended: SessionEnded | undefined;
  for (const [index, { path, type, mime, upload }] of files.entries()) {
    if (type === UploadTypes.image) noteSentFile(upload.key, path);
    const report = (fraction: number) => {
      sent[index] = fraction;
      if (!ended) onProgress?.((100 * sent.reduce((sum, part) => sum + part, 0)) / files.length, index);
    };
    const tell = (event: 'media_upload_start' | 'media_upload_success' | 'media_upload_failure') => {
      if (ended) return;
      const parameters = { resourceId, mediaType: type, mimeType: mime };
      Analytics.logEvent(Prefixes.MEDIA_GALLERY)[event]().sendWithParameters(parameters);
    };
    report(0);
    tell('media_upload_start');
    try {
      await sendFile(upload.url, path, report);
      tell('media_upload_success');
    } catch (error) {
      if (error instanceof SessionEnded) {
        ended = error;
        continue;
      }
      tell('media_upload_failure');
      logger.error(error);
      failed.add(upload.key);
    }
  }
  if (ended) throw ended;
  return failed;
}

/** What was in the gallery before keeps its own state. */
const withOutcome = (
  gallery: MediaGallery,
  sent: ReadonlySet<string>,
  failed: ReadonlySet<string>,
): MediaGallery => ({
  ...gallery,
  media: gallery.media.map((item) =>
    sent.has(item.key)
      ? { ...item, uploadStatus: failed.has(item.key) ? UploadStatus.failed : UploadStatus.succeeded }
      : item,
  ),
});
