import { signInWithCustomToken } from '@/platform/authentication';
import type { Phone } from '../server/testServices';
import { actAs } from './actAs';

/** Like `actAs`, but also signed in to Firebase, for code that uses its databases. */
export async function signInAs(name?: string): Promise<Phone> {
  const phone = await actAs(name);
  await signInWithCustomToken(phone.session.firebaseToken ?? '');
  return phone;
}
