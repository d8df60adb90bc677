import { checkObjectsAreEqual } from './checkObjectsAreEqual';

/** What the store adds to each record. */
export interface Bookkeeping {
  /** The lists that loaded the record, oldest first. The record is removed with the last of them. */
  readonly _subscribers?: readonly string[];
  readonly isDeleted?: boolean;
}

export type Subscribers = string | readonly string[];

/**
 * Merges new fields into a record. Fields with equal values keep their objects, and without any change the record
 * itself stays the same, so that nothing is rendered again.
 */
export function updateEntity<T extends object>(
  old: T | undefined,
  patch: Partial<T> | undefined,
  subscribers?: Subscribers,
): T {
  const record: object = old ?? {};
  const earlier = (patch as Bookkeeping | undefined)?._subscribers ?? (record as Bookkeeping)._subscribers;
  const all = subscribers && { _subscribers: [...new Set([...(earlier ?? []), ...[subscribers].flat()])] };
  const changes = Object.entries({ ...patch, ...all }).filter(
    ([field, value]) =>
      !(
        Object.hasOwn(record, field) &&
        checkObjectsAreEqual((record as Record<string, unknown>)[field], value)
      ),
  );
  return old && changes.length === 0 ? old : ({ ...record, ...Object.fromEntries(changes) } as T);
}
