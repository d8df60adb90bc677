import type { Credentials } from '@/api/session';
import { logger } from '@/core/logger';
import { storeCredentials, wipeCredentials } from '@/store/auth/credentials';

export interface RememberedCredentials extends Credentials {
  readonly rememberMe: boolean;
}

/** Does what the rider asked for, once the server has accepted the credentials. Nobody is kept waiting for it. */
export function rememberOrForget({ email, password, rememberMe }: RememberedCredentials): void {
  const done = rememberMe ? storeCredentials({ email, password }) : wipeCredentials();
  done.catch((error) => logger.warn(error));
}
