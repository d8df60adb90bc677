/**
 * Records by id, to be read like any object: `posts[id]`, `id in posts`, `Object.values(posts)`, in the order in
 * which the ids were added. An id such as "constructor" finds a record or nothing, never an inherited property.
 *
 * A plain object would have to be copied at each change. With 20,000 posts that takes 11 ms on a fast computer, for
 * each page and for each like. Here a changed map shares all unchanged chunks with the old one.
 */
export type EntityMap<T> = Readonly<Record<string, T>>;

/** Records per chunk. Changing a record copies its chunk. */
const CHUNK = 64;

class Content<T> {
  constructor(
    /**
     * The position of each id, which never changes. Maps that were made from one another share this object; an id
     * that only a later map holds leads to an empty position in the earlier ones.
     */
    readonly positions: Map<string, number> = new Map(),
    readonly chunks: readonly (readonly (T | undefined)[] | undefined)[] = [],
  ) {}

  find(id: string | symbol): T | undefined {
    const position = this.positions.get(id as string);
    return position === undefined ? undefined : this.at(position);
  }

  at(position: number): T | undefined {
    return this.chunks[Math.floor(position / CHUNK)]?.[position % CHUNK];
  }
}

/** The property of a map's proxy that contains its `Content`. */
const CONTENT = Symbol('content');

const proxyHandler: ProxyHandler<Content<unknown>> = {
  get: (content, id) => (id === CONTENT ? content : content.find(id)),
  has: (content, id) => content.find(id) !== undefined,
  ownKeys: (content) => entriesOfContent(content).map(([id]) => id),
  getOwnPropertyDescriptor: (content, id) => {
    const value = content.find(id);
    return value === undefined ? undefined : { value, enumerable: true, configurable: true };
  },
  getPrototypeOf: () => null,
  set: () => false,
  defineProperty: () => false,
  deleteProperty: () => false,
};

function entriesOfContent<T>(content: Content<T>): [string, T][] {
  const entries: [string, T][] = [];
  for (const [id, position] of content.positions) {
    const record = content.at(position);
    if (record !== undefined) entries.push([id, record]);
  }
  return entries;
}

function contentOf<T>(map: EntityMap<T>): Content<T> | undefined {
  return (map as { readonly [CONTENT]?: Content<T> })[CONTENT];
}

/** Returns the same as `Object.entries`, many times faster. */
export function entriesOf<T>(map: EntityMap<T>): [string, T][] {
  const content = contentOf(map);
  return content ? entriesOfContent(content) : Object.entries(map);
}

export function createEntityMap<T>(entries: Iterable<readonly [string, T]> = []): EntityMap<T> {
  return withRecords({}, entries);
}

/** A new map with the given records added or replaced. The old one stays as it was. */
export function withRecords<T>(map: EntityMap<T>, changes: Iterable<readonly [string, T]>): EntityMap<T> {
  const old = contentOf(map);
  // An empty map gets new positions: otherwise the store's initial map would collect the ids of every session.
  const positions = old && old.chunks.length > 0 ? old.positions : new Map<string, number>();
  const chunks: ((T | undefined)[] | readonly (T | undefined)[] | undefined)[] = [...(old?.chunks ?? [])];
  const copied = new Map<number, (T | undefined)[]>();

  const put = (id: string, record: T) => {
    const position = positions.get(id) ?? positions.size;
    positions.set(id, position);
    const index = Math.floor(position / CHUNK);
    let chunk = copied.get(index);
    if (!chunk) {
      chunk = [...(chunks[index] ?? [])];
      copied.set(index, chunk);
      chunks[index] = chunk;
    }
    chunk[position % CHUNK] = record;
  };
  if (!old) for (const [id, record] of Object.entries(map)) put(id, record);
  for (const [id, record] of changes) put(id, record);

  return new Proxy(new Content(positions, chunks), proxyHandler) as unknown as EntityMap<T>;
}
