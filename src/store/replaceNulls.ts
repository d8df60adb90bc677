/**
 * Replaces nulls in a record with the defaults in `complete`, and removes nulls from its lists, so that screens need
 * not check for them. Records pass through here on their way into the store. A missing field stays missing, which
 * leaves the stored value as it is.
 */
export function replaceNulls<T extends object>(record: T | null | undefined, complete: object): T {
  const entries = Object.entries(record ?? {}).flatMap(([field, value]) => {
    const wanted = Object.hasOwn(complete, field) ? complete[field as never] : undefined;
    return value === undefined && wanted !== undefined ? [] : [[field, fill(value, wanted)]];
  });
  return Object.fromEntries(entries);
}

function fill(value: unknown, wanted: unknown): unknown {
  if (value === null) return wanted ?? null;
  if (Array.isArray(wanted) && !Array.isArray(value)) return wanted;
  return isRecord(wanted) && isRecord(value) ? replaceNulls(value, wanted) : closeLists(value);
}

/** Removes nulls from lists at any depth. Returns the same object when there are none. */
function closeLists(value: unknown): unknown {
  if (Array.isArray(value)) {
    const items = withoutNulls(value).map(closeLists);
    return items.length === value.length && items.every((item, at) => item === value[at]) ? value : items;
  }
  if (!isRecord(value)) return value;
  const changes = Object.entries(value).flatMap(([field, part]) => {
    const closed = closeLists(part);
    return closed === part ? [] : [[field, closed]];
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
