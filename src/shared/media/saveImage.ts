import { isOutcomeUnknown } from '@/api/command';
import { retryBriefly } from '@/api/retries';
import { sendToS3 } from '@/api/uploads';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';

/**
 * Uploads a local picture to the address that the server has given for it, while the rider waits. The pictures of
 * galleries are uploaded in the background: `useUploadAfterSave`.
 */
export async function saveImage({ url, path }: { url?: string; path: string }): Promise<void> {
  try {
    if (!url) throw new Error('Could not upload image, no upload url sent');
    const { status } = await retryBriefly(() => sendToS3(url, path));
    if (status < 400) return;
    logger.log(`Attempted to upload an image to S3, S3 responded with ${status}`);
    throw new Error(`S3 upload returned ${status}`);
  } catch (error) {
    if (error instanceof SessionEnded || isOutcomeUnknown(error)) throw error;
    logger.warn('Failed to upload an image to S3');
    throw new Error(error instanceof Error ? error.message : String(error));
  }
}
