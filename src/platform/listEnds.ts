import type { ListMetrics } from './listMetrics';

/** If the next page failed to load, scrolling requests it again after this time. */
const RETRY_MS = 1_000;

/** Decides when to report that a list has reached its end: once for each last row. */
export class ListEnds {
  private reportedLastKey?: string;
  private endReportedAt = 0;

  /** `threshold` is the distance from the end, in screens, that counts as reaching it. */
  shouldReportEnd(
    list: ListMetrics,
    keys: readonly string[],
    threshold: number,
    isScrolling: boolean,
  ): boolean {
    if (!list.length || keys.length === 0 || list.distanceFromEnd > threshold * list.length) return false;
    const lastKey = keys.at(-1);
    const canRetry = isScrolling && Date.now() - this.endReportedAt > RETRY_MS;
    if (this.reportedLastKey === lastKey && !canRetry) return false;
    this.reportedLastKey = lastKey;
    this.endReportedAt = Date.now();
    return true;
  }
}
