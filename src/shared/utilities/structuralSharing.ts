import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';

/**
 * Structural sharing: returns the new state of a live list or record, but reuses the old objects wherever they are
 * equal, so that unchanged rows don't render again. Items are matched by id, so this also works when rows have moved or
 * a page was added.
 */
export function shareStructure<T>(previous: unknown, next: T): T {
  if (checkObjectsAreEqual(previous, next)) return previous as T;
  if (Array.isArray(previous) && Array.isArray(next)) {
    const previousItems = new Map(previous.map((item, index) => [keyOf(item) ?? index, item]));
    return next.map((item, index) => shareStructure(previousItems.get(keyOf(item) ?? index), item)) as T;
  }
  if (!isRecord(previous) || !isRecord(next)) return next;
  return Object.fromEntries(
    Object.entries(next).map(([field, value]) => [field, shareStructure(previous[field], value)]),
  ) as T;
}

/** Depending on their source, records have one of these ids. */
function keyOf(item: unknown): unknown {
  return isRecord(item) ? (item._id ?? item.id ?? item.key) : undefined;
}

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  Object.prototype.toString.call(value) === '[object Object]';
