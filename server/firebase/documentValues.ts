/** A value in Firestore's JSON format: an object with a single field, which names the type. */
export interface Value {
  readonly nullValue?: null;
  readonly booleanValue?: boolean;
  /** A string, since JSON numbers can't hold 64 bits. */
  readonly integerValue?: string;
  readonly doubleValue?: number;
  readonly timestampValue?: string;
  readonly stringValue?: string;
  readonly arrayValue?: { readonly values?: readonly Value[] };
  readonly mapValue?: { readonly fields?: Fields };
}

export type Fields = Readonly<Record<string, Value>>;

/**
 * The order of the tests matters: whatever is left at the end is treated as a map, and a `Date`,
 * having no entries of its own, would become an empty one. `undefined` turns into null here, which
 * concerns lists, since `toFields` drops such fields beforehand.
 */
function toValue(value: unknown): Value {
  if (value === null || value === undefined) return { nullValue: null };
  if (typeof value === 'boolean') return { booleanValue: value };
  if (typeof value === 'string') return { stringValue: value };
  // 2 becomes the integer "2"; 1.5, NaN and integers beyond 2^53 - 1 become doubles.
  if (typeof value === 'number')
    return Number.isSafeInteger(value) ? { integerValue: String(value) } : { doubleValue: value };
  if (value instanceof Date) return { timestampValue: value.toISOString() };
  if (Array.isArray(value)) return { arrayValue: { values: value.map(toValue) } };
  return { mapValue: { fields: toFields(value as Readonly<Record<string, unknown>>) } };
}

function fromValue(value: Value): unknown {
  if (value.timestampValue !== undefined) return new Date(value.timestampValue);
  if (value.arrayValue) return (value.arrayValue.values ?? []).map(fromValue);
  if (value.mapValue) return fromFields(value.mapValue.fields ?? {});
  // With `??` instead of `||`, 0, false and empty texts survive. A null value has none of these
  // fields and falls through to the end.
  return numberIn(value) ?? value.booleanValue ?? value.stringValue ?? null;
}

export const toFields = (record: Readonly<Record<string, unknown>>): Fields =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, toValue(value)]),
  );

export const fromFields = (fields: Fields): Readonly<Record<string, unknown>> =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, fromValue(value)]));

function numberIn({ integerValue, doubleValue }: Value): number | undefined {
  return integerValue === undefined ? doubleValue : Number(integerValue);
}

/** The value at a path such as "payload.type". */
export function fieldAt(fields: Fields, path: string): Value | undefined {
  // For "payload.type", this takes `payload` and then looks for `type` in its map. A step that is
  // missing or isn't a map goes on with no fields and so ends as undefined.
  const [name = '', ...further] = path.split('.');
  // `Object.hasOwn` keeps inherited names such as "toString" from being found.
  const value = Object.hasOwn(fields, name) ? fields[name] : undefined;
  return further.length === 0 ? value : fieldAt(value?.mapValue?.fields ?? {}, further.join('.'));
}

/** The order of the types: values of different types are sorted by it. */
const KINDS = [
  'nullValue',
  'booleanValue',
  'number',
  'timestampValue',
  'stringValue',
  'arrayValue',
  'mapValue',
];

/**
 * Integers and doubles share a kind, so they can be compared with each other: `integerValue` "2"
 * and `doubleValue` 1.5 both give 2. A type that isn't listed gives -1.
 */
export const kindOf = (value: Value) =>
  KINDS.indexOf(numberIn(value) === undefined ? (Object.keys(value)[0] ?? '') : 'number');

export function compareValues(a: Value, b: Value): number {
  if (kindOf(a) !== kindOf(b)) return kindOf(a) - kindOf(b);
  // Lists, maps and null become JSON text, as `<` has no useful meaning for such objects. Dates
  // stay as they are and compare by their time.
  const [x, y] = [a, b].map((value) => {
    const plain = fromValue(value);
    return typeof plain === 'object' && !(plain instanceof Date) ? JSON.stringify(plain) : plain;
  }) as [number, number];
  // Equal means neither less nor greater, because two `Date` objects of the same moment are not
  // `===`.
  return x < y ? -1 : x > y ? 1 : 0;
}
