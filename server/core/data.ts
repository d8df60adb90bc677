import type { Data } from './feature';

/** What the application sent, as the kind that is expected of it, or as the empty value of that kind. */
export const asText = (value: unknown): string => (typeof value === 'string' ? value : '');
export const asList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);
export const asRecord = (value: unknown): Data =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Data) : {};
export const asNumber = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** The fields of `data` that are named and given. */
export function pick<Key extends string>(data: Data, keys: readonly Key[]): Partial<Record<Key, unknown>> {
  return Object.fromEntries(
    keys.filter((key) => data[key] !== undefined).map((key) => [key, data[key]]),
  ) as Partial<Record<Key, unknown>>;
}
