import type { Credentials } from '@/api/session';
import { secureStore } from '@/platform/secureStore';

/** The same in every version, so that an update forgets nobody. */
const ENTRY = 'credentials';

/** Remembers what a rider signs in with, for the next time on this device. */
export const storeCredentials = ({ email, password }: Credentials): Promise<void> =>
  secureStore.set(ENTRY, JSON.stringify({ email, password }));

export const wipeCredentials = (): Promise<void> => secureStore.remove(ENTRY);

/** Rejects when nothing is remembered. */
export async function getStoredCredentials(): Promise<Credentials> {
  const entry = await secureStore.get(ENTRY);
  if (entry === null) throw new Error('No credentials are remembered');
  return JSON.parse(entry);
}
