import { Analytics, Prefixes } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { Paths } from '@/model/paths';
import type {
  AccountCreationConfig,
  Agreement,
  AppVersionMeta,
  EmailSignup,
  RefreshedSession,
  Session,
  SessionUser,
} from '@/model/records';
import { getAdvertisingId } from '@/platform/advertisingId';
import { getDeviceId } from '@/platform/deviceId';
import { deviceInfo } from '@/platform/deviceInfo';
import { type ActionResult, createAction } from './actions';
import { isUnanswered } from './command';
import { type HttpResponse, http, RequestFailure } from './http';
import { retryUnanswered } from './retryCommand';
import { v1ApiUrl, v2ApiUrl } from './urls';

export interface Credentials {
  readonly email: string;
  readonly password: string;
}

export async function authenticate(credentials: Credentials): Promise<Session> {
  const login = Analytics.logEvent(Prefixes.LOGIN);
  login.request().sendWithParameters({ method: 'email' });
  try {
    const deviceId = await getDeviceId();
    return await openPost(v1ApiUrl + Paths.AUTH, { ...credentials, deviceId });
  } catch (error) {
    login.failed().sendWithParameters({ method: 'email' });
    throw error;
  }
}

/** Who comes from Facebook for the first time accepts the terms before there is an account. */
export interface TermsRequired {
  readonly termsRequired: true;
  readonly data: { readonly name?: string; readonly email?: string };
}

type FacebookAnswer = (Session & { readonly termsRequired?: false }) | TermsRequired;

export async function loginWithFacebook(token: string): Promise<FacebookAnswer> {
  const login = Analytics.logEvent(Prefixes.LOGIN);
  login.request().sendWithParameters({ method: 'facebook' });
  login.fb_server_request().send();
  try {
    const deviceId = await getDeviceId();
    const answer = await openPost<FacebookAnswer>(v2ApiUrl + Paths.FACEBOOK_LOGIN, {
      token,
      deviceId,
    });
    login.fb_server_request_success().send();
    return answer;
  } catch (error) {
    login.failed().sendWithParameters({ method: 'facebook' });
    login.fb_server_request_failure().sendWithParameters({ error: error instanceof Error ? error.name : '' });
    throw error;
  }
}

export interface AppleSignup {
  readonly nonce: string;
  readonly identityToken: string | null;
  readonly userDetails: {
    readonly email: string | null;
    readonly fullName: { readonly givenName: string | null; readonly familyName: string | null } | null;
    readonly realUserStatus: number;
    readonly appleUserId: string;
  };
}

type AppleAnswer = (Session & { readonly payload?: null }) | { readonly payload: Session };

/** Signs in whom Apple vouches for, with a new account if they have none. */
export async function registerWithApple(params: AppleSignup): Promise<AppleAnswer> {
  Analytics.logEvent(Prefixes.LOGIN).request().sendWithParameters({ method: 'apple' });
  return openPost(v2ApiUrl + Paths.APPLE_REGISTER, { ...(await accountCreationConfig()), ...params });
}

export type FacebookSignup = Pick<EmailSignup, 'version' | 'termsOfServiceAgreement' | 'marketingAgreements'>;

export async function signupWithFacebook(token: string, params: FacebookSignup): Promise<Session> {
  Analytics.logEvent(Prefixes.ACCOUNT).create().send();
  return openPost(v2ApiUrl + Paths.FACEBOOK_SIGNUP, { ...(await accountCreationConfig()), ...params, token });
}

export async function createAccount(
  params: Omit<EmailSignup, keyof AccountCreationConfig>,
): Promise<Session> {
  Analytics.logEvent(Prefixes.ACCOUNT).create().send();
  return openPost(v1ApiUrl + Paths.USERS, { ...params, ...(await accountCreationConfig()) });
}

/** Sends that by which a rider gets in, whoever was signed in before, and gives the answer. */
async function openPost<Answer>(url: string, body: object): Promise<Answer> {
  const { data } = await http.post<Answer>(url, body, { isOpen: true });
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

/** The renewals that are under way, by the token that pays for them. */
const renewals = new Map<string, Promise<RefreshedSession>>();

/**
 * Buys a new access token; those who ask for it at the same time share one request. When the server refuses, the session
 * is over (`isRefusal`). After any other failure it may be tried again with the same token.
 */
export function refreshToken(refresh_token: string): Promise<RefreshedSession> {
  const renewal =
    renewals.get(refresh_token) ?? renew(refresh_token).finally(() => renewals.delete(refresh_token));
  renewals.set(refresh_token, renewal);
  return renewal;
}

async function renew(refresh_token: string): Promise<RefreshedSession> {
  const body = { refresh_token, deviceId: await getDeviceId() };
  const answer = await openPost<Partial<RefreshedSession> | undefined>(v1ApiUrl + Paths.REFRESH_TOKEN, body);
  // Others answer too, such as a café's network that wants its own sign-in first.
  if (!answer?.accessToken || !answer.refreshToken) throw new Error('Failed to retrive refresh token');
  return answer as RefreshedSession;
}

/** Whether the server itself turns a session or a password down. No connection, a time-out or a fault of the server does not. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof RequestFailure && [401, 403].includes(error.response?.status ?? 0);

/** `onSend` is called before each try: from then on the account may be gone, whether or not we hear of it. */
export function deleteAccount(user: SessionUser, onSend: () => void): Promise<void> {
  // Whoever leaves is not known by their address any more.
  const { email: _, ...account } = user;
  Analytics.logEvent(Prefixes.ACCOUNT).delete().sendWithParameters(account);
  let mayBeGone = false;
  return retryUnanswered(async () => {
    onSend();
    try {
      await http.delete(v1ApiUrl + Paths.ACCOUNT, { data: user });
    } catch (error) {
      // Whom the server does not know any more is deleted.
      if (mayBeGone && isRefusal(error)) return;
      mayBeGone ||= isUnanswered(error) && !isRefusal(error);
      throw error;
    }
  });
}

/** The answer's `message` tells the rider what happens next. */
export function requestPasswordReset(data: { email: string }): Promise<HttpResponse<{ message: string }>> {
  Analytics.logEvent(Prefixes.FORGOT_PASSWORD).send();
  return http.put(`${v1ApiUrl}${Paths.USERS}/requestPasswordReset`, data, { isOpen: true });
}

export interface PasswordChange {
  readonly password: string;
  readonly newPassword: string;
}

export function requestUpdatePassword(params: PasswordChange): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.ACCOUNT).update_password().send();
  return createAction(ActionTypes.UPDATE_PASSWORD, params);
}

const flag = (name: string) => `${v1ApiUrl}${Paths.PROFILE}/${name}`;

export function checkInAppVersion(appVersionMeta: AppVersionMeta): Promise<HttpResponse<void>> {
  return http.put(flag('checkInAppVersion'), { appVersionMeta });
}

export function hasViewedTutorial(): Promise<HttpResponse<void>> {
  return http.put(flag('hasViewedTutorial'));
}

export function termsOfServiceAgreement(payload: Agreement): Promise<HttpResponse<void>> {
  return http.put(flag('termsOfServiceAgreement'), { payload });
}

export function toggleMarketingOption(payload: Agreement): Promise<HttpResponse<void>> {
  return http.put(flag('marketingOption'), { payload });
}
