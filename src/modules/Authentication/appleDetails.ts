import { get, persist } from '@/core/jsonStore';
import { logger } from '@/core/logger';
import type { AppleAccount } from '@/platform/appleSignIn';
import { keyValueStore } from '@/platform/keyValueStore';

type AppleDetails = Pick<AppleAccount, 'email' | 'fullName'>;

const keyOf = (user: string) => `apple:details:${user}`;

/**
 * Returns the rider's name and e-mail address. Apple sends them only with the first sign-in, which may then fail on
 * Brumo's server. So this stores them for the next attempt.
 */
export async function saveOrRestoreAppleDetails({
  user,
  email,
  fullName,
}: AppleAccount): Promise<AppleDetails> {
  const received = { email, fullName };
  const hasDetails = email || fullName?.givenName || fullName?.familyName;
  if (!hasDetails) return ((await get(keyOf(user))) as AppleDetails | null) ?? received;
  await persist(keyOf(user), received);
  return received;
}

/** Called once the server has accepted the rider. */
export function deleteAppleDetails(user: string): void {
  keyValueStore.remove(keyOf(user)).catch(logger.warn);
}
