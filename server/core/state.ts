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

/** One change: which part of the state, the key in it, and the new value (`null` takes it out). */
type Change = readonly [part: string, key: string, value: unknown];

/** A part of the state that is written as entries and made again from them. */
export interface Part {
  entries(): Iterable<readonly [key: string, value: unknown]>;
  /** The value under `key` now, `null` when there is none. */
  read(key: string): unknown;
  /** Puts `value` under `key` without noting it. */
  write(key: string, value: unknown): void;
}

/** Stands in the file for the services' own address, so that pictures are found when it has changed. */
const HERE = '\\u0000here\\u0000';

/** The file is written anew when this many changes were added to it. */
const CHANGES_BEFORE_REWRITE = 50_000;

/**
 * Everything that the services remember: kept in memory, and in a file to which each change is added as a
 * line. A process that dies in the middle of a write leaves half a line, which the next start leaves out;
 * what was written before stays. A change that finds no room on the disk throws and never was. A file name of
 * `null` keeps the state in memory only.
 */
export class State {
  private readonly parts = new Map<string, Part>();
  private readonly stored = new Map<string, [key: string, value: unknown][]>();
  private file: number | null = null;
  private added = 0;
  private open: { changes: Change[]; undo: Change[] } | null = null;
  private readonly listeners: (() => void)[] = [];
  /** Whether the file held nothing when the state was opened. */
  readonly isNew: boolean;
  /** Whether most of the changes in the file were overtaken by later ones: it would be half as long without them. */
  private readonly isWorthRewriting: boolean;

  constructor(
    private readonly path: string | null,
    /** Where the services answer now. */
    private readonly origin: string,
  ) {
    const lines = path === null ? [] : readLines(path, origin);
    const keys = new Set<string>();
    let changes = 0;
    for (const line of lines) {
      for (const [part, key, value] of line) {
        changes += 1;
        keys.add(`${part} ${key}`);
        const entries = this.stored.get(part) ?? [];
        this.stored.set(part, entries);
        entries.push([key, value]);
      }
    }
    this.isNew = lines.length === 0;
    this.isWorthRewriting = changes > 2 * keys.size;
  }

  /** Adds a part under a name of its own and fills it with what the file holds for it. */
  add<P extends Part>(name: string, make: (note: (key: string, value: unknown) => void) => P): P {
    const part = make((key, value) => this.change(name, key, value));
    for (const [key, value] of this.stored.get(name) ?? []) part.write(key, value);
    this.stored.delete(name);
    this.parts.set(name, part);
    return part;
  }

  /** To be called when all parts are there: from now on changes are written. */
  start(): void {
    if (this.path === null) return;
    if (this.isNew || this.isWorthRewriting) {
      try {
        this.rewrite(this.path);
        return;
      } catch (error) {
        // On a full disk the old file goes on, if there is one.
        if (this.isNew) throw error;
        console.error('The data could not be written anew:', error);
      }
    }
    this.file = openSync(this.path, 'a');
  }

  /**
   * Runs `work` so that its changes are kept together or not at all, whether it throws or the process dies.
   * `work` is synchronous: nothing else can change the state meanwhile.
   */
  together<T>(work: () => T): T {
    if (this.open) return work();
    const batch = { changes: [] as Change[], undo: [] as Change[] };
    this.open = batch;
    let result: T;
    try {
      result = work();
      this.open = null;
      this.append(batch.changes);
    } catch (error) {
      this.open = null;
      for (const [part, key, value] of batch.undo.reverse()) this.parts.get(part)?.write(key, value);
      throw error;
    }
    this.tell();
    return result;
  }

  /** Calls `listener` after each change, and once after all that were made together: it never sees half of them. */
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
    if (!this.open) {
      this.together(() => this.change(name, key, value));
      return;
    }
    this.open.undo.push([name, key, part.read(key)]);
    this.open.changes.push([name, key, value]);
    part.write(key, value);
  }

  private tell(): void {
    for (const listener of this.listeners) listener();
  }

  private append(changes: readonly Change[]): void {
    if (this.file === null || this.path === null || changes.length === 0) return;
    const { size } = fstatSync(this.file);
    try {
      appendFileSync(this.file, this.lineOf(changes));
    } catch (error) {
      // What did get there would spoil the next line.
      ftruncateSync(this.file, size);
      throw error;
    }
    this.added += changes.length;
    if (this.added <= CHANGES_BEFORE_REWRITE) return;
    try {
      this.rewrite(this.path);
    } catch (error) {
      // The change itself is written. There may be room after as many changes again.
      console.error('The data could not be written anew:', error);
      this.added = 0;
    }
  }

  /** Writes the state as it is into a new file, which takes the old one's place once it is whole. */
  private rewrite(path: string): void {
    mkdirSync(dirname(path), { recursive: true });
    const next = `${path}.new`;
    rmSync(next, { force: true });
    // Opened to be added to: else what follows a write that was cut back would leave a gap.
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
    this.added = 0;
  }

  private lineOf(changes: readonly Change[]): string {
    return `${JSON.stringify(changes).replaceAll(this.origin, HERE)}\n`;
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
  // What follows the last line break is a write that was cut off.
  const length = content.lastIndexOf('\n') + 1;
  if (length < content.length) truncateSync(path, length);
  const lines = content.toString('utf8', 0, length).replaceAll(HERE, origin).split('\n').slice(0, -1);
  return lines.map((line) => JSON.parse(line) as Change[]);
}
