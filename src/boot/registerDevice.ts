import { pushMessages } from '@/platform/pushMessages';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';

/** Stores the device's push token on the server. */
export async function registerDevice(riderId: string): Promise<string> {
  const token = await pushMessages.getToken();
  await realtimeDatabase.set(databasePath('users', riderId, 'config', 'instanceId'), token);
  return token;
}
