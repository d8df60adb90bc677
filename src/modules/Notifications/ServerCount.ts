import { fetchUnreadCount } from '@/api/notifications';
import { logger } from '@/core/logger';

/**
 * Keeps a count in step with the server. It is no optimistic update, because others change the count, too. Responses may
 * arrive out of order, and the count may change during a request: then it is fetched again when no request is pending.
 */
export class ServerCount {
  private pendingRequests = 0;
  private isStale = false;

  constructor(private readonly change: (next: (count: number) => number) => void) {}

  /** Updates the count optimistically. */
  expect(next: (count: number) => number): void {
    this.isStale ||= this.pendingRequests > 0;
    this.change(next);
  }

  /** Takes the count from a command's response. After a failure the last count stays; the sender handles the error. */
  async take(answer: Promise<unknown>): Promise<void> {
    this.isStale ||= this.pendingRequests > 0;
    this.pendingRequests += 1;
    const count = await answer.catch(() => undefined);
    this.pendingRequests -= 1;
    if (this.pendingRequests > 0) return;
    if (this.isStale) {
      this.isStale = false;
      await this.refresh();
    } else if (typeof count === 'number') {
      this.change(() => count);
    }
  }

  refresh = (): Promise<void> => this.take(fetchUnreadCount().catch(logger.warn));
}
