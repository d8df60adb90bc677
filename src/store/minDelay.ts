import { trackRequest } from '@/api/pendingRequests';
import { delay } from '@/platform/delay';

/** Takes at least `ms`, so that a spinner does not just flash. */
export async function minDelay<T>(promise: Promise<T>, ms: number): Promise<T> {
  const [result] = await trackRequest(Promise.all([promise, delay(ms)]));
  return result;
}
