import { type ByteFile, openByteFile, type Patch } from './byteFile';

/**
 * Removes from a film where it was recorded, and everything else that a player doesn't need. Resolves with the film's
 * path. Only knows MP4 and QuickTime, in which phones and action cameras record; other films stay as they are.
 */
export async function removePosition(path: string): Promise<string> {
  const file = await openByteFile(path);
  try {
    const film = await readBox(file, { type: 'file', start: 0, content: 0, end: file.size });
    const isKnown = film.boxes.some(({ type }) => type === 'moov');
    return await file.overwrite(isKnown ? [...eraseBoxes(film), ...(await eraseTracks(file, film))] : []);
  } finally {
    file.close();
  }
}

/** These films consist of boxes, some of which contain others. */
interface Frame {
  readonly type: string;
  readonly start: number;
  /** Where the header ends. */
  readonly content: number;
  readonly end: number;
}
interface Box extends Frame {
  readonly boxes: readonly Box[];
}

/**
 * What each box contains that players need. Cameras write the position into other boxes, each maker in their own way.
 */
const NEEDED: Readonly<Record<string, readonly string[]>> = {
  file: ['ftyp', 'styp', 'moov', 'mdat', 'moof', 'mfra', 'sidx', 'ssix', 'pdin', 'wide'],
  moov: ['mvhd', 'trak', 'mvex', 'iods', 'pssh', 'cmov', 'rmra'],
  trak: ['tkhd', 'edts', 'tref', 'trgr', 'mdia', 'tapt', 'load'],
  mdia: ['mdhd', 'hdlr', 'minf', 'elng'],
};
const CONTAINERS = [...Object.keys(NEEDED), 'minf', 'stbl'];

/** Turns what is not needed into free space, which players skip. */
function eraseBoxes({ type: parent, boxes }: Box): readonly Patch[] {
  return boxes.flatMap((box) => {
    if (!NEEDED[parent] || NEEDED[parent].includes(box.type)) return eraseBoxes(box);
    return [{ start: box.start + 4, bytes: FREE }, ...erase(box.content, box.end)];
  });
}

/**
 * Erases tracks that are neither seen nor heard: action cameras have one with a position for each second. The tracks'
 * contents take turns in the file, and each part ends where the next one starts.
 */
async function eraseTracks(file: ByteFile, film: Box): Promise<readonly Patch[]> {
  const erased = new Set<number>();
  const borders = film.boxes.map(({ end }) => end);
  for (const media of find([film], 'moov', 'trak', 'mdia')) {
    const [handler] = find([media], 'hdlr');
    const kind = handler && toText(await file.read(handler.content + 8, 4));
    for (const start of await readPlaces(file, media)) {
      borders.push(start);
      if (kind !== 'vide' && kind !== 'soun') erased.add(start);
    }
  }
  if (erased.size === 0) return [];
  borders.sort((one, other) => one - other);
  return borders.flatMap((start, index) =>
    erased.has(start) ? erase(start, borders[index + 1] ?? start) : [],
  );
}

/** Where the parts of a track's content start. */
async function readPlaces(file: ByteFile, media: Box): Promise<readonly number[]> {
  const [short] = find([media], 'minf', 'stbl', 'stco');
  const [table = short] = find([media], 'minf', 'stbl', 'co64');
  if (!table) return [];
  const view = toView(await file.read(table.content, table.end - table.content));
  return Array.from({ length: view.getUint32(4) }, (_, index) =>
    table === short ? view.getUint32(8 + 4 * index) : getLong(view, 8 + 8 * index),
  );
}

const find = (boxes: readonly Box[], ...types: readonly string[]): readonly Box[] =>
  types.reduce(
    (found, type) => found.flatMap((box) => box.boxes.filter((inner) => inner.type === type)),
    boxes,
  );

async function readBox(file: ByteFile, frame: Frame): Promise<Box> {
  const boxes: Box[] = [];
  let start = CONTAINERS.includes(frame.type) ? frame.content : frame.end;
  while (start + 8 <= frame.end) {
    const header = await file.read(start, 16);
    const view = toView(header);
    const size = view.getUint32(0);
    const isLong = size === 1 && header.length === 16;
    const content = start + (isLong ? 16 : 8);
    const end = start + (isLong ? getLong(view, 8) : size);
    const isValid = end >= content && end <= frame.end;
    // A size of 0 stands for the rest. Some cameras also add data of their own at the end, without any box.
    const inner = { type: toText(header.slice(4, 8)), start, content, end: isValid ? end : frame.end };
    boxes.push(await readBox(file, inner));
    start = inner.end;
  }
  return { ...frame, boxes };
}

const FREE = new TextEncoder().encode('free');
const ZEROS = new Uint8Array(65_536);

function erase(start: number, end: number): readonly Patch[] {
  const patches: Patch[] = [];
  for (let place = start; place < end; place += ZEROS.length)
    patches.push({ start: place, bytes: ZEROS.subarray(0, end - place) });
  return patches;
}

const toText = (bytes: Uint8Array): string => String.fromCharCode(...bytes);
const toView = (bytes: Uint8Array): DataView =>
  new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
/** Without `BigInt`, which isn't needed below 9 petabytes. */
const getLong = (view: DataView, place: number): number =>
  view.getUint32(place) * 2 ** 32 + view.getUint32(place + 4);
