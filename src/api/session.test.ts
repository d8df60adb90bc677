/** @localServices */
import { setCurrentUserId } from '@/core/currentUserId';
import { AgreementOptions } from '@/model/commands';
import type { SignInResult } from '@/model/records';
import * as advertisingId from '@/platform/advertisingId';
import { localServices, stageFault } from '../../test/localServices';
import { allowLogged } from '../../test/logged';
import { http } from './http';
import * as api from './session';
import { connectSession } from './sessionConnection';

const { tables } = localServices.services;
const agreement = { agreement: AgreementOptions.EXPLICIT, version: 2, date: '2027-01-01' };
const agreements = { termsOfServiceAgreement: agreement, marketingAgreements: agreement, version: '2' };
let ada: SignInResult;

beforeAll(async () => {
  allowLogged('not on this phone');
  jest.spyOn(advertisingId, 'getAdvertisingId').mockRejectedValue(new Error('not on this phone'));
  ada = await api.createAccount({ email: 'ada@example.com', password: 'ada-rides', ...agreements });
});

test('a rider signs up by e-mail, with what the form and the device say, and signs in again', async () => {
  expect(ada.profile.TOSAgreements).toEqual(agreement);
  expect(tables.settings.get(ada.profile._id)?.theme).toBe('dark');
  const again = await api.authenticate({ email: 'ada@example.com', password: 'ada-rides' });
  expect(again.user).toEqual(ada.user);
});

/** Signs in at the stand-in of Facebook or Apple. */
const signInAt = async (service: string, person: object) =>
  (await localServices.request<Record<string, string>>(`POST ../${service}`, person)).body;

test('a sign-in with Facebook creates an account once the terms are accepted', async () => {
  const nora = { name: 'Nora Lindqvist', email: 'nora@example.com' };
  const { accessToken = '' } = await signInAt('graph.facebook.com/login', nora);
  expect(await api.loginWithFacebook(accessToken)).toEqual({ termsRequired: true, data: nora });
  const { user } = await api.signupWithFacebook(accessToken, agreements);
  expect(user).toMatchObject({ idp: 'facebook', email: nora.email });
  expect(await api.loginWithFacebook(accessToken)).toMatchObject({ user });
});

test('a sign-in with Apple creates an account at once', async () => {
  const { nonce = '', identityToken = '' } = await signInAt('appleid.apple.com/auth/authorize', {
    email: 'kai@example.com',
  });
  const userDetails = { email: null, fullName: null, realUserStatus: 2, appleUserId: 'kai' };
  const session = await api.registerWithApple({ nonce, identityToken, userDetails });
  expect(session).toMatchObject({ user: { idp: 'apple', email: 'kai@example.com' } });
});

test('simultaneous refreshes share one request, and each gets the new session', async () => {
  const sent = jest.spyOn(http, 'post');
  const sessions = await Promise.all([1, 2, 3].map(() => api.refreshToken(ada.refreshToken)));
  expect(sent).toHaveBeenCalledTimes(1);
  expect(sessions[0]).toMatchObject({ accessToken: expect.any(String), profile: { _id: ada.profile._id } });
  expect(sessions).toEqual([sessions[0], sessions[0], sessions[0]]);

  await api.refreshToken(ada.refreshToken);
  expect(sent).toHaveBeenCalledTimes(2);
});

test.each([
  ['is refused', 401, 'Request failed with status code 401'],
  ['has an empty response', 204, 'Failed to retrive refresh token'],
])('a refresh that %s fails for all who wait, and can be tried again', async (_, status, message) => {
  await stageFault('POST api/v1/session/token', { status });
  const outcomes = await Promise.allSettled([1, 2].map(() => api.refreshToken(ada.refreshToken)));
  expect(outcomes.map((outcome) => 'reason' in outcome && outcome.reason.message)).toEqual([
    message,
    message,
  ]);
  await expect(api.refreshToken(ada.refreshToken)).resolves.toHaveProperty('accessToken');
});

test('a refresh without a new refresh token keeps the old one', async () => {
  jest.spyOn(http, 'post').mockResolvedValueOnce({ status: 200, data: { accessToken: 'new' } });
  expect(await api.refreshToken('old')).toEqual({ accessToken: 'new', refreshToken: 'old' });
});

test('a rider changes the password, and in the end deletes the account', async () => {
  const eve = await api.createAccount({ email: 'eve@example.com', password: 'eve-rides', ...agreements });
  setCurrentUserId(eve.user.profile);
  connectSession({
    getRiderId: () => eve.user.profile,
    getAccessToken: () => eve.accessToken,
    refreshAccessToken: async () => null,
  });
  const { data } = await api.requestPasswordReset({ email: 'eve@example.com' });
  expect(data.message).toContain('eve@example.com');

  await api.requestUpdatePassword({ password: 'eve-rides', newPassword: 'eve-rides-on' });
  await expect(api.authenticate({ email: 'eve@example.com', password: 'eve-rides' })).rejects.toMatchObject({
    response: { status: 401 },
  });
  await api.deleteAccount(eve.user, jest.fn());
  expect(tables.accounts.has(eve.profile._id)).toBe(false);
});
