import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { Paths } from '@/model/paths';
import type {
  AccountCreationConfig,
  AppVersionMeta,
  EmailSignup,
  RefreshedSession,
  SessionUser,
  SignInResult,
} from '@/model/records';
import { getAdvertisingId } from '@/platform/advertisingId';
import { crashReports } from '@/platform/crashReports';
import { getDeviceId } from '@/platform/deviceId';
import { deviceInfo } from '@/platform/deviceInfo';
import { type ActionResult, createAction } from './actions';
import { isOutcomeUnknown } from './command';
import { type HttpResponse, http, statusOf } from './http';
import { retryBriefly } from './retries';
import { v1ApiUrl, v2ApiUrl } from './urls';

export interface Credentials {
  readonly email: string;
  readonly password: string;
}

export async function authenticate(credentials: Credentials): Promise<SignInResult> {
  const login = Analytics.logEvent(Prefixes.LOGIN);
  login.request().sendWithParameters({ method: 'email' });
  try {
    const deviceId = await getDeviceId();
    return await postAnonymously(v1ApiUrl + Paths.AUTH, { ...credentials, deviceId });
  } catch (error) {
    login.failed().sendWithParameters({ method: 'email' });
    throw error;
  }
}

/**
 * The response to a rider's first sign-in with Facebook: they have to accept the terms before the account is created.
 */
export interface TermsRequired {
  readonly termsRequired: true;
  readonly data: { readonly name?: string; readonly email?: string };
}

type FacebookResponse = (SignInResult & { readonly termsRequired?: false }) | TermsRequired;

export async function loginWithFacebook(token: string): Promise<FacebookResponse> {
  const login = Analytics.logEvent(Prefixes.LOGIN);
  login.request().sendWithParameters({ method: 'facebook' });
  login.fb_server_request().send();
  try {
    const deviceId = await getDeviceId();
    const response = await postAnonymously<FacebookResponse>(v2ApiUrl + Paths.FACEBOOK_LOGIN, {
      token,
      deviceId,
    });
    login.fb_server_request_success().send();
    return response;
  } catch (error) {
    logger.tag('facebook login error').log(error);
    login.failed().sendWithParameters({ method: 'facebook' });
    login.fb_server_request_failure().sendWithParameters({ error: error instanceof Error ? error.name : '' });
    throw error;
  }
}

interface AppleSignup {
  readonly nonce: string;
  readonly identityToken: string | null;
  readonly userDetails: {
    readonly email: string | null;
    readonly fullName: { readonly givenName: string | null; readonly familyName: string | null } | null;
    readonly realUserStatus: number;
    readonly appleUserId: string;
  };
}

type AppleResponse = (SignInResult & { readonly payload?: null }) | { readonly payload: SignInResult };

/** Signs in with Apple, and creates the account if there is none. */
export async function registerWithApple(params: AppleSignup): Promise<AppleResponse> {
  Analytics.logEvent(Prefixes.LOGIN).request().sendWithParameters({ method: 'apple' });
  logger.log('Starting register with apple:');
  return postAnonymously(v2ApiUrl + Paths.APPLE_REGISTER, { ...(await accountCreationConfig()), ...params });
}

export type FacebookSignup = Pick<EmailSignup, 'version' | 'termsOfServiceAgreement' | 'marketingAgreements'>;

export async function signupWithFacebook(token: string, params: FacebookSignup): Promise<SignInResult> {
  Analytics.logEvent(Prefixes.ACCOUNT).create().send();
  return postAnonymously(v2ApiUrl + Paths.FACEBOOK_SIGNUP, {
    ...(await accountCreationConfig()),
    ...params,
    token,
  });
}

export async function createAccount(
  params: Omit<EmailSignup, keyof AccountCreationConfig>,
): Promise<SignInResult> {
  Analytics.logEvent(Prefixes.ACCOUNT).create().send();
  return postAnonymously(v1ApiUrl + Paths.USERS, { ...params, ...(await accountCreationConfig()) });
}

/** Posts a sign-in or a sign-up, which belongs to no session. */
async function postAnonymously<Data>(url: string, body: object): Promise<Data> {
  const { data } = await http.post<Data>(url, body, { isAnonymous: true });
  return data;
}

async function accountCreationConfig(): Promise<AccountCreationConfig> {
  const config = configService.unsafeConfig();
  return {
    deviceId: await getDeviceId(),
    advertisingId: await getAdvertisingId().catch((error) => {
      logger.warn(error);
      return null;
    }),
    platform: deviceInfo.platformOs,
    colorMode: config.COLOR_MODE_INITIAL,
    eventLimits: { create: config.EVENT_LIMIT_CREATE, attend: config.EVENT_LIMIT_ATTEND },
    launchRailsVariant: config.LAUNCH_RAILS_VARIANT,
    launchRailsRevision: config.LAUNCH_RAILS_REVISION,
  };
}

/** The pending refreshes, by refresh token. */
const pendingRefreshes = new Map<string, Promise<RefreshedSession>>();

/**
 * Gets a new access token; simultaneous calls share one request. When the server refuses (`isRefreshRefused`), the
 * session is over. After any other failure the same token can be tried again.
 */
export function refreshToken(refresh_token: string): Promise<RefreshedSession> {
  const pending =
    pendingRefreshes.get(refresh_token) ??
    requestRefresh(refresh_token).finally(() => pendingRefreshes.delete(refresh_token));
  pendingRefreshes.set(refresh_token, pending);
  return pending;
}

/**
 * With the usual time limit: other requests wait for the refresh, and on a dead connection they would wait until the
 * rider restarts the application.
 */
async function requestRefresh(refresh_token: string): Promise<RefreshedSession> {
  const body = { refresh_token, deviceId: await getDeviceId() };
  const { status, data } = await http.post<Partial<RefreshedSession> | undefined>(
    v1ApiUrl + Paths.REFRESH_TOKEN,
    body,
    { isAnonymous: true },
  );
  // Never with the response itself, which contains tokens.
  crashReports.addBreadcrumb({ message: 'API.refreshToken()', data: { status } });
  if (!data?.accessToken && !data?.firebaseToken) throw new Error('Failed to retrive refresh token');
  // Without new tokens, the old ones stay valid.
  return { ...data, accessToken: data.accessToken ?? '', refreshToken: data.refreshToken || refresh_token };
}

/**
 * Whether the server itself rejected a session or a password, as opposed to a missing connection, a timeout or a
 * server error.
 */
export const isUnauthorized = (error: unknown): boolean => [401, 403].includes(statusOf(error));

/** `onSend` is called before each try: from then on the account may be deleted, even if there is no response. */
export function deleteAccount(user: SessionUser, onSend: () => void): Promise<void> {
  // Analytics must not keep the address of a rider who has deleted their account.
  const { email: _, ...account } = user;
  Analytics.logEvent(Prefixes.ACCOUNT).delete().sendWithParameters(account);
  let mayBeDeleted = false;
  return retryBriefly(async () => {
    onSend();
    try {
      await http.delete(v1ApiUrl + Paths.ACCOUNT, { data: user });
    } catch (error) {
      // The server rejects the session because an earlier try has deleted the account.
      if (mayBeDeleted && isUnauthorized(error)) return;
      mayBeDeleted ||= isOutcomeUnknown(error) && !isUnauthorized(error);
      throw error;
    }
  });
}

/** The response's `message` is for the rider and says what happens next. */
export function requestPasswordReset(data: { email: string }): Promise<HttpResponse<{ message: string }>> {
  Analytics.logEvent(Prefixes.FORGOT_PASSWORD).send();
  return http.put(`${v1ApiUrl}${Paths.USERS}/requestPasswordReset`, data, { isAnonymous: true });
}

interface PasswordChange {
  readonly password: string;
  readonly newPassword: string;
}

export function requestUpdatePassword(params: PasswordChange): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.ACCOUNT).update_password().send();
  return createAction(ActionTypes.UPDATE_PASSWORD, params);
}

const profileFlagUrl = (name: string) => `${v1ApiUrl}${Paths.PROFILE}/${name}`;

export function checkInAppVersion(appVersionMeta: AppVersionMeta): Promise<HttpResponse<void>> {
  return http.put(profileFlagUrl('checkInAppVersion'), { appVersionMeta });
}

export function hasViewedTutorial(): Promise<HttpResponse<void>> {
  return http.put(profileFlagUrl('hasViewedTutorial'));
}
