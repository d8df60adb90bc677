import { isEqual } from '@/store/domain/isEqual';

/**
 * Structural sharing: returns the new state of a live list or record, but reuses the old objects wherever they are
 * equal, so that unchanged rows don't render again. Items are matched by id, so this also works when rows have moved or
 * a page was added.
 */
export function shareStructure<T>(before: unknown, now: T): T {
  if (isEqual(before, now)) return before as T;
  if (Array.isArray(before) && Array.isArray(now)) {
    const known = new Map(before.map((item, index) => [keyOf(item) ?? index, item]));
    return now.map((item, index) => shareStructure(known.get(keyOf(item) ?? index), item)) as T;
  }
  if (!isRecord(before) || !isRecord(now)) return now;
  return Object.fromEntries(
    Object.entries(now).map(([field, value]) => [field, shareStructure(before[field], value)]),
  ) as T;
}

/** Depending on their source, records have one of these ids. */
function keyOf(item: unknown): unknown {
  return isRecord(item) ? (item._id ?? item.id ?? item.key) : undefined;
}

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  Object.prototype.toString.call(value) === '[object Object]';
