import { updateFilePaths } from '@/platform/filePaths';
import { type KeyValueStore, keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import type { PersistedSlice } from './persistedSlices';

export type SliceFields = Readonly<Record<string, unknown>>;

/** A text that is stored on the device. */
export interface Entry {
  readonly name: string;
  readonly store: KeyValueStore;
  /** `null` when there is nothing to store. */
  toText(slice: SliceFields): string | null;
  /** Throws when the text is invalid. */
  toFields(text: string): SliceFields;
}

/** The entry of the slice's plain fields, then one for each of its secrets. */
export function storageEntriesOf({ slice, fields, secrets = [] }: PersistedSlice): readonly Entry[] {
  const pick = (record: SliceFields): SliceFields =>
    fields ? Object.fromEntries(fields.map((field) => [field, record[field]])) : record;
  return [
    {
      name: slice,
      store: keyValueStore,
      toText: (record) => JSON.stringify(pick(record)),
      toFields: (text) => withoutUndefined(pick(toRecord(JSON.parse(updateFilePaths(text))))),
    },
    ...secrets.map(
      ([field, name]): Entry => ({
        name,
        store: secureStore,
        toText: (record) => String(record[field] ?? '') || null,
        toFields: (text) => ({ [field]: text }),
      }),
    ),
  ];
}

function toRecord(value: unknown): SliceFields {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) throw new Error('Not a record');
  return value as SliceFields;
}

/** A field that was not stored keeps its initial value. */
const withoutUndefined = (record: SliceFields): SliceFields =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));
