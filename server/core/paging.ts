/** The position of a page in its list. Times are milliseconds since 1970. */
export interface Cursors {
  /** The time of the newest item. A request with it as `before` gets newer items. */
  readonly before: number | null;
  /** The time of the oldest item, `null` when there is nothing older. */
  readonly after: number | null;
  /** Whether there are newer items between this page and those that the client has. */
  readonly has_previous: boolean;
  readonly anchor?: { readonly requested: true; readonly found: boolean };
}

export interface Page<T> {
  readonly data: readonly T[];
  readonly cursors: Cursors;
}

/** The query parameters of a paged list. */
export interface PageRequest {
  /** Only items older than this time. */
  readonly after?: string | null;
  /** Only items newer than this time, the newest first. */
  readonly before?: string | null;
  /** "asc" reverses `after`: it returns the items directly above that time, for a list that grows upwards. */
  readonly order?: string | null;
  /** The id of the item at which the page starts. */
  readonly anchor?: string | null;
  readonly limit?: string | null;
}

const DEFAULT_LIMIT = 25;
const MAX_LIMIT = 200;

export function pageRequest(query: URLSearchParams): PageRequest {
  const names = ['after', 'before', 'order', 'anchor', 'limit'] as const;
  return Object.fromEntries(names.map((name) => [name, query.get(name)]));
}

/** How a list finds its items: `time` sorts them, `id` finds an anchor. */
interface Keys<T> {
  readonly time: (item: T) => number;
  readonly id?: (item: T) => string;
}

/** The requested page of `items`, newest first, each item as `show` converts it. */
export function showPage<T, Shown>(
  query: URLSearchParams,
  items: readonly T[],
  { show, ...keys }: Keys<T> & { readonly show: (item: T) => Shown },
): Page<Shown> {
  const page = pageOf(items, keys, pageRequest(query));
  return { ...page, data: page.data.map(show) };
}

/** A page of `items`, newest first. `items` may come in any order. */
export function pageOf<T>(
  items: readonly T[],
  keys: Keys<T>,
  { after, before, order, anchor, limit }: PageRequest,
): Page<T> {
  const all = [...items].sort((a, b) => keys.time(b) - keys.time(a));
  const times = all.map(keys.time);
  const size = Math.min(MAX_LIMIT, Math.max(1, Number(limit) || DEFAULT_LIMIT));

  let start = 0;
  let end = all.length;
  let found = false;
  if (before) {
    end = count(times, (time) => time > Number(before));
  } else if (after && order === 'asc') {
    end = count(times, (time) => time > Number(after));
    start = Math.max(0, end - size);
  } else if (after) {
    start = count(times, (time) => time >= Number(after));
  } else if (anchor && keys.id) {
    const index = all.findIndex((item) => keys.id?.(item) === anchor);
    found = index >= 0;
    start = Math.max(0, index);
  }
  let stop = Math.min(end, start + size);
  // Items with the same time stay on one page, since the next page is requested by time alone.
  while (start > 0 && start < stop && times[start - 1] === times[start]) start -= 1;
  while (stop > start && stop < end && times[stop] === times[stop - 1]) stop += 1;

  return {
    data: all.slice(start, stop),
    cursors: {
      before: (stop > start ? times[start] : Number(before)) || null,
      after: (stop < end && times[stop - 1]) || null,
      has_previous: start > 0,
      ...(anchor && keys.id ? { anchor: { requested: true, found } } : {}),
    },
  };
}

const count = (times: readonly number[], matches: (time: number) => boolean) => times.filter(matches).length;
