/*
 * Keeps Firestore documents in memory, grouped by collection, and answers queries on them. `put`
 * and `delete` don't touch the maps themselves: they hand the new document, or null, to the
 * `change` callback, and the maps are altered in `write`. `write` also notes the collection as
 * changed, until `takeChanges` hands the notes out. `isSupported` tells which queries `select` can
 * answer; `select` doesn't check this itself, but filters, sorts and cuts the rows it is given.
 */
import type { Part } from '../core/state';
import { compareValues, type Fields, fieldAt, kindOf, type Value } from './documentValues';

export interface StoredDocument {
  readonly fields: Fields;
  readonly createTime: string;
  readonly updateTime: string;
}

/** Cloud Firestore's documents. The last segment of a document's path is its id, the part before it its collection. */
export class DocumentStore implements Part {
  /**
   * Documents by id, under the path of their collection. `write` drops a collection along with its
   * last document, so no empty map stays here.
   */
  private readonly collections = new Map<string, Map<string, StoredDocument>>();
  private changed = new Set<string>();

  constructor(private readonly change: (path: string, document: StoredDocument | null) => void) {}

  get(path: string): StoredDocument | undefined {
    const [collection, id] = splitPath(path);
    return this.collections.get(collection)?.get(id);
  }

  list(collection: string): readonly (readonly [id: string, document: StoredDocument])[] {
    // The copy keeps later writes from altering a list that was already handed out. An unknown
    // collection gives an empty list.
    return [...(this.collections.get(collection) ?? [])];
  }

  put(path: string, fields: Fields, at: string): void {
    // A replaced document keeps its first `createTime`: put at T1 and again at T2, it has T1 as
    // `createTime` and T2 as `updateTime`. After a deletion, the next `put` starts afresh.
    this.change(path, { fields, createTime: this.get(path)?.createTime ?? at, updateTime: at });
  }

  delete(path: string): void {
    // Deleting a missing document passes nothing to `change`.
    if (this.get(path)) this.change(path, null);
  }

  /** Returns the collections that have changed since the last call. */
  takeChanges(): ReadonlySet<string> {
    const changes = this.changed;
    // Replaced instead of cleared, because the caller now holds the old set.
    this.changed = new Set();
    return changes;
  }

  *entries(): Iterable<readonly [path: string, document: StoredDocument]> {
    for (const [collection, documents] of this.collections) {
      for (const [id, document] of documents) yield [`${collection}/${id}`, document];
    }
  }

  read(path: string): StoredDocument | null {
    return this.get(path) ?? null;
  }

  write(path: string, value: unknown): void {
    const [collection, id] = splitPath(path);
    const documents = this.collections.get(collection) ?? new Map<string, StoredDocument>();
    // Null stands for "no document", as in what `delete` passes on and what `read` returns.
    if (value === null) documents.delete(id);
    else documents.set(id, value as StoredDocument);
    if (documents.size > 0) this.collections.set(collection, documents);
    else this.collections.delete(collection);
    // Noted also when the last document went, so that listeners learn of a collection that became
    // empty.
    this.changed.add(collection);
  }
}

export function splitPath(path: string): readonly [collection: string, id: string] {
  // Cuts at the last slash, so a nested collection keeps its whole path: "channels/ann/messages/m"
  // gives "channels/ann/messages" and "m".
  const end = path.lastIndexOf('/');
  return [path.slice(0, end), path.slice(end + 1)];
}

/** The part of the SDK's query format that these services support. */
export interface StructuredQuery {
  readonly from: readonly { readonly collectionId: string }[];
  readonly where?: Filter;
  readonly orderBy?: readonly {
    readonly field: { readonly fieldPath: string };
    readonly direction?: 'ASCENDING' | 'DESCENDING';
  }[];
  readonly limit?: number;
}

interface Filter {
  readonly compositeFilter?: { readonly op: string; readonly filters: readonly Filter[] };
  readonly fieldFilter?: {
    readonly field: { readonly fieldPath: string };
    readonly op: string;
    readonly value: Value;
  };
}

/**
 * The tests take the result of `compareValues(actual, value)`: for 3 against 1 it is 1, so
 * GREATER_THAN holds and EQUAL doesn't.
 */
const OPERATORS: Readonly<Record<string, (difference: number) => boolean>> = {
  EQUAL: (difference) => difference === 0,
  LESS_THAN: (difference) => difference < 0,
  LESS_THAN_OR_EQUAL: (difference) => difference <= 0,
  GREATER_THAN: (difference) => difference > 0,
  GREATER_THAN_OR_EQUAL: (difference) => difference >= 0,
};

/** Whether the query is supported. Unsupported ones are refused, since their results would be wrong. */
export function isSupported({
  from,
  where,
  orderBy: _orderBy,
  limit: _limit,
  ...others
}: StructuredQuery): boolean {
  // Walks nested filters. AND is the one accepted way to combine them, and a filter of a kind that
  // `Filter` doesn't declare has neither part and is refused.
  const isKnown = ({ compositeFilter, fieldFilter }: Filter): boolean =>
    compositeFilter
      ? compositeFilter.op === 'AND' && compositeFilter.filters.every(isKnown)
      : fieldFilter !== undefined &&
        fieldFilter.field.fieldPath !== '__name__' &&
        Object.hasOwn(OPERATORS, fieldFilter.op);
  // A further key beside `collectionId` is refused too, such as the one that asks for the
  // collections of that name at every depth.
  const isOneCollection = from.length === 1 && Object.keys(from[0] ?? {}).join() === 'collectionId';
  // `others` holds whatever the parameters above didn't pick out, so a query with a start cursor,
  // for example, is refused instead of being answered without it.
  return isOneCollection && (!where || isKnown(where)) && Object.keys(others).length === 0;
}

type Row = readonly [id: string, document: StoredDocument];

/** The documents of a collection that match the query, sorted. */
export function select(
  rows: readonly Row[],
  { where, orderBy = [], limit }: StructuredQuery,
): readonly Row[] {
  // The id isn't among a document's fields, so `__name__` is answered with the id as a string
  // value.
  const valueIn = ([id, { fields }]: Row, path: string) =>
    path === '__name__' ? { stringValue: id } : fieldAt(fields, path);

  const matches = (row: Row, { compositeFilter, fieldFilter }: Filter): boolean => {
    if (compositeFilter) return compositeFilter.filters.every((filter) => matches(row, filter));
    if (!fieldFilter) return true;
    const { field, op, value } = fieldFilter;
    // A missing field or a value of another type doesn't match: with `createdAt > 1`, a text in
    // `createdAt` fails, although `compareValues` ranks texts above numbers.
    const actual = valueIn(row, field.fieldPath);
    return (
      actual !== undefined &&
      kindOf(actual) === kindOf(value) &&
      OPERATORS[op]?.(compareValues(actual, value)) === true
    );
  };

  // `filter` makes a new array, so `sort`, which works in place, leaves the caller's rows in their
  // order.
  const found = rows
    .filter((row) => !where || matches(row, where))
    // As in Firestore, a document without the sorted field is left out.
    .filter((row) => orderBy.every(({ field }) => valueIn(row, field.fieldPath) !== undefined))
    .sort((a, b) => {
      // A later field decides only between rows that are equal in the earlier ones.
      for (const { field, direction } of orderBy) {
        const [x, y] = [valueIn(a, field.fieldPath), valueIn(b, field.fieldPath)];
        const difference = x && y ? compareValues(x, y) : 0;
        if (difference !== 0) return direction === 'DESCENDING' ? -difference : difference;
      }
      // The sort is stable, so rows that tie in every field keep the order they came in.
      return 0;
    });
  // Cut after sorting: of `createdAt` 2, 3 and 4, descending with a limit of 2, the rows with 4
  // and 3 stay. Without a limit, `slice` runs to the end.
  return found.slice(0, limit);
}
