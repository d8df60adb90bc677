import { File, type FileHandle, FileMode, Paths } from 'expo-file-system';

/**
 * An append-only list on the device. Adding an entry takes the same time however long the list is, and never
 * touches earlier entries: the application may end at any moment.
 */
export interface Journal {
  /** All entries in order. Rejects when they can't be read, which doesn't mean that there are none. */
  read(): Promise<unknown[]>;
  /** Adds all entries or none. Once it resolves, they survive a restart. */
  add(entries: readonly object[]): Promise<void>;
  clear(): Promise<void>;
}

/** Stores one JSON entry per line. */
export function openJournal(name: string): Journal {
  const file = new File(Paths.document, `${name}.jsonl`);
  let open: { readonly handle: FileHandle; end: number } | undefined;

  function openFile() {
    if (!file.exists) file.create();
    const handle = file.open(FileMode.ReadWrite);
    if (handle.size === null) throw new Error(`The journal ${name} has no size`);
    return { handle, end: handle.size };
  }

  return {
    read: async () => (file.exists ? parseLines(await file.text()) : []),

    // Writes synchronously, before any `await`: the system may end the application right after the call.
    async add(entries) {
      // Each entry starts with a line break, so that one left half written by a crash stays on its own line.
      const lines = entries.map((entry) => `\n${JSON.stringify(entry)}`);
      const bytes = new TextEncoder().encode(lines.join(''));
      open ??= openFile();
      // Overwrites what a failed attempt may have left, for instance on a full disk.
      open.handle.offset = open.end;
      open.handle.writeBytes(bytes);
      open.end += bytes.length;
    },

    async clear() {
      open?.handle.close();
      open = undefined;
      if (file.exists) file.delete();
    },
  };
}

function parseLines(text: string): unknown[] {
  const entries: unknown[] = [];
  for (const line of text.split('\n')) {
    try {
      entries.push(JSON.parse(line));
    } catch {
      // An empty or half-written line.
    }
  }
  return entries;
}
