/**
 * Records come from the server and from the device with fields that hold null, and lists that do. Whatever the complete
 * record has a value for takes that value instead, so that no screen has to look. Records go through here on their way
 * into the store. A field that is missing stays so: it says nothing new.
 */
export function fillGaps<T extends object>(record: T | null | undefined, complete: object): T {
  const entries = Object.entries(record ?? {}).flatMap(([field, value]) => {
    const wanted = Object.hasOwn(complete, field) ? complete[field as never] : undefined;
    return value === undefined && wanted !== undefined ? [] : [[field, fill(value, wanted)]];
  });
  return Object.fromEntries(entries);
}

function fill(value: unknown, wanted: unknown): unknown {
  if (value === null) return wanted ?? null;
  if (Array.isArray(wanted) && !Array.isArray(value)) return wanted;
  return isRecord(wanted) && isRecord(value) ? fillGaps(value, wanted) : closeLists(value);
}

/** However deep in a record a list lies, it holds no gaps. What has none stays the same. */
function closeLists(value: unknown): unknown {
  if (Array.isArray(value)) {
    const items = withoutGaps(value).map(closeLists);
    return items.length === value.length && items.every((item, at) => item === value[at]) ? value : items;
  }
  if (!isRecord(value)) return value;
  const changes = Object.entries(value).flatMap(([field, part]) => {
    const closed = closeLists(part);
    return closed === part ? [] : [[field, closed]];
  });
  return changes.length > 0 ? { ...value, ...Object.fromEntries(changes) } : value;
}

/** The same for a list alone. One without gaps stays the same list. */
export function withoutGaps<T>(list: readonly (T | null | undefined)[] | null | undefined): readonly T[] {
  const items = (list ?? []).filter((item): item is T => item !== null && item !== undefined);
  return items.length === list?.length ? (list as readonly T[]) : items;
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
