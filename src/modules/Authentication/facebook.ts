import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { crashReports } from '@/platform/crashReports';
import { type FacebookToken, facebookLogin } from '@/platform/facebookLogin';
import { getTrackingTransparencyPermission } from '@/shared/permissions';

const PERMISSIONS = ['public_profile', 'email', 'user_friends'];

const login = Analytics.logEvent(Prefixes.LOGIN);

/** On iPhones, Facebook's sign-in needs the tracking permission: asks for it, unless the rider has answered before. */
export const requestFacebookPermission = async (): Promise<boolean> =>
  !facebookLogin.needsTracking || (await getTrackingTransparencyPermission());

/** Signs in to Facebook. Returns nothing when the rider cancels. */
export async function signInToFacebook(): Promise<FacebookToken | undefined> {
  login.fb_start().send();
  addBreadcrumb('Login with facebook started');
  // Another rider may still be signed in to Facebook on this phone.
  await facebookLogin
    .logOut()
    .catch(() => addBreadcrumb('Failed to log out of facebook via LoginManager before logging in again'));

  const result = await facebookLogin.logIn(PERMISSIONS).catch((error) => void logger.error(error));
  if (!result) {
    logger.log('Login with facebook ended without a result');
    login.fb_page_no_result().send();
    return undefined;
  }
  if (result.isCancelled) {
    logger.log('Login with facebook cancelled');
    login.cancelled().sendWithParameters({ method: 'facebook' });
    login.fb_page_cancel().send();
    return undefined;
  }

  const token = await getFreshToken();
  addBreadcrumb('Login with facebook completing...', { expired: isTokenExpired(token) });
  login.fb_page_success().send();
  return token;
}

async function getFreshToken(): Promise<FacebookToken> {
  const token = await facebookLogin.getCurrentAccessToken();
  if (!token) throw new Error('Facebook gave no access token.');
  if (!isTokenExpired(token)) return token;
  addBreadcrumb('Received an expired token from facebook SDK (AccessToken.getCurrentAccessToken) on login');
  login.fb_page_refresh_token().send();
  return facebookLogin.refreshCurrentAccessToken();
}

/** Some tokens never expire. */
export const isTokenExpired = ({ expirationTime }: FacebookToken) =>
  expirationTime > 0 && expirationTime <= Date.now();

/** For a sign-in to Brumo that was cancelled or has failed: the rider must not stay signed in to Facebook. */
export function signOutOfFacebook(): void {
  facebookLogin.logOut().catch(logger.warn);
}

const addBreadcrumb = (message: string, data?: Readonly<Record<string, unknown>>) =>
  crashReports.addBreadcrumb({ category: 'login', level: 'info', message, data });
