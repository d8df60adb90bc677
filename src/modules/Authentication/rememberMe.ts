import type { Credentials } from '@/api/session';
import { logger } from '@/core/logger';
import { storeCredentials, wipeCredentials } from '@/store/auth/credentials';

export interface RememberedCredentials extends Credentials {
  readonly rememberMe: boolean;
}

/** Stores or deletes the credentials, as the rider chose. Runs in the background after a successful sign-in. */
export function rememberOrForget({ email, password, rememberMe }: RememberedCredentials): void {
  const update = rememberMe ? storeCredentials({ email, password }) : wipeCredentials();
  update.catch(logger.warn);
}
