import { retryUntilAnswered } from '@/api/retryUntilAnswered';
import { forCurrentRider } from '@/api/sessionConnection';
import { sendToS3 } from '@/api/uploads';
import { whenConnected } from '@/platform/whenConnected';
import { retry } from '@/shared/utilities/retry';

/**
 * Uploads a picked file to a signed address, in up to four attempts. Those without an answer don't count. `report` gets
 * the uploaded share, from 0 to 1.
 */
export const uploadWithRetry = (
  url: string,
  path: string,
  report?: (fraction: number) => void,
): Promise<void> => retry(attemptToSend, [url, path, report]);

async function attemptToSend(url: string, path: string, report?: (fraction: number) => void): Promise<void> {
  await forCurrentRider(whenConnected());
  const { status } = await retryUntilAnswered(() =>
    sendToS3(url, path, (written, total) => report?.(total ? written / total : 0)),
  );
  if (status >= 400) throw new Error(`S3 upload returned ${status}`);
  report?.(1);
}
