import { Platform } from 'react-native';
import { keyValueStore } from './keyValueStore';

/** With whatever else Facebook says of it: Brumo's server gets the whole record. */
export interface FacebookToken {
  readonly accessToken: string;
  /** In milliseconds since 1970. */
  readonly expirationTime: number;
}

export interface FacebookLogin {
  /** Whether nobody gets in who forbids that applications follow them. */
  readonly needsTracking: boolean;
  /** Gives nothing when Facebook did not say how the sign-in ended. */
  logIn(permissions: readonly string[]): Promise<{ isCancelled: boolean } | undefined>;
  logOut(): Promise<void>;
  /** Whether somebody may be signed in there. Facebook isn't asked: it would hear of riders who have nothing to do with it. */
  isInUse(): Promise<boolean>;
  getCurrentAccessToken(): Promise<FacebookToken | null>;
  refreshCurrentAccessToken(): Promise<FacebookToken>;
}

/** Stands on the device from the first sign-in until the next logout. Facebook's session, too, outlives the application's run. */
const IN_USE = 'facebook:inUse';

type FacebookSdk = typeof import('react-native-fbsdk-next');

let sdk: FacebookSdk | undefined;

/** Facebook hears of a rider only once they turn to it. */
function load(): FacebookSdk {
  if (!sdk) {
    sdk = require('react-native-fbsdk-next') as FacebookSdk;
    sdk.Settings.initializeSDK();
  }
  return sdk;
}

export const facebookLogin: FacebookLogin = {
  // Since iOS 17, whoever forbids it gets an access token that Facebook's own servers refuse.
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
    // On iOS that answers with something else than the new token.
    const token = await facebookLogin.getCurrentAccessToken();
    if (!token) throw new Error('Facebook gave no new access token.');
    return token;
  },
};
