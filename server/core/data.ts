import type { Data } from './feature';

/** A record that names every field of `T`, even those that are `undefined`: code that reads a form can't forget any. */
export type Complete<T> = { readonly [Field in keyof Required<T>]: T[Field] };

/** Whether a phone may choose this id. It becomes part of table keys, URLs and database paths. */
export const isId = (text: string): boolean => /^[\w~-]{1,64}$/.test(text);

/** Converts untrusted input to the expected type, or to that type's empty value. */
export const asText = (value: unknown): string => (typeof value === 'string' ? value : '');
export const asList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);
export const asRecord = (value: unknown): Data =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Data) : {};
export const asNumber = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** The fields of `data` with these keys, without absent ones. */
export function pick<Key extends string>(data: Data, keys: readonly Key[]): Partial<Record<Key, unknown>> {
  return Object.fromEntries(
    keys.filter((key) => data[key] !== undefined).map((key) => [key, data[key]]),
  ) as Partial<Record<Key, unknown>>;
}

/**
 * The record with `null` for each of these fields that is empty. Phones keep the fields that a response leaves out, and
 * would go on showing what was removed.
 */
export const withNulls = <T extends object>(record: T, fields: readonly (keyof T)[]): T => ({
  ...record,
  ...Object.fromEntries(fields.map((field) => [field, record[field] ?? null])),
});
