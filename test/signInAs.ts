import { signInWithCustomToken } from '@/platform/authentication';
import type { Phone } from '../server/testServices';
import { actAs } from './actAs';

/** As `actAs`, for what also reads or writes Firebase's databases. */
export async function signInAs(name?: string): Promise<Phone> {
  const phone = await actAs(name);
  await signInWithCustomToken(phone.session.firebaseToken ?? '');
  return phone;
}
