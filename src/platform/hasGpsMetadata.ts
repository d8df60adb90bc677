import { openFile } from './randomAccessFile';

const toBytes = (text: string): readonly number[] => Array.from(text, (letter) => letter.charCodeAt(0));

/** How a position begins, in every format of pictures. */
const SIGNS = [
  // The entry of Exif data that leads to the position, in both byte orders.
  [0x25, 0x88, 4, 0, 1, 0, 0, 0],
  [0x88, 0x25, 0, 4, 0, 0, 0, 1],
  // "GPSLatitude" or "GPSLongitude" in XMP data.
  toBytes('GPSL'),
  // In some PNGs: Exif data as text, and compressed XMP data.
  toBytes('Raw profile type'),
  toBytes('XML:com.adobe.xmp\0\x01'),
];

/** Whether a picture may tell where it was taken. */
export async function hasGpsMetadata(path: string): Promise<boolean> {
  const file = await openFile(path);
  try {
    const bytes = await file.read(0, file.size);
    return SIGNS.some((sign) => includes(bytes, sign));
  } finally {
    file.close();
  }
}

function includes(bytes: Uint8Array, sign: readonly number[]): boolean {
  const [first = 0] = sign;
  for (let place = bytes.indexOf(first); place >= 0; place = bytes.indexOf(first, place + 1))
    if (sign.every((byte, index) => bytes[place + index] === byte)) return true;
  return false;
}
