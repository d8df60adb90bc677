/*
 * Works out which rows of a list count as viewable and notifies the caller when that set changes.
 * Each update takes the rows' positions, remembers since when each one has been in sight, and
 * compares those that have stayed long enough with the last report. A timer repeats the update
 * when the next row is due.
 */
import type { ViewabilityConfig, ViewToken } from 'react-native';

interface PositionedRow<Item> {
  readonly item: Item;
  readonly index: number;
  readonly key: string;
  /** The distance from the beginning of the viewport. */
  readonly distance: number;
  readonly size: number;
}

type Notify<Item> = (rows: { viewableItems: ViewToken<Item>[]; changed: ViewToken<Item>[] }) => void;

/** Reports which rows are viewable: enough of the row in the viewport for long enough. */
export class ViewableRows<Item> {
  /** When each row came into sight. */
  private since = new Map<string, number>();
  private reported = new Map<string, ViewToken<Item>>();
  private timer?: ReturnType<typeof setTimeout>;

  update(
    rows: readonly PositionedRow<Item>[],
    length: number,
    config: ViewabilityConfig,
    notify: Notify<Item>,
  ): void {
    const now = Date.now();
    const inView = rows.filter((row) => isInView(row, length, config));
    // Rows out of sight lose their time, so one that returns starts to wait again.
    this.since = new Map(inView.map(({ key }) => [key, this.since.get(key) ?? now]));

    // In milliseconds: a row in sight since 1000 with a minimum of 250 has 150 left at 1100.
    const remainingTime = ({ key }: PositionedRow<Item>) =>
      (this.since.get(key) ?? now) + (config.minimumViewTime ?? 250) - now;
    const viewable = new Map(
      inView
        .filter((row) => remainingTime(row) <= 0)
        .map(({ item, index, key }) => [key, { item, index, key, isViewable: true }]),
    );
    const changed = [
      ...[...viewable.values()].filter(({ key }) => !this.reported.has(key)),
      ...[...this.reported.values()]
        .filter(({ key }) => !viewable.has(key))
        .map((row) => ({ ...row, isViewable: false })),
    ];
    this.reported = viewable;
    if (changed.length > 0) notify({ viewableItems: [...viewable.values()], changed });

    clearTimeout(this.timer);
    const remainingTimes = inView.map(remainingTime).filter((wait) => wait > 0);
    if (remainingTimes.length === 0) return;
    // The positions are still valid: any movement would have called `update` and reset the timer.
    this.timer = setTimeout(() => this.update(rows, length, config, notify), Math.min(...remainingTimes));
  }

  stop(): void {
    clearTimeout(this.timer);
  }
}

function isInView<Item>(
  { distance, size }: PositionedRow<Item>,
  length: number,
  config: ViewabilityConfig,
): boolean {
  // A row of size 100 at distance -30 shows min(70, length) - 0 = 70. Zero or less is out of
  // sight.
  const visible = Math.min(distance + size, length) - Math.max(distance, 0);
  if (visible <= 0) return false;
  // If both thresholds are set, the one for the viewport wins.
  const { viewAreaCoveragePercentThreshold: ofView, itemVisiblePercentThreshold: ofItem = 0 } = config;
  // A small row that is whole counts, even if it covers little of the viewport.
  const isWhole = visible >= size - 1;
  const isEnough =
    ofView === undefined ? (100 * visible) / size >= ofItem : (100 * visible) / length >= ofView;
  return isWhole || isEnough;
}
