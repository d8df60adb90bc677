import { get, persist } from '@/core/jsonStore';
import { logger } from '@/core/logger';
import type { AppleAccount } from '@/platform/appleSignIn';
import { keyValueStore } from '@/platform/keyValueStore';

type AppleDetails = Pick<AppleAccount, 'email' | 'fullName'>;

const keyOf = (user: string) => `apple:details:${user}`;

/**
 * The rider's name and e-mail address. Apple sends them only with the first sign-in, which may then fail on Brumo's
 * server. So they are stored until `forgetAppleDetails`.
 */
export async function recallAppleDetails({ user, email, fullName }: AppleAccount): Promise<AppleDetails> {
  const told = { email, fullName };
  const isFirst = email || fullName?.givenName || fullName?.familyName;
  if (!isFirst) return ((await get(keyOf(user))) as AppleDetails | null) ?? told;
  await persist(keyOf(user), told);
  return told;
}

/** For a rider whom the server knows. */
export function forgetAppleDetails(user: string): void {
  keyValueStore.remove(keyOf(user)).catch((error) => logger.warn(error));
}
