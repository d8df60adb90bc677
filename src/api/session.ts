import type { AxiosResponse } from 'axios';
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
import { crashReports } from '@/platform/crashReports';
import { getDeviceId } from '@/platform/deviceId';
import { deviceInfo } from '@/platform/deviceInfo';
import { type ActionResult, createAction } from './actions';
import { dedupe } from './dedupe';
import { http } from './http';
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
    const { data } = await http.post<Session>(v1ApiUrl + Paths.AUTH, { ...credentials, deviceId });
    return data;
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

export async function loginWithFacebook(token: string): Promise<Session | TermsRequired> {
  const login = Analytics.logEvent(Prefixes.LOGIN);
  login.request().sendWithParameters({ method: 'facebook' });
  login.fb_server_request().send();
  try {
    const deviceId = await getDeviceId();
    const { data } = await http.post<Session | TermsRequired>(v2ApiUrl + Paths.FACEBOOK_LOGIN, {
      token,
      deviceId,
    });
    login.fb_server_request_success().send();
    return data;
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

/** Signs in whom Apple vouches for, with a new account if they have none. */
export async function registerWithApple(params: AppleSignup): Promise<Session | { payload: Session }> {
  Analytics.logEvent(Prefixes.LOGIN).request().sendWithParameters({ method: 'apple' });
  const { data } = await http.post<Session | { payload: Session }>(v2ApiUrl + Paths.APPLE_REGISTER, {
    ...(await accountCreationConfig()),
    ...params,
  });
  return data;
}

export type FacebookSignup = Pick<EmailSignup, 'version' | 'termsOfServiceAgreement' | 'marketingAgreements'>;

export async function signupWithFacebook(token: string, params: FacebookSignup): Promise<Session> {
  Analytics.logEvent(Prefixes.ACCOUNT).create().send();
  const { data } = await http.post<Session>(v2ApiUrl + Paths.FACEBOOK_SIGNUP, {
    ...(await accountCreationConfig()),
    ...params,
    token,
  });
  return data;
}

export async function createAccount(
  params: Omit<EmailSignup, keyof AccountCreationConfig>,
): Promise<Session> {
  Analytics.logEvent(Prefixes.ACCOUNT).create().send();
  const { data } = await http.post<Session>(v1ApiUrl + Paths.USERS, {
    ...params,
    ...(await accountCreationConfig()),
  });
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

const fetchOnce = dedupe();

/**
 * Buys a new access token. This is what happens when the server refuses the old one, so it does not go through `http`,
 * which would answer a refusal with another renewal.
 */
export async function refreshToken(refresh_token: string): Promise<RefreshedSession> {
  const response = await fetchOnce({
    method: 'POST',
    url: v1ApiUrl + Paths.REFRESH_TOKEN,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ refresh_token, deviceId: await getDeviceId() }),
  });
  crashReports.addBreadcrumb({ message: 'API.refreshToken()', data: { status: response.status } });
  try {
    return await response.json();
  } catch {
    throw new Error('Failed to retrive refresh token');
  }
}

export function deleteAccount(user: SessionUser): Promise<AxiosResponse<void>> {
  Analytics.logEvent(Prefixes.ACCOUNT)
    .delete()
    .sendWithParameters({ ...user });
  return http.delete(v1ApiUrl + Paths.ACCOUNT, { data: user });
}

/** The answer's `message` tells the rider what happens next. */
export function requestPasswordReset(data: { email: string }): Promise<AxiosResponse<{ message: string }>> {
  Analytics.logEvent(Prefixes.FORGOT_PASSWORD).send();
  return http.put(`${v1ApiUrl}${Paths.USERS}/requestPasswordReset`, data);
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

export function checkInAppVersion(appVersionMeta: AppVersionMeta): Promise<AxiosResponse<void>> {
  return http.put(flag('checkInAppVersion'), { appVersionMeta });
}

export function hasViewedTutorial(): Promise<AxiosResponse<void>> {
  return http.put(flag('hasViewedTutorial'));
}

export function termsOfServiceAgreement(payload: Agreement): Promise<AxiosResponse<void>> {
  return http.put(flag('termsOfServiceAgreement'), { payload });
}

export function toggleMarketingOption(payload: Agreement): Promise<AxiosResponse<void>> {
  return http.put(flag('marketingOption'), { payload });
}
