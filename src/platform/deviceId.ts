import { getSystemDeviceId } from './deviceInfo';
import { createUuid } from './ids';
import { keyValueStore } from './keyValueStore';

const KEY = 'device:id';

let deviceId: Promise<string> | undefined;
let created: string | undefined;

/** Identifies this device, or the installation where the system has no id for the device. */
export function getDeviceId(): Promise<string> {
  deviceId ??= readOrCreate().catch((error) => {
    deviceId = undefined;
    throw error;
  });
  return deviceId;
}

async function readOrCreate(): Promise<string> {
  // A stored id stays, because the server binds sessions to it.
  const known = (await keyValueStore.get(KEY)) || (await getSystemDeviceId().catch(() => null));
  if (known) return known;
  created ??= createUuid();
  // A phone without free space refuses to store it. The rider can sign in all the same, and the next call tries again.
  await keyValueStore.set(KEY, created).catch(() => {
    deviceId = undefined;
  });
  return created;
}
