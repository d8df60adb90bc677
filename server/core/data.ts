import type { Data } from './feature';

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
