import { createUuid } from './ids';
import { keyValueStore } from './keyValueStore';

const KEY = 'device:id';

let known: Promise<string> | undefined;

/** Identifies this installation. The id stays the same until the application is removed. */
export function getDeviceId(): Promise<string> {
  known ??= readOrMake().catch((error) => {
    known = undefined;
    throw error;
  });
  return known;
}

async function readOrMake(): Promise<string> {
  const kept = await keyValueStore.get(KEY);
  if (kept) return kept;
  const made = createUuid();
  await keyValueStore.set(KEY, made);
  return made;
}
