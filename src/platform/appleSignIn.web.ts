import type { AppleAccount, AppleSignIn } from './appleSignIn';
import { PlatformFailure } from './failure';
import { createShortId } from './ids';
import { choosePerson, requestLocalService } from './localAccounts';

export const appleSignIn: AppleSignIn = {
  isSupported: true,
  async request() {
    const person = await choosePerson('Apple');
    if (!person) throw new PlatformFailure('cancelled', 'The rider cancelled the sign-in with Apple.');
    return requestLocalService<AppleAccount>('appleid.apple.com/auth/authorize', {
      ...person,
      nonce: createShortId(),
    });
  },
};
