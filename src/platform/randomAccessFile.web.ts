import type { openFile as OpenFile } from './randomAccessFile';

/** Browsers can't change a file. They make a new one from its parts, without reading them. */
export const openFile: typeof OpenFile = async (path) => {
  const file = await (await fetch(path)).blob();
  return {
    size: file.size,
    read: async (start, length) => new Uint8Array(await file.slice(start, start + length).arrayBuffer()),
    async overwrite(patches) {
      if (patches.length === 0) return path;
      const parts: BlobPart[] = [];
      let end = 0;
      for (const { start, bytes } of [...patches].sort((one, other) => one.start - other.start)) {
        parts.push(file.slice(end, start), new Uint8Array(bytes));
        end = start + bytes.length;
      }
      return URL.createObjectURL(new Blob([...parts, file.slice(end)], { type: file.type }));
    },
    close() {},
  };
};
