import { requireNativeModule } from 'expo';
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

/** Brumo's own native module for iPhones, in `modules/facebook`. */
interface FacebookModule {
  start(): Promise<void>;
}

type FacebookSdk = typeof import('react-native-fbsdk-next');

/** Starts the SDK on first use, so that Facebook gets no data about riders who don't use it. */
async function start(): Promise<FacebookSdk> {
  if (Platform.OS === 'ios') await requireNativeModule<FacebookModule>('Facebook').start();
  const sdk = require('react-native-fbsdk-next') as FacebookSdk;
  if (Platform.OS !== 'ios') sdk.Settings.initializeSDK();
  return sdk;
}

let starting: Promise<FacebookSdk> | undefined;

function load(): Promise<FacebookSdk> {
  starting ??= start();
  return starting;
}

export const facebookLogin: FacebookLogin = {
  // Since iOS 17, riders who refused tracking get an access token that Facebook's servers reject.
  needsTracking: Platform.OS === 'ios' && Number.parseInt(Platform.Version, 10) >= 17,
  async logIn(permissions) {
    await keyValueStore.set(IN_USE, 'true');
    const { LoginManager } = await load();
    const result = await LoginManager.logInWithPermissions([...permissions]);
    return result && { isCancelled: result.isCancelled };
  },
  async logOut() {
    const { LoginManager } = await load();
    LoginManager.logOut();
    await keyValueStore.remove(IN_USE);
  },
  isInUse: async () => (await keyValueStore.get(IN_USE)) !== null,
  async getCurrentAccessToken() {
    if (!(await facebookLogin.isInUse())) return null;
    const { AccessToken } = await load();
    const token = await AccessToken.getCurrentAccessToken();
    return token && { ...token };
  },
  async refreshCurrentAccessToken() {
    const { AccessToken } = await load();
    await AccessToken.refreshCurrentAccessTokenAsync();
    // On iOS the refresh doesn't return the new token.
    const token = await facebookLogin.getCurrentAccessToken();
    if (!token) throw new Error('Facebook gave no new access token.');
    return token;
  },
};
