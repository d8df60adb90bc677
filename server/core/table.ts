/*
 * Keeps records in memory by id and separates asking for a change from applying it. `put`,
 * `update` and `delete` only report to the `change` callback; the map itself is modified solely in
 * `write`, where null means removal. `GroupedTable` overrides `write`, so its index follows the
 * same changes as the records.
 */
import type { Part } from './state';

/** Records by id. They are immutable: a change replaces the record. */
export class Table<T extends object> implements Part {
  private readonly records = new Map<string, T>();

  constructor(private readonly change: (id: string, record: T | null) => void) {}

  get size(): number {
    return this.records.size;
  }

  get(id: string): T | undefined {
    return this.records.get(id);
  }

  has(id: string): boolean {
    return this.records.has(id);
  }

  put(id: string, record: T): T {
    this.change(id, record);
    return record;
  }

  /** Changes some fields of a record. Does nothing if there is no such record. */
  update(id: string, changes: Partial<T>): T | undefined {
    const record = this.records.get(id);
    // The spread builds a new object, so a record handed out earlier keeps its old fields. A key
    // present in `changes` with the value undefined still overwrites.
    return record && this.put(id, { ...record, ...changes });
  }

  delete(id: string): boolean {
    const exists = this.records.has(id);
    if (exists) this.change(id, null);
    return exists;
  }

  values(): T[] {
    // This is a copy, so callers may delete records while looping over it; `entries` iterates the
    // live map instead.
    return [...this.records.values()];
  }

  find(matches: (record: T) => boolean): T | undefined {
    for (const record of this.records.values()) if (matches(record)) return record;
    return undefined;
  }

  filter(matches: (record: T) => boolean): T[] {
    return this.values().filter(matches);
  }

  entries(): Iterable<readonly [id: string, record: T]> {
    return this.records.entries();
  }

  read(id: string): unknown {
    return this.records.get(id) ?? null;
  }

  write(id: string, value: unknown): void {
    if (value === null) this.records.delete(id);
    else this.records.set(id, value as T);
  }
}

/** A table with an index that finds all records of a group, such as a rider's posts. */
export class GroupedTable<T extends object> extends Table<T> {
  private readonly groups = new Map<string, Map<string, T>>();

  constructor(
    change: (id: string, record: T | null) => void,
    private readonly groupOf: (record: T) => string,
  ) {
    super(change);
  }

  group(name: string): T[] {
    return [...(this.groups.get(name)?.values() ?? [])];
  }

  override write(id: string, value: unknown): void {
    const before = this.get(id);
    const group = value === null ? undefined : this.groupOf(value as T);
    // Runs before `super.write`, while the old record is still known. A deletion has no new group,
    // so this also clears the index entry of a deleted record.
    if (before && this.groupOf(before) !== group) this.groups.get(this.groupOf(before))?.delete(id);
    if (group !== undefined) {
      const records = this.groups.get(group) ?? new Map<string, T>();
      this.groups.set(group, records.set(id, value as T));
    }
    super.write(id, value);
  }
}
