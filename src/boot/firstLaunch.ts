import { keyValueStore } from '@/platform/keyValueStore';

const LAUNCHED_BEFORE = 'branch__has_launched_before';

/** False until `rememberLaunch`, which the first start after an installation calls. */
export const hasLaunchedBefore = async () => (await keyValueStore.get(LAUNCHED_BEFORE)) !== null;

export const rememberLaunch = () => keyValueStore.set(LAUNCHED_BEFORE, 'true');
