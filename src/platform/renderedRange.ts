/** The rendered rows of a list: from `first` up to `end`, exclusive. */
export interface RenderedRange {
  readonly first: number;
  readonly end: number;
  /** The total length of the rows before the range. */
  readonly lead: number;
}

/** The assumed length of a row before any row was measured, in points. */
const ASSUMED_SIZE = 300;

/** The measured lengths of rows; rows that weren't measured count with the average. */
export class RowSizes {
  private readonly measured = new Map<string, number>();
  private sum = 0;

  set(key: string, size: number): void {
    this.sum += size - (this.measured.get(key) ?? 0);
    this.measured.set(key, size);
  }

  of(key: string): number {
    return (
      this.measured.get(key) ??
      (this.measured.size > 0 ? Math.round(this.sum / this.measured.size) : ASSUMED_SIZE)
    );
  }

  sumOf(keys: readonly string[]): number {
    return keys.reduce((sum, key) => sum + this.of(key), 0);
  }
}

/** The rows between two offsets, searched from a range near by. */
export function rangeBetween(
  { first, lead }: RenderedRange,
  keys: readonly string[],
  sizes: RowSizes,
  from: number,
  to: number,
): RenderedRange {
  const size = (row: number) => sizes.of(keys[row] ?? '');
  let [row, start] = [Math.min(first, Math.max(0, keys.length - 1)), lead];
  while (row > 0 && start > from) {
    row -= 1;
    start -= size(row);
  }
  while (row < keys.length - 1 && start + size(row) <= from) {
    start += size(row);
    row += 1;
  }
  let [end, bottom] = [row, start];
  while (end < keys.length && (end === row || bottom < to)) {
    bottom += size(end);
    end += 1;
  }
  return { first: row, end, lead: row === 0 ? 0 : Math.max(0, start) };
}

/** Extends a range towards a target by one step, first in the direction of scrolling. */
export function growTowards(
  range: RenderedRange,
  target: RenderedRange,
  keys: readonly string[],
  sizes: RowSizes,
  isForward: boolean,
): RenderedRange {
  const before = countStep(keys.slice(target.first, range.first).reverse(), sizes, target.first === 0);
  const after = countStep(keys.slice(range.end, target.end), sizes, target.end === keys.length);
  if (!before && !after) return range;
  const addsAfter = after > 0 && (isForward || !before);
  const first = addsAfter ? Math.max(range.first, target.first) : range.first - before;
  const end = addsAfter ? range.end + after : Math.min(range.end, target.end);
  return { first, end, lead: leadOf(first, range, keys, sizes) };
}

/** The least length of rows to render in one step, in points. */
const MIN_STEP_LENGTH = 300;

/**
 * How many missing rows to render in one step: a long row alone, so that no step takes long, and short ones
 * together, since each render has a fixed cost. Fewer rows than fill a step wait, unless they are the last
 * ones.
 */
function countStep(missing: readonly string[], sizes: RowSizes, areLast: boolean): number {
  let length = 0;
  const last = missing.findIndex((key) => {
    length += sizes.of(key);
    return length >= MIN_STEP_LENGTH;
  });
  if (last >= 0) return last + 1;
  return areLast ? missing.length : 0;
}

function leadOf(first: number, range: RenderedRange, keys: readonly string[], sizes: RowSizes): number {
  if (first === 0) return 0;
  const distance = sizes.sumOf(keys.slice(Math.min(first, range.first), Math.max(first, range.first)));
  return Math.max(0, range.lead + (first < range.first ? -distance : distance));
}

/** The range after rows were added, removed or moved: it stays around the row to keep, or starts anew without one. */
export function rangeAfterChange(
  range: RenderedRange,
  before: readonly string[],
  keys: readonly string[],
  sizes: RowSizes,
  anchorKey?: string,
): RenderedRange {
  const { first, end } = range;
  if (before.slice(first, end).every((key, index) => keys[first + index] === key)) return range;
  const kept = rowToKeep(before, keys, anchorKey);
  if (kept === undefined) return { first: 0, end: Math.min(keys.length, Math.max(1, end - first)), lead: 0 };
  const rowsBefore = Math.min(Math.max(0, before.indexOf(kept) - first), end - first - 1);
  const start = Math.max(0, keys.indexOf(kept) - rowsBefore);
  return {
    first: start,
    end: Math.min(keys.length, start + end - first),
    lead: sizes.sumOf(keys.slice(0, start)),
  };
}

/**
 * The row that keeps its place when rows are added, removed or moved: `anchorKey`, which the rider reads, or else the
 * next one that is still there and has not moved itself, as a chat does that gets a message.
 */
export function rowToKeep(
  before: readonly string[],
  keys: readonly string[],
  anchorKey?: string,
): string | undefined {
  const rows = new Map(keys.map((key, row) => [key, row]));
  // All rows but those that have moved: the longest increasing subsequence, found from the end.
  const chains: InOrder[] = [];
  for (let index = before.length - 1; index >= 0; index -= 1) {
    const row = rows.get(before[index] ?? '');
    if (row === undefined) continue;
    let { length } = chains;
    while ((chains[length - 1]?.row ?? Number.POSITIVE_INFINITY) < row) length -= 1;
    chains[length] = { index, row, next: chains[length - 1] };
  }
  const anchorIndex = before.indexOf(anchorKey ?? '');
  let kept = chains.at(-1);
  while (kept?.next && kept.index < anchorIndex) kept = kept.next;
  return kept && keys[kept.row];
}

/** A row with its old and its new index, and the next one that is still behind it. */
interface InOrder {
  readonly index: number;
  readonly row: number;
  readonly next?: InOrder;
}

/**
 * Extends the range by rows that are needed at once. If the two aren't adjacent, the needed rows replace the
 * range.
 */
export function extendRange(
  range: RenderedRange,
  needed: RenderedRange,
  keys: readonly string[],
  sizes: RowSizes,
): RenderedRange {
  if (needed.first > range.end || needed.end < range.first) return needed;
  const first = Math.min(range.first, needed.first);
  return { first, end: Math.max(range.end, needed.end), lead: leadOf(first, range, keys, sizes) };
}
