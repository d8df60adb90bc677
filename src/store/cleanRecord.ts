import { replaceNulls } from './replaceNulls';

/**
 * Prepares a record for the store: applies defaults as `replaceNulls` does, and removes all other nulls, because
 * default parameters apply only to `undefined`. A field whose default is null may stay null.
 */
export function cleanRecord<T extends object>(record: T | null | undefined, defaults: object): T {
  const entries = Object.entries(replaceNulls(record, defaults)).map(([field, value]) => {
    if (value === null) return [field, Object.hasOwn(defaults, field) ? null : undefined];
    return [field, removeNulls(field, value)];
  });
  return Object.fromEntries(entries);
}

/** Returns the same object when there is nothing to remove. */
function removeNulls(field: string, value: unknown): unknown {
  if (Array.isArray(value)) {
    const items = value.map((item) => removeNulls('', item));
    return items.every((item, index) => item === value[index]) ? value : items;
  }
  if (typeof value !== 'object' || value === null) return value;
  const old = Object.entries(value);
  const kept = old.flatMap(([name, part]) =>
    part === null ? [] : [[name, removeNulls(name, part)] as const],
  );
  const isSame = kept.length === old.length && kept.every(([, part], index) => part === old[index]?.[1]);
  const cleaned = isSame ? value : Object.fromEntries(kept);
  return field === 'mediaGallery' ? withoutUnnamedMedia(cleaned) : cleaned;
}

/** Pictures are identified by their keys: one without a key can't be shown. */
function withoutUnnamedMedia(gallery: { readonly media?: readonly { readonly key?: string }[] }) {
  const media = (gallery.media ?? []).filter(({ key }) => key);
  return media.length === gallery.media?.length ? gallery : { ...gallery, media };
}
