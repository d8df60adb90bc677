import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/** Hashing blocks the server, since commands are synchronous: this cost takes about ten milliseconds. */
const COST = { N: 4096 };
const KEY_BYTES = 32;

/** The stored form of a password: a random salt and the hash, separated by a dot. */
export function hashPassword(password: string): string {
  const salt = randomBytes(16).toString('base64url');
  return `${salt}.${hash(password, salt).toString('base64url')}`;
}

export function checkPassword(password: string, stored: string): boolean {
  const [salt = '', expected = ''] = stored.split('.');
  const known = Buffer.from(expected, 'base64url');
  return known.length === KEY_BYTES && timingSafeEqual(hash(password, salt), known);
}

const hash = (password: string, salt: string) => scryptSync(password, salt, KEY_BYTES, COST);
