import { Refusal } from '../core/http';
import type { Part } from '../core/state';

/** A node of the tree: a value, or its children by key. The tree contains neither null nor empty branches. */
export type Node = boolean | number | string | Branch;
interface Branch extends Map<string, Node> {}

/** Joins keys to a path. Keys may come from outside: one that would lead to another path is refused. */
export function databasePath(...keys: readonly string[]): string {
  return keys.map(checkKey).join('/');
}

/** Normalizes a path: "/clubs/directory/x" becomes "clubs/directory/x", the root is the empty path. */
export function normalizePath(path: string): string {
  const inner = path.replace(/^\/|\/$/g, '');
  return inner === '' ? '' : databasePath(...inner.split('/'));
}

export function nodeAt(node: Node | null, path: string): Node | null {
  let found: Node | null | undefined = node;
  for (const key of path === '' ? [] : path.split('/')) found = found instanceof Map ? found.get(key) : null;
  return found ?? null;
}

/** The Realtime Database's data. */
export class Tree implements Part {
  private readonly root: Branch = new Map();
  private changed: string[] = [];

  constructor(private readonly change: (path: string, value: unknown) => void) {}

  at(path: string): Node | null {
    return nodeAt(this.root, path);
  }

  put(path: string, value: unknown): void {
    if (path === '') throw new Refusal(400, 'invalid_key');
    const keys = path.split('/');
    // A child replaces a plain value above it.
    for (let length = 1; length < keys.length; length += 1) {
      const above = keys.slice(0, length).join('/');
      const node = this.at(above);
      if (node !== null && !(node instanceof Map)) this.change(above, null);
    }
    this.change(path, value);
  }

  /** Returns the paths that have changed since the last call. */
  takeChanges(): readonly string[] {
    const changes = this.changed;
    this.changed = [];
    return changes;
  }

  *entries(): Iterable<readonly [path: string, value: unknown]> {
    for (const [key, node] of this.root) yield [key, toJson(node)];
  }

  read(path: string): unknown {
    return toJson(this.at(path));
  }

  write(path: string, value: unknown): void {
    setNode(this.root, path.split('/'), toNode(value));
    this.changed.push(path);
  }
}

function setNode(branch: Branch, [key = '', ...further]: readonly string[], node: Node | null): void {
  if (further.length > 0) {
    const below = branch.get(key) ?? new Map<string, Node>();
    if (!(below instanceof Map)) return;
    setNode(below, further, node);
    node = below.size > 0 ? below : null;
  }
  if (node === null) branch.delete(key);
  else branch.set(key, node);
}

function toNode(value: unknown): Node | null {
  if (value === null || value === undefined) return null;
  if (typeof value !== 'object') return value as Node;
  const branch: Branch = new Map();
  for (const [key, below] of Object.entries(value)) {
    const node = toNode(below);
    if (node !== null) branch.set(checkKey(key), node);
  }
  return branch.size > 0 ? branch : null;
}

/** Lists are stored as objects with index keys, and converted back here. */
export function toJson(node: Node | null): unknown {
  if (!(node instanceof Map)) return node;
  const entries = [...node].map(([key, below]) => [key, toJson(below)] as const);
  const isList = entries.every(([key], index) => key === String(index));
  return isList ? entries.map(([, value]) => value) : Object.fromEntries(entries);
}

function checkKey(key: string): string {
  if (key === '' || /[.#$[\]/]/.test(key)) throw new Refusal(400, 'invalid_key');
  return key;
}
