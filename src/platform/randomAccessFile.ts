import { File, FileMode } from 'expo-file-system';

/** A picked file, of which any part can be read. It may be too large for the memory. */
export interface RandomAccessFile {
  /** In bytes. */
  readonly size: number;
  read(start: number, length: number): Promise<Uint8Array>;
  /** Resolves with the path of the changed file. */
  overwrite(patches: readonly Patch[]): Promise<string>;
  close(): void;
}

/** New bytes for a part of a file, whose size stays the same. */
export interface Patch {
  readonly start: number;
  readonly bytes: Uint8Array;
}

/** Changes the file itself: the picker has made a copy for Brumo. */
export async function openFile(path: string): Promise<RandomAccessFile> {
  const handle = new File(path).open(FileMode.ReadWrite);
  return {
    size: handle.size ?? 0,
    async read(start, length) {
      handle.offset = start;
      return handle.readBytes(length);
    },
    async overwrite(patches) {
      for (const { start, bytes } of patches) {
        handle.offset = start;
        handle.writeBytes(bytes);
      }
      return path;
    },
    close: () => handle.close(),
  };
}
