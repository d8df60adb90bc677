/** The number of bytes that `mediaType` needs. */
export const HEAD_BYTES = 12;

/** The media type of a picture or video, from its first bytes; `null` for every other file. */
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
