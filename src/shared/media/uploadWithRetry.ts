import { retry, retryUntilResponse } from '@/api/retries';
import { sendToS3 } from '@/api/uploads';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';

/**
 * Uploads a picked file to a signed address, in up to four attempts. Those without a response don't count. `onProgress`
 * gets the uploaded share, from 0 to 1.
 */
export const uploadWithRetry = (
  url: string,
  path: string,
  onProgress?: (fraction: number) => void,
): Promise<void> => retry(attemptToUploadImage, [url, path, onProgress]);

async function attemptToUploadImage(
  url: string,
  path: string,
  onProgress?: (fraction: number) => void,
): Promise<void> {
  try {
    const { status } = await retryUntilResponse(() =>
      sendToS3(url, path, (written, total) => onProgress?.(total ? written / total : 0)),
    );
    if (status >= 400) {
      logger.log(`Attempted to upload an image to S3, S3 responded with ${status}`);
      throw new Error(`S3 upload returned ${status}`);
    }
  } catch (error) {
    if (!(error instanceof SessionEnded)) logger.warn('Failed to upload an image to S3');
    throw error;
  }
  onProgress?.(1);
}
