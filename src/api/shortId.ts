import { createUuid } from '@/platform/ids';

/** A random id of 22 characters, valid in addresses and database paths: a UUID in a shorter form. */
export default function shortId(): string {
  const bytes = createUuid().replaceAll('-', '').match(/../g) ?? [];
  const binary = bytes.map((byte) => String.fromCharCode(Number.parseInt(byte, 16))).join('');
  return btoa(binary).replaceAll('+', '~').replaceAll('/', '_').replaceAll('=', '');
}
