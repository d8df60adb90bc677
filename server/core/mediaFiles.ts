import type { Readable } from 'node:stream';
import { Refusal } from './http';

/** How many of a file's first bytes tell its kind. */
export const HEAD_BYTES = 12;

/** Which kind of picture or video a file is, going by its first bytes; nothing for every other file. */
export function mediaType(head: Buffer): string | null {
  const text = head.toString('latin1');
  if (text.startsWith('\xff\xd8\xff')) return 'image/jpeg';
  if (text.startsWith('\x89PNG')) return 'image/png';
  if (text.startsWith('GIF8')) return 'image/gif';
  if (text.startsWith('RIFF') && text.slice(8) === 'WEBP') return 'image/webp';
  if (text.startsWith('\x1aE\xdf\xa3')) return 'video/webm';
  if (text.slice(4, 8) !== 'ftyp') return null;
  const brand = text.slice(8);
  if (/^(hei|hev|mif|msf)/.test(brand)) return 'image/heic';
  if (brand === 'avif') return 'image/avif';
  return brand === 'qt  ' ? 'video/quicktime' : 'video/mp4';
}

/** Passes on a picture or a video of the `expected` type, and refuses everything else and what is too large. */
export async function* mediaOnly(
  content: Readable,
  { expected, maxBytes }: { readonly expected: string; readonly maxBytes: number },
): AsyncGenerator<Buffer> {
  const [family = ''] = expected.match(/^(image|video)\//) ?? [];
  let head: Buffer | null = Buffer.alloc(0);
  let size = 0;
  // The request has to stay open for the refusal to reach whoever sends.
  for await (const piece of content.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
    size += piece.length;
    if (size > maxBytes) throw new Refusal(413, 'too_large');
    if (!head) {
      yield piece;
      continue;
    }
    head = Buffer.concat([head, piece]);
    if (head.length < HEAD_BYTES) continue;
    if (!mediaType(head.subarray(0, HEAD_BYTES))?.startsWith(family)) break;
    yield head;
    head = null;
  }
  if (head) throw new Refusal(415, 'unsupported_media');
}
