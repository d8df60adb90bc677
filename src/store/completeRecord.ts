import { fillGaps } from './fillGaps';

/**
 * A record as screens count on it, whichever way it comes into the store. Beside what `fillGaps` does, nothing is null,
 * unless it is in the complete record: a default in a function's inputs holds for what is missing only.
 */
export function completeRecord<T extends object>(record: T | null | undefined, complete: object): T {
  const entries = Object.entries(fillGaps(record, complete)).map(([field, value]) => {
    if (value === null) return [field, Object.hasOwn(complete, field) ? null : undefined];
    return [field, close(field, value)];
  });
  return Object.fromEntries(entries);
}

/** What has neither nulls nor nameless pictures stays the same. */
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

/** Pictures are told apart by their keys: one without can't be shown. */
function withNamedMedia(gallery: { readonly media?: readonly { readonly key?: string }[] }) {
  const media = (gallery.media ?? []).filter(({ key }) => key);
  return media.length === gallery.media?.length ? gallery : { ...gallery, media };
}
