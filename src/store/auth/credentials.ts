import type { Credentials } from '@/api/session';
import { secureStore } from '@/platform/secureStore';

/** Must stay the same in every version, or an update would lose the stored credentials. */
const ENTRY = 'credentials';

/** Stores the rider's e-mail address and password for the next sign-in on this device. */
export const storeCredentials = ({ email, password }: Credentials): Promise<void> =>
  secureStore.set(ENTRY, JSON.stringify({ email, password }));

export const wipeCredentials = (): Promise<void> => secureStore.remove(ENTRY);

/** Rejects when no credentials are stored. */
export async function getStoredCredentials(): Promise<Credentials> {
  const entry = await secureStore.get(ENTRY);
  if (entry === null) throw new Error('No credentials are remembered');
  return JSON.parse(entry);
}
