import { asRecord } from '../core/data';

/** A search result. Its fields depend on the index, except for the id. */
export interface SearchRecord {
  readonly objectID: string;
  readonly [attribute: string]: unknown;
}

/** The values of an attribute such as "location.humanized": several for a list, none if it is absent. */
export function valuesAt(record: SearchRecord, attribute: string): readonly unknown[] {
  const value = attribute.split('.').reduce<unknown>((part, name) => asRecord(part)[name], record);
  if (value === undefined || value === null) return [];
  return Array.isArray(value) ? value : [value];
}
