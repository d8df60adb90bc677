import { useEffect, useState } from 'react';
import type { Credentials } from '@/api/session';
import { getStoredCredentials } from '@/store/auth/credentials';

/** What the rider signed in with last time. Empty until it is read, and where nothing is remembered. */
export function useStoredCredentials(): Partial<Credentials> {
  const [credentials, setCredentials] = useState<Partial<Credentials>>({});
  useEffect(() => {
    // Whoever isn't remembered types.
    getStoredCredentials().then(setCredentials, () => {});
  }, []);
  return credentials;
}
