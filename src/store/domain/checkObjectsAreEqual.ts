/** Deep equality of plain objects, arrays and dates. Other objects are equal only to themselves. */
export function checkObjectsAreEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  const kind = kindOf(a);
  if (kind === '[object Date]' && kind === kindOf(b)) return Number(a) === Number(b);
  if (kind !== kindOf(b) || (kind !== '[object Object]' && kind !== '[object Array]')) return false;
  const [one, other] = [a as Record<string, unknown>, b as Record<string, unknown>];
  const fields = Object.keys(one);
  return (
    fields.length === Object.keys(other).length &&
    fields.every((field) => Object.hasOwn(other, field) && checkObjectsAreEqual(one[field], other[field]))
  );
}

const kindOf = (value: unknown): string => Object.prototype.toString.call(value);
