import { isEqual } from '@/store/domain/isEqual';

/**
 * The new state of a live list or record, with the old one's objects wherever they say the same: rows that nothing
 * happened to are not drawn anew. Also after a further page has come, and when rows have moved.
 */
export function keepEqual<T>(before: unknown, now: T): T {
  if (isEqual(before, now)) return before as T;
  if (Array.isArray(before) && Array.isArray(now)) {
    const known = new Map(before.map((item, index) => [keyOf(item) ?? index, item]));
    return now.map((item, index) => keepEqual(known.get(keyOf(item) ?? index), item)) as T;
  }
  if (!isRecord(before) || !isRecord(now)) return now;
  return Object.fromEntries(
    Object.entries(now).map(([field, value]) => [field, keepEqual(before[field], value)]),
  ) as T;
}

/** Records of every source have one of these. */
function keyOf(item: unknown): unknown {
  return isRecord(item) ? (item._id ?? item.id ?? item.key) : undefined;
}

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  Object.prototype.toString.call(value) === '[object Object]';
