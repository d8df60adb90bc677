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
  if (Array.isArray(wanted)) return Array.isArray(value) ? withoutGaps(value) : wanted;
  return isRecord(wanted) && isRecord(value) ? fillGaps(value, wanted) : value;
}

/** The same for a list alone. One without gaps stays the same list. */
export function withoutGaps<T>(list: readonly (T | null | undefined)[] | null | undefined): readonly T[] {
  const items = (list ?? []).filter((item): item is T => item !== null && item !== undefined);
  return items.length === list?.length ? (list as readonly T[]) : items;
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
