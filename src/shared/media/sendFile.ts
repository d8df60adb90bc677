import { forCurrentRider } from '@/api/sessionConnection';
import { sendToS3 } from '@/api/uploads';
import { whenConnected } from '@/platform/whenConnected';
import { retry } from '@/shared/utilities/retry';

/**
 * Sends a picked file to its address, in up to four attempts. Without a connection it waits for one: that is nobody's
 * refusal. `report` hears which part of the file has left, up to 1.
 */
export const sendFile = (url: string, path: string, report?: (fraction: number) => void): Promise<void> =>
  retry(attemptToSend, [url, path, report]);

async function attemptToSend(url: string, path: string, report?: (fraction: number) => void): Promise<void> {
  await forCurrentRider(whenConnected());
  const { status } = await sendToS3(url, path, (written, total) => report?.(total ? written / total : 0));
  if (status >= 400) throw new Error(`S3 upload returned ${status}`);
  report?.(1);
}
