/*
 * Keeps the state of each list: its ids, cursors, loading flags, pinned ids and a buffer of newer
 * items. `feed` picks the list by the name in the payload, and `feedReducer` computes its next
 * state. Cursors are either one for the whole list or one per source. `newMergeCursor` merges them
 * for older pages and for the buffer, `mergeCursorsByKey` for items added on top. `updateBuffer`
 * fills the buffer, then `addBuffer` puts it ahead of the list or `setBuffer` puts it in the
 * list's place, and both empty it.
 */
import type { FeedKeyCursor, PageCursor, PageCursors } from '@/model/records';
import { concat, prepend, unique } from './keyLists';

declare module '@/store/state' {
  interface RootState {
    readonly feed: FeedsState;
  }
}

/** Where the loaded part of a list begins and ends. */
export interface FeedCursor extends PageCursor {
  readonly hasPrevious?: boolean | null;
}

/**
 * One cursor for the whole list, or one for each source that feeds it. `isList` tells them apart.
 */
export type FeedCursors = FeedCursor | readonly FeedKeyCursor[];

type Keys = readonly string[];
type Entities = Readonly<Record<string, unknown>>;

/** One list: the ids that it shows. Their records are in the entity store. */
export interface FeedState {
  readonly keys: Keys;
  readonly cursors: FeedCursors;
  /**
   * Newer items that were fetched but are not shown yet. Their records enter the entity store when they are shown.
   */
  readonly bufferKeys: Keys;
  readonly bufferEntities: Entities;
  /**
   * Kept apart until the buffer is shown: `addBuffer` takes only `before` from them, `setBuffer`
   * takes them whole.
   */
  readonly bufferCursors: FeedCursors;
  readonly loading: boolean;
  readonly loadingPrevious: boolean;
  /** The error of the last page that was requested, until it is requested again. */
  readonly error?: unknown;
  /** When the list was last opened, and when it was last refreshed. */
  readonly lastUpdated: number | null;
  readonly lastRefreshedAt: number | null;
  /**
   * Not part of `keys`: new pages, `setKeys` and the buffer leave them alone, while a reset clears
   * them.
   */
  readonly pinnedKeys: Keys;
  readonly namespace?: string;
}

/** Every list of the application, under the name that its screen gave it. */
export type FeedsState = Readonly<Record<string, FeedState>>;

/**
 * Spread wherever the buffer is used up or dropped, so that its ids, records and cursors are
 * cleared together.
 */
const emptyBuffer: Pick<FeedState, 'bufferKeys' | 'bufferEntities' | 'bufferCursors'> = {
  bufferKeys: [],
  bufferEntities: {},
  bufferCursors: { before: '', after: '' },
};

const initialFeed: FeedState = {
  keys: [],
  cursors: { before: '', after: '', hasPrevious: false },
  ...emptyBuffer,
  loading: false,
  loadingPrevious: false,
  lastUpdated: null,
  lastRefreshedAt: null,
  pinnedKeys: [],
};

export const actionTypeKeys = {
  RESET: 'feed/RESET',
  APPEND_KEYS: 'feed/APPEND_KEYS',
  PREPEND_KEYS: 'feed/PREPEND_KEYS',
  SET_KEYS: 'feed/SET_KEYS',
  SET_LOADING: 'feed/SET_LOADING',
  SET_LOADING_PRE: 'FEED/SET_LOADING_PRE',
  SET_LAST_UPDATED: 'feed/SET_LAST_UPDATED',
  SET_LAST_REFRESHED: 'feed/SET_LAST_REFRESHED',
  SET_BUFFER: 'feed/SET_BUFFER',
  UPDATE_BUFFER: 'feed/UPDATE_BUFFER',
  ADD_BUFFER: 'feed/ADD_BUFFER',
  UPDATE_PINNED_KEYS: 'feed/UPDATE_PINNED_KEYS',
  ADD_PINNED_KEYS: 'feed/ADD_PINNED_KEYS',
  REMOVE_PINNED_KEYS: 'feed/REMOVE_PINNED_KEYS',
  INTERLACE_KEYS: 'feed/INTERLACE_KEYS',
} as const;

const prependKeys = (namespace: string, keys: Keys, cursors?: PageCursors) => ({
  type: actionTypeKeys.PREPEND_KEYS,
  payload: { namespace, keys, cursors },
});

export const actionCreators = {
  appendKeys: (namespace: string, keys: Keys, cursors?: PageCursors) => ({
    type: actionTypeKeys.APPEND_KEYS,
    payload: { keys, cursors, namespace },
  }),
  prependKeys,
  // Reduced in the same way as `prependKeys`: the ids go to the front, not in between the others.
  interlaceKeys: (namespace: string, keys: Keys, cursors?: PageCursors) => ({
    type: actionTypeKeys.INTERLACE_KEYS,
    payload: { namespace, keys, cursors },
  }),
  // The cursors are required because they replace the old ones without a merge.
  setKeys: (namespace: string, keys: Keys, cursors: PageCursors) => ({
    type: actionTypeKeys.SET_KEYS,
    payload: { namespace, keys, cursors },
  }),
  reset: (namespace: string) => ({ type: actionTypeKeys.RESET, payload: { namespace } }),
  // Leaving out `error` clears the one that is stored, so the start of a new request removes the
  // last failure.
  setLoading: (namespace: string, value: boolean, error?: unknown) => ({
    type: actionTypeKeys.SET_LOADING,
    payload: { namespace, value, error },
  }),
  setLoadingPrevious: (namespace: string, value: boolean) => ({
    type: actionTypeKeys.SET_LOADING_PRE,
    payload: { namespace, value },
  }),
  setLastUpdated: (payload: { readonly namespace: string; readonly value: number | null }) => ({
    type: actionTypeKeys.SET_LAST_UPDATED,
    payload,
  }),
  setLastRefreshed: (payload: { readonly namespace: string; readonly value: number | null }) => ({
    type: actionTypeKeys.SET_LAST_REFRESHED,
    payload,
  }),
  updateBuffer: (
    namespace: string,
    { keys, entities, cursors }: { keys?: Keys; entities?: Entities; cursors?: PageCursors },
  ) => ({ type: actionTypeKeys.UPDATE_BUFFER, payload: { keys, cursors, namespace, entities } }),
  setBuffer: (namespace: string) => ({ type: actionTypeKeys.SET_BUFFER, payload: { namespace } }),
  addBuffer: (namespace: string) => ({ type: actionTypeKeys.ADD_BUFFER, payload: { namespace } }),
  // Without `keys` nothing changes. An empty list unpins everything.
  updatePinnedKeys: (namespace: string, keys?: Keys) => ({
    type: actionTypeKeys.UPDATE_PINNED_KEYS,
    payload: { namespace, keys },
  }),

  // Nothing uses these: pinning a post sets the whole list.
  addPinnedKeys: (namespace: string, keys?: Keys) => ({
    type: actionTypeKeys.ADD_PINNED_KEYS,
    payload: { namespace, keys },
  }),
  removePinnedKeys: (namespace: string, keys?: Keys) => ({
    type: actionTypeKeys.REMOVE_PINNED_KEYS,
    payload: { namespace, keys },
  }),
};

type FeedAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

/**
 * Holds whole types, since a test for the prefix `feed/` would miss `SET_LOADING_PRE`, which is
 * written in capitals.
 */
const feedTypes: ReadonlySet<string> = new Set(Object.values(actionTypeKeys));

export function feed(state: FeedsState = {}, action: FeedAction): FeedsState {
  // Without this check, any other action with a `namespace` in its payload would replace that
  // list's object, or create a list.
  if (!feedTypes.has(action.type)) return state;
  const namespace = action.payload?.namespace;
  if (!namespace) return state;
  // A list named like an inherited member, such as `constructor`, must start empty.
  const old = Object.hasOwn(state, namespace) ? state[namespace] : undefined;
  // Always a new object, even if nothing changed: it restarts the timer that polls for newer items.
  return { ...state, [namespace]: { ...feedReducer(old, action), namespace } };
}

function feedReducer(entry: FeedState = initialFeed, action: FeedAction): FeedState {
  switch (action.type) {
    case actionTypeKeys.RESET:
      // Pinned ids, buffer and times go as well. The entry itself stays, and `feed` puts its name
      // back.
      return initialFeed;
    case actionTypeKeys.SET_LAST_UPDATED:
      return { ...entry, lastUpdated: action.payload.value };
    case actionTypeKeys.SET_LAST_REFRESHED:
      return { ...entry, lastRefreshedAt: action.payload.value };
    case actionTypeKeys.SET_LOADING:
      return { ...entry, loading: action.payload.value, error: action.payload.error };
    case actionTypeKeys.SET_LOADING_PRE:
      return { ...entry, loadingPrevious: action.payload.value };
    case actionTypeKeys.APPEND_KEYS: {
      // `entry.keys.length` below is the count before this page. At 0 the page is the first one,
      // and its `has_previous` is taken over.
      const { keys, cursors } = action.payload;
      return {
        ...entry,
        keys: concat(entry.keys, keys),
        cursors: newMergeCursor(entry.cursors, cursors, entry.keys.length),
      };
    }
    case actionTypeKeys.PREPEND_KEYS:
    // Ids that are already in the list move up: 9 and 2 ahead of 1 and 2 gives 9, 2, 1. Only the
    // `before` end is taken from the page, because the older end of the list has not moved.
    case actionTypeKeys.INTERLACE_KEYS: {
      const { keys, cursors } = action.payload;
      return {
        ...entry,
        keys: prepend(keys, entry.keys),
        cursors: withHasPrevious(mergeCursorsByKey(entry.cursors, cursors, ['before']), cursors),
      };
    }
    // Drops the buffer and the last error along with the old ids. Pinned ids, loading flags and
    // times stay.
    case actionTypeKeys.SET_KEYS:
      return {
        ...entry,
        ...emptyBuffer,
        keys: action.payload.keys,
        cursors: action.payload.cursors,
        error: undefined,
      };
    case actionTypeKeys.UPDATE_BUFFER: {
      const { keys = [], entities = {}, cursors } = action.payload;
      // With cursors, the ids and records take the place of the buffered ones. Without them they
      // are added: the ids go to the front, and a record with the same id replaces the buffered
      // one.
      return cursors
        ? {
            ...entry,
            bufferKeys: keys,
            bufferEntities: entities,
            bufferCursors: newMergeCursor(entry.bufferCursors, cursors, entry.keys.length),
          }
        : {
            ...entry,
            bufferKeys: prepend(keys, entry.bufferKeys),
            bufferEntities: { ...entry.bufferEntities, ...entities },
          };
    }
    case actionTypeKeys.SET_BUFFER:
      // The ids and cursors are read from `entry`, which still has the buffer that the spread
      // before them empties.
      return { ...entry, ...emptyBuffer, keys: entry.bufferKeys, cursors: entry.bufferCursors };
    // The list keeps its own `after`: a buffer from 20 to 15 on a list from 10 to 5 gives 20 and
    // 5.
    case actionTypeKeys.ADD_BUFFER:
      return {
        ...entry,
        ...emptyBuffer,
        keys: prepend(entry.bufferKeys, entry.keys),
        cursors: mergeCursorsByKey(entry.cursors, entry.bufferCursors, ['before']),
      };
    case actionTypeKeys.UPDATE_PINNED_KEYS:
      return action.payload.keys ? { ...entry, pinnedKeys: action.payload.keys } : entry;
    case actionTypeKeys.ADD_PINNED_KEYS:
      return action.payload.keys
        ? { ...entry, pinnedKeys: [...entry.pinnedKeys, ...action.payload.keys] }
        : entry;
    case actionTypeKeys.REMOVE_PINNED_KEYS:
      // Takes out every copy of an id. Without `keys` the pinned ids stay.
      return { ...entry, pinnedKeys: unique(entry.pinnedKeys, action.payload.keys) };
    default:
      return entry;
  }
}

/**
 * A type guard of its own, since `Array.isArray` does not narrow a union with a readonly array
 * properly.
 */
const isList = (cursors: FeedCursors): cursors is readonly FeedKeyCursor[] => Array.isArray(cursors);

/** The cursors after a page from below the loaded part. */
export function newMergeCursor(
  old: FeedCursors,
  page: PageCursors | null | undefined,
  oldKeyCount?: number,
): FeedCursors {
  if (!page) return old;
  // The page's cursor replaces that of the same source as a whole. Sources that the page does not
  // mention keep theirs.
  if (isList(old) && isList(page)) return mergeByFeedKey(old, page, (_, source) => source);
  // The two forms cannot be merged, so the page's form wins.
  if (isList(old) || isList(page)) return page;
  // `after` comes from the page, and a missing one becomes `null` instead of keeping the old
  // value. `before` only fills a gap, and `hasPrevious` counts only if the list had no ids. For a
  // list with ids, 10 and 5 followed by a page with 4 and 1 gives 10 and 1.
  return {
    ...old,
    after: page.after || null,
    ...(!old.before && page.before && { before: page.before }),
    ...(!oldKeyCount && { hasPrevious: page.has_previous }),
  };
}

/** The cursors after newer items were added above the loaded part: the named fields are taken from the new page. */
export function mergeCursorsByKey(
  old: FeedCursors,
  page: FeedCursors | null | undefined,
  fields: readonly ('before' | 'after')[],
): FeedCursors {
  if (!page) return old;
  // A field that is missing or empty in `from` is skipped, so it cannot erase the end that is
  // already known.
  const copyFields = <T extends FeedCursor | FeedKeyCursor>(from: T, into: T): T => ({
    ...into,
    ...Object.fromEntries(fields.flatMap((field) => (from[field] ? [[field, from[field]]] : []))),
  });
  if (isList(page)) {
    return isList(old) ? mergeByFeedKey(old, page, (existing, source) => copyFields(source, existing)) : page;
  }
  // A single cursor names no source, so it cannot be assigned to one of several, and the old ones
  // stay.
  return isList(old) ? old : copyFields(page, old);
}

/** Each source once: the old ones first, then the new. `merge` combines the two cursors of a source that is in both. */
function mergeByFeedKey(
  old: readonly FeedKeyCursor[],
  page: readonly FeedKeyCursor[],
  merge: (existing: FeedKeyCursor, source: FeedKeyCursor) => FeedKeyCursor,
): FeedKeyCursor[] {
  // Setting a key that a `Map` already has keeps its position, which is what holds the old sources
  // in order. `global:new` and `local`, merged with `local` and `club`, give `global:new`,
  // `local`, `club`.
  const byKey = new Map(old.map((source) => [source.feedKey, source]));
  for (const source of page) {
    const existing = byKey.get(source.feedKey);
    byKey.set(source.feedKey, existing ? merge(existing, source) : source);
  }
  return [...byKey.values()];
}

/** A page of newer items says whether there are more; a single new comment does not. */
function withHasPrevious(cursors: FeedCursors, page: PageCursors | undefined): FeedCursors {
  // Only `undefined` counts as not stated: `false` and `null` are written to the cursor.
  if (!page || isList(page) || isList(cursors) || page.has_previous === undefined) return cursors;
  return { ...cursors, hasPrevious: page.has_previous };
}
