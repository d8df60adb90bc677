import type { PageCursors, PaginatedResponse } from '@/model/records';

interface Normalized<T> {
  /** In the order of the page, with an empty string for an item without a key. */
  readonly keys: readonly string[];
  readonly entities: Readonly<Record<string, T>>;
}

/** A page as keys and records. An empty page has no `entities`. */
export type KeyedPage<T> = Pick<Normalized<T>, 'keys'> &
  Partial<Pick<Normalized<T>, 'entities'>> & { readonly cursors?: PageCursors };

type KeyExtractor<T> = (item: T) => string | undefined;

export const defaultKeyExtractor = (item: { readonly id?: string } | null | undefined) => item?.id;

export function normalize<T>(
  list: readonly T[] | null | undefined,
  keyExtractor: KeyExtractor<T> = defaultKeyExtractor as KeyExtractor<T>,
): Normalized<T> {
  const keys: string[] = [];
  // Without a prototype, since keys come from outside.
  const entities: Record<string, T> = Object.create(null);
  for (const item of list ?? []) {
    const key = (item && keyExtractor(item)) || '';
    keys.push(key);
    if (key) entities[key] = item;
  }
  return { keys, entities };
}

/** Returns `undefined` for a response that is not a page. */
export function handlePaginatedResponse<T>(
  page: PaginatedResponse<T> | null | undefined,
  keyExtractor?: KeyExtractor<T>,
): KeyedPage<T> | undefined {
  if (!page?.data) return undefined;
  if (page.data.length === 0) return { keys: [], cursors: page.cursors };
  return { ...normalize(page.data, keyExtractor), cursors: page.cursors };
}

/** The records of a list. Ids without a record are skipped. */
export function generateList<T>(
  ids: readonly string[] | null | undefined,
  entities: Readonly<Record<string, T>> | null | undefined,
): T[] {
  if (!ids || !entities) return [];
  return ids.flatMap((id) => {
    const entity = Object.hasOwn(entities, id) ? entities[id] : undefined;
    return entity === undefined ? [] : [entity];
  });
}
