import { connectSession } from '@/api/sessionConnection';
import { setCurrentUserId } from '@/core/currentUserId';
import type { Phone } from '../server/testServices';
import { localServices } from './localServices';

let count = 0;

/**
 * Signs up a rider and sends the application's requests in their name from then on. Without a name, each call signs
 * up another rider.
 */
export async function actAs(name = `rider${++count}`): Promise<Phone> {
  const phone = await localServices.signUp(name);
  switchRider(phone);
  return phone;
}

/** For a test with several riders: sends the application's requests in this one's name from now on. */
export function switchRider(phone: Phone): void {
  setCurrentUserId(phone.id);
  connectSession({
    getRiderId: () => phone.id,
    getAccessToken: () => phone.session.accessToken,
    refreshAccessToken: async () => null,
  });
}
