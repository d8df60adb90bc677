import { File, type FileHandle, FileMode, Paths } from 'expo-file-system';

/**
 * A list on the device that only grows. An entry costs the same whether it is the first or the last of a long day, and
 * adding it leaves alone what stands there: the application may end at any moment.
 */
export interface Journal {
  /** Its entries in order. Rejects when they cannot be read: that does not mean that there are none. */
  read(): Promise<unknown[]>;
  /** All of them or none. Once it resolves, they outlive the application's run. */
  add(entries: readonly object[]): Promise<void>;
  clear(): Promise<void>;
}

/** A file with one entry a line. */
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

    // Written before the first pause of this function: the system may stop the application right after the call.
    async add(entries) {
      // The line break comes first: what a sudden end has left half written stays a line of its own.
      const lines = entries.map((entry) => `\n${JSON.stringify(entry)}`);
      const bytes = new TextEncoder().encode(lines.join(''));
      open ??= openFile();
      // Over what an earlier attempt may have left there, on a full disk for instance.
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
      // Empty, or half written.
    }
  }
  return entries;
}
