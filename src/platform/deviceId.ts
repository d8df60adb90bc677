import { createUuid } from './ids';
import { keyValueStore } from './keyValueStore';

const KEY = 'device:id';

let known: Promise<string> | undefined;
let made: string | undefined;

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
  made ??= createUuid();
  // A phone without free space refuses to store it. The rider can sign in all the same, and the next call tries again.
  await keyValueStore.set(KEY, made).catch(() => {
    known = undefined;
  });
  return made;
}
