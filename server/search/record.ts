import { asRecord } from '../core/data';

/** What is found. Anything but the id is up to the index. */
export interface SearchRecord {
  readonly objectID: string;
  readonly [attribute: string]: unknown;
}

/** The values of an attribute such as "location.humanized". Most have one, lists have several, absent ones none. */
export function valuesAt(record: SearchRecord, attribute: string): readonly unknown[] {
  const value = attribute.split('.').reduce<unknown>((part, name) => asRecord(part)[name], record);
  if (value === undefined || value === null) return [];
  return Array.isArray(value) ? value : [value];
}
