import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { Platform } from 'react-native';
import { PlatformFailure } from './failure';
import { createShortId } from './ids';

export interface AppleAccount {
  /** The rider's id with Apple. */
  readonly user: string;
  /** Apple sends e-mail and name only with the first sign-in. */
  readonly email: string | null;
  readonly fullName: { readonly givenName: string | null; readonly familyName: string | null } | null;
  /** The identity token contains its SHA-256 hash, which ties the token to this one request. */
  readonly nonce: string;
  readonly identityToken: string | null;
  /** 0: cannot be said, 1: unknown, 2: likely a real person. */
  readonly realUserStatus: number;
}

export interface AppleSignIn {
  readonly isSupported: boolean;
  /** Rejects with a `PlatformFailure` "cancelled" when the rider changes their mind. */
  request(options: { requestedScopes: readonly ('email' | 'fullName')[] }): Promise<AppleAccount>;
}

const scopes = {
  email: AppleAuthenticationScope.EMAIL,
  fullName: AppleAuthenticationScope.FULL_NAME,
};

export const appleSignIn: AppleSignIn = {
  isSupported: Platform.OS === 'ios',
  async request({ requestedScopes }) {
    const nonce = createShortId();
    const hash = await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);
    try {
      const { user, email, fullName, identityToken, realUserStatus } = await signInAsync({
        requestedScopes: requestedScopes.map((scope) => scopes[scope]),
        nonce: hash,
      });
      return { user, email, fullName, nonce, identityToken, realUserStatus };
    } catch (error) {
      if (error instanceof Error && 'code' in error && error.code === 'ERR_REQUEST_CANCELED')
        throw new PlatformFailure('cancelled', 'The rider cancelled the sign-in with Apple.');
      throw error;
    }
  },
};
