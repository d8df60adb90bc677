import { pushMessages } from '@/platform/pushMessages';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';

/** Tells the server under which token push messages reach the rider here. */
export async function registerDevice(riderId: string): Promise<string> {
  const token = await pushMessages.getToken();
  await realtimeDatabase.set(databasePath('users', riderId, 'config', 'instanceId'), token);
  return token;
}
