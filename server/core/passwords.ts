import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/** Commands are synchronous, so a hash may take some ten milliseconds and no more. */
const COST = { N: 4096 };
const KEY_BYTES = 32;

/** A password in the form in which it is stored: a salt of its own and the hash, parted by a dot. */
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
