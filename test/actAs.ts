import { connectSession } from '@/api/sessionConnection';
import { setCurrentUserId } from '@/core/currentUserId';
import type { Phone } from '../server/testServices';
import { localServices } from './localServices';

let count = 0;

/** Signs up a rider, for whom the application's requests speak from then on. Without a name it is another one each time. */
export async function actAs(name = `rider${++count}`): Promise<Phone> {
  const phone = await localServices.signUp(name);
  speakFor(phone);
  return phone;
}

/** For a test with several riders: the application's requests speak for this one from now on. */
export function speakFor(phone: Phone): void {
  setCurrentUserId(phone.id);
  connectSession({
    getRider: () => phone.id,
    getAccessToken: () => phone.session.accessToken,
    renewAccessToken: async () => null,
  });
}
