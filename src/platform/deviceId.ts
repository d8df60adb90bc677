import { createUuid } from './ids';
import { keyValueStore } from './keyValueStore';

const KEY = 'device:id';

let deviceId: Promise<string> | undefined;
let created: string | undefined;

/** Identifies this installation. The id stays the same until the application is removed. */
export function getDeviceId(): Promise<string> {
  deviceId ??= readOrCreate().catch((error) => {
    deviceId = undefined;
    throw error;
  });
  return deviceId;
}

async function readOrCreate(): Promise<string> {
  const stored = await keyValueStore.get(KEY);
  if (stored) return stored;
  created ??= createUuid();
  // A phone without free space refuses to store it. The rider can sign in all the same, and the next call tries again.
  await keyValueStore.set(KEY, created).catch(() => {
    deviceId = undefined;
  });
  return created;
}
