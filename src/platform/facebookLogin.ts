import { Platform } from 'react-native';
import { keyValueStore } from './keyValueStore';

/** Contains further fields from Facebook, since Brumo's server gets the whole record. */
export interface FacebookToken {
  readonly accessToken: string;
  /** In milliseconds since 1970. */
  readonly expirationTime: number;
}

export interface FacebookLogin {
  /** Whether the sign-in fails for riders who refused tracking. */
  readonly needsTracking: boolean;
  /** Resolves with undefined when Facebook did not report the result. */
  logIn(permissions: readonly string[]): Promise<{ isCancelled: boolean } | undefined>;
  logOut(): Promise<void>;
  /**
   * Whether the rider may have a Facebook session. Doesn't contact Facebook, which must not learn of riders
   * who never used it.
   */
  isInUse(): Promise<boolean>;
  getCurrentAccessToken(): Promise<FacebookToken | null>;
  refreshCurrentAccessToken(): Promise<FacebookToken>;
}

/** Set from the first sign-in until the logout, since Facebook's session also survives a restart. */
const IN_USE = 'facebook:inUse';

type FacebookSdk = typeof import('react-native-fbsdk-next');

let sdk: FacebookSdk | undefined;

/** Initialised on first use, so that Facebook gets no data about riders who don't use it. */
function load(): FacebookSdk {
  if (!sdk) {
    sdk = require('react-native-fbsdk-next') as FacebookSdk;
    sdk.Settings.initializeSDK();
  }
  return sdk;
}

export const facebookLogin: FacebookLogin = {
  // Since iOS 17, riders who refused tracking get an access token that Facebook's servers reject.
  needsTracking: Platform.OS === 'ios' && Number.parseInt(Platform.Version, 10) >= 17,
  async logIn(permissions) {
    await keyValueStore.set(IN_USE, 'true');
    const result = await load().LoginManager.logInWithPermissions([...permissions]);
    return result && { isCancelled: result.isCancelled };
  },
  async logOut() {
    load().LoginManager.logOut();
    await keyValueStore.remove(IN_USE);
  },
  isInUse: async () => (await keyValueStore.get(IN_USE)) !== null,
  async getCurrentAccessToken() {
    const token = await load().AccessToken.getCurrentAccessToken();
    return token && { ...token };
  },
  async refreshCurrentAccessToken() {
    await load().AccessToken.refreshCurrentAccessTokenAsync();
    // On iOS the refresh doesn't return the new token.
    const token = await facebookLogin.getCurrentAccessToken();
    if (!token) throw new Error('Facebook gave no new access token.');
    return token;
  },
};
