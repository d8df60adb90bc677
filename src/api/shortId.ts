import { createUuid } from '@/platform/ids';

/** A random id of 22 characters that can stand in addresses and database paths: a UUID, written shorter. */
export default function shortId(): string {
  const bytes = createUuid().replaceAll('-', '').match(/../g) ?? [];
  const binary = bytes.map((byte) => String.fromCharCode(Number.parseInt(byte, 16))).join('');
  return btoa(binary).replaceAll('+', '~').replaceAll('/', '_').replaceAll('=', '');
}
