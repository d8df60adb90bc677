import { Refusal } from '../core/http';
import { type Node, nodeAt } from './databaseTree';

/** A query as the SDK sends it. */
export interface Query {
  /** The child to sort by; by default, the key. */
  readonly i?: string;
  /** The first and the last value of that child. `sin` and `ein` say that they are included. */
  readonly sp?: Node;
  readonly sin?: boolean;
  readonly ep?: Node;
  readonly ein?: boolean;
  /** The limit, counted from the left or the right end. */
  readonly l?: number;
  readonly vf?: 'l' | 'r';
}

const KNOWN: ReadonlySet<string> = new Set(['i', 'sp', 'sin', 'ep', 'ein', 'l', 'vf']);

/** The children of `node` that match the query. */
export function select(node: Node | null, query: Query): Node | null {
  const { i: index, sp: first, ep: last, l: limit, vf: from } = query;
  const isKnown = Object.keys(query).every((name) => KNOWN.has(name));
  if (!isKnown || index?.startsWith('.') || query.sin === false || query.ein === false)
    throw new Refusal(400, 'unsupported_query');
  if (!(node instanceof Map)) return node;

  const value = (child: Node) => (index === undefined ? null : nodeAt(child, index));
  let children = [...node].sort(([a, x], [b, y]) => compareValues(value(x), value(y)) || compareKeys(a, b));
  if (first !== undefined) children = children.filter(([, child]) => compareValues(value(child), first) >= 0);
  if (last !== undefined) children = children.filter(([, child]) => compareValues(value(child), last) <= 0);
  if (limit !== undefined) children = from === 'r' ? children.slice(-limit) : children.slice(0, limit);
  return children.length > 0 ? new Map(children) : null;
}

/** The database's order: null, false, true, numbers, strings, objects. */
function compareValues(a: Node | null, b: Node | null): number {
  const difference = rank(a) - rank(b);
  if (difference !== 0 || a === null || b === null || a instanceof Map) return difference;
  return a < b ? -1 : a > b ? 1 : 0;
}

const rank = (value: Node | null) =>
  value === null ? 0 : ['boolean', 'number', 'string', 'object'].indexOf(typeof value) + 1;

/** Integer keys come first, in numerical order. */
function compareKeys(a: string, b: string): number {
  const [x, y] = [a, b].map((key) =>
    /^-?(0|[1-9]\d{0,9})$/.test(key) ? Number(key) : Number.POSITIVE_INFINITY,
  );
  if (x !== y) return (x ?? 0) - (y ?? 0);
  return a < b ? -1 : a > b ? 1 : 0;
}
