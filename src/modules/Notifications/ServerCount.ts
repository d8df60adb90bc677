import { fetchUnreadCount } from '@/api/notifications';
import { logger } from '@/core/logger';

/**
 * Keeps a count at what the server has. Answers that are under way together may overtake each other, and something may
 * change between a question and its answer: then the server is asked once more when all is quiet.
 */
export class ServerCount {
  private questions = 0;
  private isDoubtful = false;

  constructor(private readonly change: (next: (count: number) => number) => void) {}

  /** Shows what is known before the server says so. */
  expect(next: (count: number) => number): void {
    this.isDoubtful ||= this.questions > 0;
    this.change(next);
  }

  /** Takes the count that a command's answer brings. Whoever sent it hears of a failure: then the last count stays. */
  async take(answer: Promise<unknown>): Promise<void> {
    this.isDoubtful ||= this.questions > 0;
    this.questions += 1;
    const count = await answer.catch(() => undefined);
    this.questions -= 1;
    if (this.questions > 0) return;
    if (this.isDoubtful) {
      this.isDoubtful = false;
      await this.refresh();
    } else if (typeof count === 'number') {
      this.change(() => count);
    }
  }

  refresh = (): Promise<void> => this.take(fetchUnreadCount().catch(logger.warn));
}
