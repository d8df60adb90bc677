import { keyValueStore } from '@/platform/keyValueStore';
import { wipeCredentials } from '@/store/auth/credentials';

const LAUNCHED_BEFORE = 'branch__has_launched_before';

/** False until `completeInstallation`, which the first start after an installation calls. */
export const hasLaunchedBefore = async () => (await keyValueStore.get(LAUNCHED_BEFORE)) !== null;

/**
 * iPhones keep the secure store when the application is deleted. Its next rider may be somebody else, who must not find
 * the remembered password. A session that is left there is already ignored.
 */
export async function completeInstallation(): Promise<void> {
  await wipeCredentials();
  await keyValueStore.set(LAUNCHED_BEFORE, 'true');
}
