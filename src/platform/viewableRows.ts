import type { ViewabilityConfig, ViewToken } from 'react-native';

interface PlacedRow<Item> {
  readonly item: Item;
  readonly index: number;
  readonly key: string;
  /** The distance from the beginning of the viewport. */
  readonly start: number;
  readonly size: number;
}

type Tell<Item> = (rows: { viewableItems: ViewToken<Item>[]; changed: ViewToken<Item>[] }) => void;

/** Reports which rows are viewable: enough of the row in the viewport for long enough. */
export class ViewableRows<Item> {
  /** When each row came into sight. */
  private since = new Map<string, number>();
  private told = new Map<string, ViewToken<Item>>();
  private timer?: ReturnType<typeof setTimeout>;

  look(rows: readonly PlacedRow<Item>[], length: number, config: ViewabilityConfig, tell: Tell<Item>): void {
    const now = Date.now();
    const inSight = rows.filter((row) => isInSight(row, length, config));
    this.since = new Map(inSight.map(({ key }) => [key, this.since.get(key) ?? now]));

    const ripensIn = ({ key }: PlacedRow<Item>) =>
      (this.since.get(key) ?? now) + (config.minimumViewTime ?? 250) - now;
    const seen = new Map(
      inSight
        .filter((row) => ripensIn(row) <= 0)
        .map(({ item, index, key }) => [key, { item, index, key, isViewable: true }]),
    );
    const changed = [
      ...[...seen.values()].filter(({ key }) => !this.told.has(key)),
      ...[...this.told.values()]
        .filter(({ key }) => !seen.has(key))
        .map((row) => ({ ...row, isViewable: false })),
    ];
    this.told = seen;
    if (changed.length > 0) tell({ viewableItems: [...seen.values()], changed });

    clearTimeout(this.timer);
    const waits = inSight.map(ripensIn).filter((wait) => wait > 0);
    if (waits.length === 0) return;
    // The positions are still valid: any movement would have called `look` and reset the timer.
    this.timer = setTimeout(() => this.look(rows, length, config, tell), Math.min(...waits));
  }

  stop(): void {
    clearTimeout(this.timer);
  }
}

function isInSight<Item>(
  { start, size }: PlacedRow<Item>,
  length: number,
  config: ViewabilityConfig,
): boolean {
  const visible = Math.min(start + size, length) - Math.max(start, 0);
  if (visible <= 0) return false;
  const { viewAreaCoveragePercentThreshold: ofView, itemVisiblePercentThreshold: ofItem = 0 } = config;
  return (
    visible >= size - 1 ||
    (ofView === undefined ? (100 * visible) / size >= ofItem : (100 * visible) / length >= ofView)
  );
}
