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
  if (Array.isArray(wanted))
    return Array.isArray(value)
      ? value.includes(null)
        ? value.filter((item) => item !== null)
        : value
      : wanted;
  return isRecord(wanted) && isRecord(value) ? fillGaps(value, wanted) : value;
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
