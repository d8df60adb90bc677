/*
 * Runs the Facebook and Apple sign-ins against services started anew for each test, so no account
 * carries over. Each test first gets a token from the mocked provider, then posts it to the
 * session routes, which checks both sides of the exchange together.
 */
import type { SignInResult } from '../../src/model/records';
import { startTestServices, type TestServices } from '../testServices';

const nora = { name: 'Nora Lindqvist', email: 'nora@example.com' };

let brumo: TestServices;
beforeEach(async () => {
  brumo = await startTestServices();
});
afterEach(() => brumo.close());

/** Sends a request to the mock of an outside service, which runs beside the application's own API. */
const request = <T>(service: string, person: object) => brumo.request<T>(`POST ../${service}`, person);

test('a rider from Facebook accepts the terms once and is the same rider from then on', async () => {
  const { body } = await request<{ accessToken: string }>('graph.facebook.com/login', nora);
  const login = () =>
    brumo.request<SignInResult>('POST v2/session/login/facebook', {
      token: body.accessToken,
      deviceId: 'phone',
    });

  // Without an account, login returns the name and e-mail from the token and starts no session.
  expect((await login()).body).toEqual({ termsRequired: true, data: nora });
  const registered = await brumo.request<SignInResult>('POST v2/session/register/facebook', {
    token: body.accessToken,
  });
  expect(registered.body.user).toMatchObject({ idp: 'facebook', email: nora.email });
  expect((await login()).body.user).toEqual(registered.body.user);
});

test('a sign-in with Apple needs the token and the nonce of the same request', async () => {
  const authorize = async () =>
    (await request<{ identityToken: string; nonce: string }>('appleid.apple.com/auth/authorize', nora)).body;
  // Both tokens are for the same person, but each holds the hash of its own random nonce, so the
  // pairs can't be mixed.
  const [first, second] = [await authorize(), await authorize()];
  const register = (form: object) => brumo.request<SignInResult>('POST v2/session/register/apple', form);

  expect((await register({ ...first, nonce: second.nonce })).status).toBe(401);
  expect((await register({ ...first, identityToken: `${first.identityToken}x` })).status).toBe(401);
  const { user } = (await register(first)).body;
  expect(user.idp).toBe('apple');
  // The subject is derived from the e-mail address, so the second pair finds the existing account
  // instead of creating another.
  expect((await register(second)).body.user).toEqual(user);
});
