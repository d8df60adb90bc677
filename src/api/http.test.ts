/** @localServices */
import { inspect } from 'node:util';
import { SessionEnded } from '@/core/sessionEnded';
import { deployment } from '@/platform/deployment';
import { networkState } from '@/platform/networkState';
import { type TransportResponse, transport } from '@/platform/transport';
import type { Phone } from '../../server/testServices';
import { holdResponses } from '../../test/holdResponses';
import { localServices, stageFault } from '../../test/localServices';
import { mockConnection } from '../../test/mockConnection';
import { until } from '../../test/until';
import { setAcceptLanguage } from './acceptLanguage';
import { http, NOT_ALLOWED, RequestFailure } from './http';
import { reachability } from './reachability';
import { connectSession } from './sessionConnection';
import { firebaseApiUrl, v1ApiUrl, v2ApiUrl } from './urls';

let phone: Phone;
let rider = 'ada';
/**
 * `getRiderId` reads the variable at each call, so a test can change the rider while a request is
 * under way. The local server does not accept "token"; tests that need a successful read send the
 * access token of `phone` instead.
 */
const session = { getRiderId: () => rider, getAccessToken: () => 'token', refreshAccessToken: jest.fn() };

beforeAll(async () => {
  phone = await localServices.signUp('eve');
});
beforeEach(() => {
  rider = 'ada';
  // A reset also removes the implementation, which clearing would not. A refresh that one test has
  // set up can't serve the next.
  session.refreshAccessToken.mockReset();
  connectSession(session);
});

// The last row guards against comparing only the beginning of an address: it starts with the whole
// of `v2ApiUrl`, yet belongs to another host. The third row shows that a token given by the caller
// is not overwritten.
test.each([
  ['own reads', `${v1ApiUrl}/ridingstyles`, {}, 'token'],
  ['own pictures', `${firebaseApiUrl}/posts/1`, {}, 'token'],
  ['a request with a token of its own', `${v2ApiUrl}/profiles`, { 'X-Access-Token': 'other' }, 'other'],
  ['Google', `${deployment.hosts.google}/maps/api/geocode/json`, {}, null],
  ['a host that only begins like ours', `${v2ApiUrl}.example/`, {}, null],
])('%s: the access token goes to our own server only', async (_, url, headers, token) => {
  // The transport is replaced, so that nothing is really sent to Google or to the invented host.
  const sent = jest.spyOn(transport, 'send').mockResolvedValueOnce({ status: 200, headers: {}, text: '' });
  await http.get(url, { headers });
  expect(sent.mock.lastCall?.[0].headers.get('x-access-token')).toBe(token);
});

describe('a refused access token', () => {
  const fetchProfile = () => http.get(`${v2ApiUrl}/profiles`);
  // Lets a real request fail, so that the mocked refresh rejects with the same kind of error as a
  // real one, including its status.
  const refreshFailure = async (status: number) => {
    await stageFault('POST api/v1/session/token', { status });
    return http.post(`${v1ApiUrl}/session/token`, {}, { isAnonymous: true }).catch((error) => error);
  };

  test('is refreshed, and the request sent again', async () => {
    const ada = await localServices.signUp('ada');
    session.refreshAccessToken.mockResolvedValue(ada.session.accessToken);
    const appVersionMeta = { version: '5.1.0', platform: 'ios' };
    await http.put(`${v1ApiUrl}/profiles/checkInAppVersion`, { appVersionMeta });
    // The server's table shows that the second request carried the body again, and not just the
    // new token.
    expect(localServices.services.tables.profiles.get(ada.id)).toMatchObject({ appVersionMeta });
    expect(session.refreshAccessToken.mock.calls).toEqual([['token']]);
  });

  // The failure decides what becomes of a command, through `isOutcomeUnknown`. A plain 401 and a
  // failure without a response both count as unknown, so the command is kept for later.
  // `NOT_ALLOWED` is exempt although its status is 401 too, which makes it a refusal. A refresh
  // that fails with a 500 says nothing about the session, so it must not look like a 401.
  test.each([
    [
      'there is no session to refresh',
      async () => null,
      { code: 'ERR_BAD_REQUEST', response: { status: 401 } },
    ],
    // Commands wait in the outbox for a refreshed session. This one would wait for ever.
    [
      'the new token is refused too',
      async () => 'another bad token',
      { code: NOT_ALLOWED, response: { status: 401 } },
    ],
    [
      'the refresh fails, for the same reason',
      () => Promise.reject(new Error('offline')),
      { message: 'offline' },
    ],
    [
      'the session is refused',
      async () => Promise.reject(await refreshFailure(403)),
      { code: 'ERR_BAD_REQUEST', response: { status: 401 } },
    ],
    [
      'the refresh fails on the server',
      async () => Promise.reject(await refreshFailure(500)),
      { code: 'ERR_NETWORK', response: undefined },
    ],
  ])('fails the request when %s', async (_, refresh, failure) => {
    session.refreshAccessToken.mockImplementation(refresh);
    await expect(fetchProfile()).rejects.toMatchObject(failure);
    // One refresh for each request: if the new token is refused as well, there is no second round,
    // which could go on without end.
    expect(session.refreshAccessToken).toHaveBeenCalledTimes(1);
  });
});

// In the second row the server does respond, but late and with a 500. The expected 200 can
// therefore only come from another request, made after the connection was back.
test.each([
  ['breaks off', { drop: 'request' as const }, false],
  ['got lost with the connection, once that is back', { delayMs: 100, status: 500 }, true],
])('a read that %s is tried again', async (_, fault, isConnectionLost) => {
  const connect = mockConnection();
  const subscribe = jest.mocked(networkState.subscribe).mockClear();
  await stageFault('GET api/v1/ridingstyles', fault);
  const headers = { 'x-access-token': phone.session.accessToken };
  const response = http.get(`${v1ApiUrl}/ridingstyles`, { headers });
  // The connection may change only once the request listens for changes. If it were lost and
  // restored before that, nobody would notice, and the read would end with the 500.
  await until(() => subscribe.mock.calls.length > 0);
  if (isConnectionLost) {
    connect(false);
    connect(true);
  }
  expect((await response).status).toBe(200);
});

describe('a failure', () => {
  test("contains the server's message in the rider's language, and nothing of what was sent", async () => {
    setAcceptLanguage('pl');
    // A secret is placed in the address, the body and a header, the three ways in which a request
    // could leak into its failure. For the same reason the expected `path` has neither host nor
    // query.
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

  test('is reported for a response that broke off half-way', async () => {
    const headers = { 'content-type': 'application/json; charset=utf-8' };
    // The status is 200 and the type is right; only the JSON ends too early. It has to count as a
    // lost connection, or a caller would receive half a text as its data.
    jest.spyOn(transport, 'send').mockResolvedValueOnce({ status: 200, headers, text: '{"data":[' });
    await expect(http.get(`${v2ApiUrl}/posts`)).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  });

  // Callers treat these cases differently. `isOutcomeUnknown`, for instance, counts a request
  // without a response as unknown, but not one that was cancelled.
  test('differs for a time-out, an aborted request and a lost connection', async () => {
    // Each has a request of its own: a busy machine may send an aborted one after the next fault was staged.
    await stageFault('GET api/v1/ridingstyles', { delayMs: 200 });
    await expect(http.get(`${v1ApiUrl}/ridingstyles`, { timeout: 20 })).rejects.toMatchObject({
      message: 'timeout of 20ms exceeded',
      response: undefined,
    });
    await stageFault('GET api/v1/profiles/network', { delayMs: 200 });
    await expect(
      http.get(`${v1ApiUrl}/profiles/network`, { signal: AbortSignal.timeout(20) }),
    ).rejects.toMatchObject({ code: 'ERR_CANCELED' });
    // The phone is offline before the request starts, unlike in the test of repeated reads, where
    // the connection comes back and the read succeeds.
    mockConnection()(false);
    await stageFault('GET api/v1/profiles/settings', { drop: 'request' });
    await expect(http.get(`${v1ApiUrl}/profiles/settings`)).rejects.toMatchObject({
      code: 'ERR_NETWORK',
      response: undefined,
    });
  });
});

const page = '<!doctype html><h1>Welcome to our hotel</h1>';
const portal = 'https://login.hotel.example/';

// The content type alone proves nothing, as each of these responses has the same one. What counts
// is whether the response comes from the requested address, its status, and whether a read got a
// page where data was due. An error status from our own server stays a refusal even with a page as
// its body, whereas a portal's 401 says nothing about the rider's token.
test.each<[string, 'GET' | 'POST', Partial<TransportResponse>, object]>([
  ['an empty response to a command', 'POST', { text: '' }, { status: 200, data: '' }],
  ['a short text in response to a command', 'POST', { text: 'OK' }, { status: 200, data: 'OK' }],
  ["the server's own error page", 'POST', { status: 409, text: page }, { response: { status: 409 } }],
  ['a page in place of a record', 'GET', { text: page }, { code: 'ERR_NETWORK', response: undefined }],
  ["a captive portal's redirect", 'POST', { url: portal, text: page }, { code: 'ERR_NETWORK' }],
  ["a captive portal's refusal", 'GET', { url: portal, status: 401 }, { code: 'ERR_NETWORK' }],
])('%s of the type "text/html" counts as what it is', async (_, method, response, outcome) => {
  const headers = { 'content-type': 'text/html; charset=utf-8' };
  // The row's own fields come last, so they replace the default status and text.
  jest.spyOn(transport, 'send').mockResolvedValueOnce({ status: 200, headers, text: '', ...response });
  const request = http.request({ method, url: `${v2ApiUrl}/actions` });
  // Turns a failure into a value, so that one assertion can check responses and errors alike.
  expect(await request.catch((error) => error)).toMatchObject(outcome);
  // Matters most for the portal's 401, which would otherwise start a refresh of a session that is
  // perfectly valid.
  expect(session.refreshAccessToken).not.toHaveBeenCalled();
});

test('while a gateway reaches no server, screens wait for it as for a connection', async () => {
  const onReconnect = jest.fn();
  const stop = reachability.onReconnect(onReconnect);
  await stageFault('GET api/v1/ridingstyles', { status: 502 });
  const headers = { 'x-access-token': phone.session.accessToken };
  await expect(http.get(`${v1ApiUrl}/ridingstyles`, { headers })).rejects.toThrow('502');
  // Moves the clock a minute ahead without waiting. Only `Date.now` is replaced; timers go on as
  // usual.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  await http.get(`${v1ApiUrl}/ridingstyles`, { headers });
  clock.mockRestore();
  // The phone itself was connected all the time. The 502 counted as the loss of the connection,
  // and the next successful read as its return.
  expect(onReconnect).toHaveBeenCalledTimes(1);
  stop();
});

// An empty id means that nobody is signed in. What a visitor asked for may still arrive after
// signing in, as it belongs to no other rider; in the other rows the response would reach the
// wrong person or nobody.
test.each([
  ['a response', {}, 'ada', 'ben', SessionEnded],
  ['a response after a logout', {}, 'ada', '', SessionEnded],
  ['a failure', { status: 500 }, 'ada', 'ben', SessionEnded],
  ['a refused token', { status: 401 }, 'ada', 'ben', SessionEnded],
  ["a visitor's response", {}, '', 'ben', undefined],
])('%s reaches only the rider who asked', async (_, fault, requester, next, outcome) => {
  rider = requester;
  await stageFault('GET api/v1/ridingstyles', fault);
  const headers = { 'x-access-token': phone.session.accessToken };
  // Keeps the response back until `release`, so that the rider changes after the request was sent
  // and before its outcome is known. The outcome is reduced to the error's class, or `undefined`
  // for success.
  const heldResponse = await holdResponses(() =>
    http.get(`${v1ApiUrl}/ridingstyles`, { headers }).then(
      () => undefined,
      (error) => error.constructor,
    ),
  );
  rider = next;
  expect(await heldResponse.release()).toBe(outcome);
  // In the row with the 401, a refresh would act on the session of the next rider, whose token was
  // not the one refused.
  expect(session.refreshAccessToken).not.toHaveBeenCalled();
});
