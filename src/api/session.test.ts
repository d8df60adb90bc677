/** @localServices */
import { logger } from '@/core/logger';
import { AgreementOptions } from '@/model/commands';
import type { Session } from '@/model/records';
import * as advertisingId from '@/platform/advertisingId';
import { localServices } from '../../test/localServices';
import { createAccount, refreshToken } from './session';

const { tables } = localServices.services;
const agreement = { agreement: AgreementOptions.EXPLICIT, version: 2, date: new Date(0) };
let ada: Session;

beforeAll(async () => {
  jest.useRealTimers();
  jest.spyOn(logger, 'warn').mockReturnValue();
  jest.spyOn(advertisingId, 'getAdvertisingId').mockRejectedValue(new Error('not on this phone'));
  ada = await createAccount({
    email: 'ada@example.com',
    password: 'ada-rides',
    version: '2',
    termsOfServiceAgreement: agreement,
    marketingAgreements: agreement,
  });
});

test('a rider signs up with what the form and the device say', () => {
  expect(ada).toMatchObject({ email: 'ada@example.com', profile: { TOSAgreements: { version: 2 } } });
  expect(tables.settings.get(ada.profile._id)).toMatchObject({ theme: 'dark' });
});

test('renewals at the same time are one request, of which each gets the new session', async () => {
  const tokens = () => tables.refreshTokens.get(ada.profile._id)?.length;
  const before = tokens() ?? 0;
  const sessions = await Promise.all([1, 2, 3].map(() => refreshToken(ada.refreshToken)));
  expect(tokens()).toBe(before + 1);
  expect(sessions[0]).toMatchObject({ accessToken: expect.any(String), profile: { _id: ada.profile._id } });
  expect(sessions).toEqual([sessions[0], sessions[0], sessions[0]]);

  await refreshToken(ada.refreshToken);
  expect(tokens()).toBe(before + 2);
});

test.each([
  ['is refused', 401, 'Failed to fetch in new token'],
  ['is answered with nothing', 204, 'Failed to retrive refresh token'],
])('a renewal that %s fails for all who wait, and can be tried again', async (_, status, message) => {
  await localServices.ask('POST ../local/faults', { request: 'POST api/v1/session/token', status });
  const outcomes = await Promise.allSettled([1, 2].map(() => refreshToken(ada.refreshToken)));
  expect(outcomes.map((outcome) => 'reason' in outcome && outcome.reason.message)).toEqual([
    message,
    message,
  ]);
  await expect(refreshToken(ada.refreshToken)).resolves.toHaveProperty('accessToken');
});
