import { fetchUnreadCount } from '@/api/notifications';
import { commandsExecuted } from '@/api/pendingRequests';
import { logger } from '@/core/logger';

/**
 * Keeps a count in step with the server. Responses may arrive out of order, and the count may change during a request:
 * then it is fetched again when no request is pending. `useOptimisticUpdate` is for what only the rider changes.
 */
export class ServerCount {
  private pendingRequests = 0;
  private isStale = false;
  private adjustments = 0;
  /** Resolves when the count that the server returns includes the rider's last command. */
  private executed: Promise<void> = Promise.resolve();

  constructor(private readonly change: (next: (count: number) => number) => void) {}

  /** Changes the count before the server has responded. */
  adjust(next: (count: number) => number): void {
    this.isStale ||= this.pendingRequests > 0;
    this.adjustments += 1;
    this.change(next);
  }

  /**
   * Sets the count from a command's response. After a failure the last count stays, or 0 without one; the sender
   * handles the error.
   */
  async setFrom(response: Promise<unknown>): Promise<void> {
    this.executed = response.then(commandsExecuted, () => {});
    await this.update(response);
  }

  /** Fetches the count, as soon as the server has executed the rider's commands. */
  refresh = async (): Promise<void> => {
    const { executed } = this;
    await executed;
    if (executed !== this.executed) return this.refresh();
    await this.update(fetchUnreadCount().catch(logger.warn));
  };

  private async update(response: Promise<unknown>): Promise<void> {
    const { adjustments } = this;
    this.isStale ||= this.pendingRequests > 0;
    this.pendingRequests += 1;
    const count = await response.catch(() => undefined);
    this.pendingRequests -= 1;
    if (adjustments === this.adjustments) this.change((known) => (typeof count === 'number' ? count : known));
    if (this.pendingRequests > 0 || !this.isStale) return;
    this.isStale = false;
    await this.refresh();
  }
}
