import { useEffect, useState } from 'react';
import type { Credentials } from '@/api/session';
import { getStoredCredentials } from '@/store/auth/credentials';

/** The credentials of the last sign-in. Empty while loading, and when the rider chose not to be remembered. */
export function useStoredCredentials(): Partial<Credentials> {
  const [credentials, setCredentials] = useState<Partial<Credentials>>({});
  useEffect(() => {
    // Without stored credentials, the fields stay empty.
    getStoredCredentials().then(setCredentials, () => {});
  }, []);
  return credentials;
}
