import { type Box, findBoxes, getUint64, readMp4, toText, toView } from './mp4Boxes';
import { openFile, type Patch, type RandomAccessFile } from './randomAccessFile';

/**
 * Removes from a video where it was recorded, and everything else that a player doesn't need. Resolves with the video's
 * path. Only knows MP4 and QuickTime, in which phones and action cameras record; other videos stay as they are.
 */
export async function removeVideoMetadata(path: string): Promise<string> {
  const file = await openFile(path);
  try {
    const video = await readMp4(file);
    const isKnown = video.boxes.some(({ type }) => type === 'moov');
    return await file.overwrite(isKnown ? [...eraseBoxes(video), ...(await eraseTracks(file, video))] : []);
  } finally {
    file.close();
  }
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
async function eraseTracks(file: RandomAccessFile, video: Box): Promise<readonly Patch[]> {
  const erased = new Set<number>();
  const boundaries = video.boxes.map(({ end }) => end);
  for (const media of findBoxes(video, 'moov', 'trak', 'mdia')) {
    const [handler] = findBoxes(media, 'hdlr');
    const kind = handler && toText(await file.read(handler.content + 8, 4));
    for (const start of await readChunkOffsets(file, media)) {
      boundaries.push(start);
      if (kind !== 'vide' && kind !== 'soun') erased.add(start);
    }
  }
  if (erased.size === 0) return [];
  boundaries.sort((one, other) => one - other);
  return boundaries.flatMap((start, index) =>
    erased.has(start) ? erase(start, boundaries[index + 1] ?? start) : [],
  );
}

/** Where the parts of a track's content start. */
async function readChunkOffsets(file: RandomAccessFile, media: Box): Promise<readonly number[]> {
  const [short] = findBoxes(media, 'minf', 'stbl', 'stco');
  const [table = short] = findBoxes(media, 'minf', 'stbl', 'co64');
  if (!table) return [];
  const view = toView(await file.read(table.content, table.end - table.content));
  return Array.from({ length: view.getUint32(4) }, (_, index) =>
    table === short ? view.getUint32(8 + 4 * index) : getUint64(view, 8 + 8 * index),
  );
}

const FREE = new TextEncoder().encode('free');
const ZEROS = new Uint8Array(65_536);

function erase(start: number, end: number): readonly Patch[] {
  const patches: Patch[] = [];
  for (let position = start; position < end; position += ZEROS.length)
    patches.push({ start: position, bytes: ZEROS.subarray(0, end - position) });
  return patches;
}
