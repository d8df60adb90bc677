import { secureRandom } from './secureRandom';

const randomBytes = (count: number) => [...secureRandom.getRandomValues(new Uint8Array(count))];

/** A random UUID of version 4. */
export function createUuid(): string {
  const hex = randomBytes(16)
    .map((byte) => byte.toString(16).padStart(2, '0'))
    .join('');
  const variant = '89ab'.charAt(Number.parseInt(hex.charAt(16), 16) % 4);
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `4${hex.slice(13, 16)}`,
    variant + hex.slice(17, 20),
    hex.slice(20),
  ].join('-');
}

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_-';

/** 21 random URL-safe characters: as unlikely to collide as a UUID, but shorter. */
export function createShortId(): string {
  return randomBytes(21)
    .map((byte) => LETTERS.charAt(byte % 64))
    .join('');
}
