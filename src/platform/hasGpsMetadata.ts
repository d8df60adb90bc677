import { openFile } from './randomAccessFile';

const toBytes = (text: string): readonly number[] => Array.from(text, (letter) => letter.charCodeAt(0));

/** The bytes with which a position begins, in each kind of metadata. */
const SIGNATURES = [
  // The entry of Exif data that leads to the position, in both byte orders.
  [0x25, 0x88, 4, 0, 1, 0, 0, 0],
  [0x88, 0x25, 0, 4, 0, 0, 0, 1],
  // "GPSLatitude" or "GPSLongitude" in XMP data.
  toBytes('GPSL'),
  // In some PNGs: Exif data as text, and compressed XMP data.
  toBytes('Raw profile type'),
  toBytes('XML:com.adobe.xmp\0\x01'),
];

/** Whether a picture may contain where it was taken. */
export async function hasGpsMetadata(path: string): Promise<boolean> {
  const file = await openFile(path);
  try {
    const bytes = await file.read(0, file.size);
    return SIGNATURES.some((signature) => includes(bytes, signature));
  } finally {
    file.close();
  }
}

function includes(bytes: Uint8Array, signature: readonly number[]): boolean {
  const [first = 0] = signature;
  for (let start = bytes.indexOf(first); start >= 0; start = bytes.indexOf(first, start + 1))
    if (signature.every((byte, index) => bytes[start + index] === byte)) return true;
  return false;
}
