import { fetchUnreadCount } from '@/api/notifications';
import { logger } from '@/core/logger';

/**
 * Keeps a count in step with the server. Responses may arrive out of order, and the count may change during a request:
 * then it is fetched again when no request is pending. `useOptimisticUpdate` is for what only the rider changes.
 */
export class ServerCount {
  private pendingRequests = 0;
  private isStale = false;

  constructor(private readonly change: (next: (count: number) => number) => void) {}

  /** Changes the count before the server has responded. */
  adjust(next: (count: number) => number): void {
    this.isStale ||= this.pendingRequests > 0;
    this.change(next);
  }

  /**
   * Sets the count from a command's response. After a failure the last count stays, or 0 without one; the sender
   * handles the error.
   */
  async setFrom(response: Promise<unknown>): Promise<void> {
    this.isStale ||= this.pendingRequests > 0;
    this.pendingRequests += 1;
    const count = await response.catch(() => undefined);
    this.pendingRequests -= 1;
    if (this.pendingRequests > 0) return;
    if (this.isStale) {
      this.isStale = false;
      await this.refresh();
    } else {
      this.change((known) => (typeof count === 'number' ? count : known));
    }
  }

  refresh = (): Promise<void> => this.setFrom(fetchUnreadCount().catch(logger.warn));
}
