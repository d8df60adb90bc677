import { connectSession } from '@/api/asker';
import { setCurrentUserId } from '@/core/currentUserId';
import type { Phone } from '../server/testServices';
import { localServices } from './localServices';

/** Signs up a rider, for whom the application's requests speak from then on. */
export async function actAs(name: string): Promise<Phone> {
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
