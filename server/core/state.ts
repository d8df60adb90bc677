import {
  appendFileSync,
  closeSync,
  fstatSync,
  fsyncSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  truncateSync,
} from 'node:fs';
import { dirname } from 'node:path';

/** One change: the part of the state, a key in it, and the new value (`null` removes it). */
type Change = readonly [part: string, key: string, value: unknown];

/** A part of the state that is stored as key-value entries. */
export interface Part {
  entries(): Iterable<readonly [key: string, value: unknown]>;
  /** The current value under `key`, `null` when there is none. */
  read(key: string): unknown;
  /** Sets `value` under `key` while the file is loaded, without logging a change. */
  write(key: string, value: unknown): void;
}

/**
 * Placeholder for the services' own address in the file, so that URLs of pictures stay valid when the address
 * changes.
 */
const ORIGIN_PLACEHOLDER = '\\u0000here\\u0000';

/** The file is compacted after this many changes. */
const CHANGES_BEFORE_REWRITE = 50_000;

/**
 * The state of the services: in memory, and in an append-only log with one change per line. If the process dies
 * during a write, the next start ignores the half-written last line. A change that doesn't fit on the disk throws and
 * is undone. With `null` as the file name, the state is only kept in memory.
 */
export class State {
  private readonly parts = new Map<string, Part>();
  private readonly loadedEntries = new Map<string, [key: string, value: unknown][]>();
  private file: number | null = null;
  private changesSinceRewrite = 0;
  private currentTransaction: { changes: Change[]; undo: Change[] } | null = null;
  private readonly listeners: (() => void)[] = [];
  /** Whether the file was empty or missing when the state was opened. */
  readonly isNew: boolean;
  /** Whether compacting the file would at least halve it. */
  private readonly isWorthRewriting: boolean;

  constructor(
    private readonly path: string | null,
    /** The services' current address. */
    private readonly origin: string,
  ) {
    const lines = path === null ? [] : readLines(path, origin);
    const keys = new Set<string>();
    let changes = 0;
    for (const line of lines) {
      for (const [part, key, value] of line) {
        changes += 1;
        keys.add(`${part} ${key}`);
        const entries = this.loadedEntries.get(part) ?? [];
        this.loadedEntries.set(part, entries);
        entries.push([key, value]);
      }
    }
    this.isNew = lines.length === 0;
    this.isWorthRewriting = changes > 2 * keys.size;
  }

  /** Adds a part under a unique name, and loads its entries from the file. */
  add<P extends Part>(name: string, make: (change: (key: string, value: unknown) => void) => P): P {
    const part = make((key, value) => this.change(name, key, value));
    for (const [key, value] of this.loadedEntries.get(name) ?? []) part.write(key, value);
    this.loadedEntries.delete(name);
    this.parts.set(name, part);
    return part;
  }

  /** To be called after all parts were added. Changes are written from then on. */
  start(): void {
    if (this.path === null) return;
    if (this.isNew || this.isWorthRewriting) {
      try {
        this.rewrite(this.path);
        return;
      } catch (error) {
        // If the disk is full, the old file stays in use, if there is one.
        if (this.isNew) throw error;
        console.error('The data file could not be compacted:', error);
      }
    }
    this.file = openSync(this.path, 'a');
  }

  /**
   * Runs `work` as a transaction: all of its changes are stored or none, whether it throws or the process dies.
   * `work` is synchronous, so nothing else changes the state meanwhile.
   */
  transaction<T>(work: () => T): T {
    if (this.currentTransaction) return work();
    const batch = { changes: [] as Change[], undo: [] as Change[] };
    this.currentTransaction = batch;
    let result: T;
    try {
      result = work();
      this.currentTransaction = null;
      this.append(batch.changes);
    } catch (error) {
      this.currentTransaction = null;
      for (const [part, key, value] of batch.undo.reverse()) this.parts.get(part)?.write(key, value);
      throw error;
    }
    this.notifyListeners();
    return result;
  }

  /** Calls `listener` after each change, and once after each transaction. */
  onChange(listener: () => void): void {
    this.listeners.push(listener);
  }

  close(): void {
    if (this.file !== null) closeSync(this.file);
    this.file = null;
  }

  private change(name: string, key: string, value: unknown): void {
    const part = this.parts.get(name);
    if (!part) throw new Error(`The state has no part ${name} yet`);
    if (!this.currentTransaction) {
      this.transaction(() => this.change(name, key, value));
      return;
    }
    this.currentTransaction.undo.push([name, key, part.read(key)]);
    this.currentTransaction.changes.push([name, key, value]);
    part.write(key, value);
  }

  private notifyListeners(): void {
    for (const listener of this.listeners) listener();
  }

  private append(changes: readonly Change[]): void {
    if (this.file === null || this.path === null || changes.length === 0) return;
    const { size } = fstatSync(this.file);
    try {
      appendFileSync(this.file, this.lineOf(changes));
    } catch (error) {
      // Removes the part that was written, which would corrupt the next line.
      ftruncateSync(this.file, size);
      throw error;
    }
    this.changesSinceRewrite += changes.length;
    if (this.changesSinceRewrite <= CHANGES_BEFORE_REWRITE) return;
    try {
      this.rewrite(this.path);
    } catch (error) {
      // The change itself is stored. Compacting is tried again after the same number of changes.
      console.error('The data file could not be compacted:', error);
      this.changesSinceRewrite = 0;
    }
  }

  /** Compacts the log: writes the current state to a new file, which then replaces the old one. */
  private rewrite(path: string): void {
    mkdirSync(dirname(path), { recursive: true });
    const next = `${path}.new`;
    rmSync(next, { force: true });
    // Opened in append mode: after a truncated write, any other mode would leave a gap.
    const file = openSync(next, 'a');
    try {
      for (const [name, part] of this.parts) {
        for (const [key, value] of part.entries()) appendFileSync(file, this.lineOf([[name, key, value]]));
      }
      fsyncSync(file);
      renameSync(next, path);
    } catch (error) {
      closeSync(file);
      rmSync(next, { force: true });
      throw error;
    }
    this.close();
    this.file = file;
    this.changesSinceRewrite = 0;
  }

  private lineOf(changes: readonly Change[]): string {
    return `${JSON.stringify(changes).replaceAll(this.origin, ORIGIN_PLACEHOLDER)}\n`;
  }
}

function readLines(path: string, origin: string): Change[][] {
  rmSync(`${path}.new`, { force: true });
  let content: Buffer;
  try {
    content = readFileSync(path);
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return [];
    throw error;
  }
  // Text after the last line break is a write that was cut off.
  const length = content.lastIndexOf('\n') + 1;
  if (length < content.length) truncateSync(path, length);
  const lines = content
    .toString('utf8', 0, length)
    .replaceAll(ORIGIN_PLACEHOLDER, origin)
    .split('\n')
    .slice(0, -1);
  return lines.map((line) => JSON.parse(line) as Change[]);
}
