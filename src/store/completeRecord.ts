import { replaceNulls } from './replaceNulls';

/**
 * Prepares a record for the store: applies defaults as `replaceNulls` does, and removes all other nulls, because default
 * parameters apply only to `undefined`. A field whose default is null may stay null.
 */
export function completeRecord<T extends object>(record: T | null | undefined, complete: object): T {
  const entries = Object.entries(replaceNulls(record, complete)).map(([field, value]) => {
    if (value === null) return [field, Object.hasOwn(complete, field) ? null : undefined];
    return [field, close(field, value)];
  });
  return Object.fromEntries(entries);
}

/** Returns the same object when there is nothing to remove. */
function close(field: string, value: unknown): unknown {
  if (Array.isArray(value)) {
    const items = value.map((item) => close('', item));
    return items.every((item, at) => item === value[at]) ? value : items;
  }
  if (typeof value !== 'object' || value === null) return value;
  const old = Object.entries(value);
  const parts = old.flatMap(([name, part]) => (part === null ? [] : [[name, close(name, part)] as const]));
  const isSame = parts.length === old.length && parts.every(([, part], at) => part === old[at]?.[1]);
  const closed = isSame ? value : Object.fromEntries(parts);
  return field === 'mediaGallery' ? withNamedMedia(closed) : closed;
}

/** Pictures are identified by their keys: one without a key can't be shown. */
function withNamedMedia(gallery: { readonly media?: readonly { readonly key?: string }[] }) {
  const media = (gallery.media ?? []).filter(({ key }) => key);
  return media.length === gallery.media?.length ? gallery : { ...gallery, media };
}
