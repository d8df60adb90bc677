import type { RandomAccessFile } from './randomAccessFile';

/** MP4 and QuickTime videos consist of boxes, some of which contain others. */
export interface Box extends Frame {
  readonly boxes: readonly Box[];
}

interface Frame {
  readonly type: string;
  readonly start: number;
  /** Where the header ends. */
  readonly content: number;
  readonly end: number;
}

const CONTAINERS = ['file', 'moov', 'trak', 'mdia', 'minf', 'stbl'];

/** Reads the boxes of a whole video, but not what they hold. In a file of another kind there is no box "moov". */
export const readMp4 = (file: RandomAccessFile): Promise<Box> =>
  readBox(file, { type: 'file', start: 0, content: 0, end: file.size });

/** The boxes at the end of this path of types. */
export const findBoxes = (box: Box, ...types: readonly string[]): readonly Box[] =>
  types.reduce<readonly Box[]>(
    (found, type) => found.flatMap(({ boxes }) => boxes.filter((inner) => inner.type === type)),
    [box],
  );

async function readBox(file: RandomAccessFile, frame: Frame): Promise<Box> {
  const boxes: Box[] = [];
  let start = CONTAINERS.includes(frame.type) ? frame.content : frame.end;
  while (start + 8 <= frame.end) {
    const header = await file.read(start, 16);
    const view = toView(header);
    const size = view.getUint32(0);
    const isLong = size === 1 && header.length === 16;
    const content = start + (isLong ? 16 : 8);
    const end = start + (isLong ? getUint64(view, 8) : size);
    const isValid = end >= content && end <= frame.end;
    // A size of 0 stands for the rest. Some cameras also add data of their own at the end, without any box.
    const inner = { type: toText(header.slice(4, 8)), start, content, end: isValid ? end : frame.end };
    boxes.push(await readBox(file, inner));
    start = inner.end;
  }
  return { ...frame, boxes };
}

export const toText = (bytes: Uint8Array): string => String.fromCharCode(...bytes);
export const toView = (bytes: Uint8Array): DataView =>
  new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
/** Without `BigInt`, which isn't needed below 9 petabytes. */
export const getUint64 = (view: DataView, offset: number): number =>
  view.getUint32(offset) * 2 ** 32 + view.getUint32(offset + 4);
