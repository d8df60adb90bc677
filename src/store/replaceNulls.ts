/**
 * Replaces nulls in a record with its defaults, and removes nulls from its lists, so that screens need not check for
 * them. Records pass through here on their way into the store. A missing field stays missing, which leaves the stored
 * value as it is.
 */
export function replaceNulls<T extends object>(record: T | null | undefined, defaults: object): T {
  const entries = Object.entries(record ?? {}).flatMap(([field, value]) => {
    const fallback = Object.hasOwn(defaults, field) ? defaults[field as never] : undefined;
    return value === undefined && fallback !== undefined ? [] : [[field, withFallback(value, fallback)]];
  });
  return Object.fromEntries(entries);
}

function withFallback(value: unknown, fallback: unknown): unknown {
  if (value === null) return fallback ?? null;
  if (Array.isArray(fallback) && !Array.isArray(value)) return fallback;
  return isRecord(fallback) && isRecord(value) ? replaceNulls(value, fallback) : cleanLists(value);
}

/** Removes nulls from lists at any depth. Returns the same object when there are none. */
function cleanLists(value: unknown): unknown {
  if (Array.isArray(value)) {
    const items = withoutNulls(value).map(cleanLists);
    return items.length === value.length && items.every((item, index) => item === value[index])
      ? value
      : items;
  }
  if (!isRecord(value)) return value;
  const changes = Object.entries(value).flatMap(([field, part]) => {
    const cleaned = cleanLists(part);
    return cleaned === part ? [] : [[field, cleaned]];
  });
  return changes.length > 0 ? { ...value, ...Object.fromEntries(changes) } : value;
}

/** Removes nulls from a list. Returns the same list when there are none. */
export function withoutNulls<T>(list: readonly (T | null | undefined)[] | null | undefined): readonly T[] {
  const items = (list ?? []).filter((item): item is T => item !== null && item !== undefined);
  return items.length === list?.length ? (list as readonly T[]) : items;
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
