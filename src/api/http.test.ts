/** @localServices */
import { inspect } from 'node:util';
import { type AxiosAdapter, AxiosHeaders } from 'axios';
import { logger } from '@/core/logger';
import { deployment } from '@/platform/deployment';
import { localServices, stageFault } from '../../test/localServices';
import { setAnswerLanguage } from './answerLanguage';
import { connectSession, http, RequestFailure } from './http';
import { firebaseApiUrl, v1ApiUrl, v2ApiUrl } from './urls';

const session = { getAccessToken: () => 'token', renewAccessToken: jest.fn() };

beforeEach(() => {
  session.renewAccessToken.mockReset();
  connectSession(session);
});

test.each([
  ['own reads', `${v1ApiUrl}/ridingstyles`, {}, 'token'],
  ['own pictures', `${firebaseApiUrl}/posts/1`, {}, 'token'],
  ['a request with a token of its own', `${v2ApiUrl}/profiles`, { 'X-Access-Token': 'other' }, 'other'],
  ['Google', `${deployment.hosts.google}/maps/api/geocode/json`, {}, undefined],
  ['a host that only begins like ours', `${v2ApiUrl}.example/`, {}, undefined],
])('%s: the access token goes to our own server only', async (_, url, headers, token) => {
  const adapter: AxiosAdapter = async (config) => ({
    status: 200,
    statusText: '',
    headers: {},
    config,
    data: AxiosHeaders.from(config.headers).get('x-access-token') ?? undefined,
  });
  expect((await http.get(url, { headers, adapter })).data).toBe(token);
});

describe('a refused access token', () => {
  const ask = () => http.get(`${v2ApiUrl}/profiles`);

  test('is renewed, and the request sent again', async () => {
    const ada = await localServices.signUp('ada');
    session.renewAccessToken.mockResolvedValue(ada.session.accessToken);
    const appVersionMeta = { version: '5.1.0', platform: 'ios' };
    await http.put(`${v1ApiUrl}/profiles/checkInAppVersion`, { appVersionMeta });
    expect(localServices.services.tables.profiles.get(ada.id)).toMatchObject({ appVersionMeta });
    expect(session.renewAccessToken.mock.calls).toEqual([['token']]);
  });

  test.each([
    ['there is no session to renew', async () => null],
    ['the renewal fails', () => Promise.reject(new Error('offline'))],
    ['the new token is refused too', async () => 'another bad token'],
  ])('fails the request when %s', async (_, renew) => {
    jest.spyOn(logger, 'error').mockReturnValue();
    session.renewAccessToken.mockImplementation(renew);
    await expect(ask()).rejects.toMatchObject({
      response: { status: 401, data: { error: 'unauthorized' } },
    });
    expect(session.renewAccessToken).toHaveBeenCalledTimes(1);
  });
});

describe('a failure', () => {
  test("tells what the server said in the rider's language, and nothing of what was sent", async () => {
    setAnswerLanguage('pl');
    const failure = await http
      .post(
        `${v1ApiUrl}/users?key=SECRET-key`,
        { email: 'ada', password: 'SECRET-password' },
        { headers: { 'x-access-token': 'SECRET-token' } },
      )
      .catch((error) => error);
    expect(failure).toBeInstanceOf(RequestFailure);
    expect(failure).toMatchObject({
      message: 'Request failed with status code 422',
      path: '/api/v1/users',
      response: {
        status: 422,
        headers: { 'x-user-error-message': expect.stringContaining('Prosimy sprawdzić, czy') },
        data: { error: 'incomplete' },
      },
    });
    expect(inspect(failure, { depth: null, showHidden: true })).not.toContain('SECRET');
  });

  test('tells a time-out from a request that was given up and from a lost connection', async () => {
    const request = 'GET api/v1/ridingstyles';
    const url = `${v1ApiUrl}/ridingstyles`;

    await stageFault(request, { delayMs: 200 });
    await expect(http.get(url, { timeout: 20 })).rejects.toMatchObject({
      message: 'timeout of 20ms exceeded',
      response: undefined,
    });
    await stageFault(request, { delayMs: 200 });
    await expect(http.get(url, { signal: AbortSignal.timeout(20) })).rejects.toMatchObject({
      code: 'ERR_CANCELED',
    });
    await stageFault(request, { drop: 'request' });
    await expect(http.get(url)).rejects.toMatchObject({ code: 'ERR_NETWORK', response: undefined });
  });
});
