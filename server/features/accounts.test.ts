/*
 * Tests sign-up, sign-in, sessions, password changes and account deletion through requests to a
 * freshly started set of services. Each test gets its own instance, so accounts and failed
 * attempts don't carry over. The tests move the services' clock with `advanceTime` instead of
 * waiting, and most start with `signUp('ada')`, whose credentials `signIn` repeats by default.
 */
import { ActionTypes } from '../../src/model/commands';
import type { SessionTokens, SignInResult } from '../../src/model/records';
import { startTestServices, type TestResponse, type TestServices } from '../testServices';

const MINUTE = 60_000;
const DAY = 86_400_000;
const ada = { email: 'ada@example.com', password: 'ada-rides', deviceId: 'phone of ada' };

let brumo: TestServices;
beforeEach(async () => {
  brumo = await startTestServices();
});
afterEach(() => brumo.close());

/**
 * `changes` overrides single fields, so a test names only what differs from a correct sign-in.
 */
const signIn = (changes: object = {}) =>
  brumo.request<SignInResult>('POST v1/session/login', { ...ada, ...changes });
const refresh = (
  { refreshToken }: SessionTokens,
  deviceId = ada.deviceId,
): Promise<TestResponse<SignInResult>> =>
  brumo.request('POST v1/session/token', { refresh_token: refreshToken, deviceId });

test('a session is refreshed on its own device, also after a lost response and in a second tab', async () => {
  const { session } = await brumo.signUp('ada');
  // `now()` counts milliseconds but `expiresAt` counts seconds: the access token lasts 3,600
  // seconds, one hour.
  expect(session).toMatchObject({
    user: { email: ada.email, idp: 'brumo', profile: session.profile._id },
    profile: { viewedTutorial: false },
    expiresAt: brumo.services.now() / 1000 + 3_600,
  });

  // A refresh token is bound to its device: the same token sent with another device id is refused,
  // and that failed attempt does not use it up.
  expect((await refresh(session, 'phone of bob')).status).toBe(401);
  expect((await refresh(session)).body.refreshToken).toBe(session.refreshToken);
  brumo.advanceTime(2 * DAY);
  const { body: one } = await refresh(session);
  // Refreshing at once returned the same refresh token, but after two days a new one is issued.
  expect(one.refreshToken).not.toBe(session.refreshToken);

  brumo.advanceTime(20 * DAY);
  expect((await brumo.request('GET v2/profiles', undefined, one.accessToken)).status).toBe(401);
  // Day 22: the first token is still accepted although `one` has replaced it, as when the response
  // with the new token got lost or another tab still holds the old one.
  const { body: other } = await refresh(session);
  brumo.advanceTime(11 * DAY);
  // Day 33 (2 + 20 + 11): the first token has expired, while `one` and `other`, obtained from it
  // later, still work.
  expect((await refresh(session)).status).toBe(401);
  expect((await refresh(one)).status).toBe(200);
  const refreshed = await refresh(other);
  const ownProfile = await brumo.request<{ _id: string }>(
    'GET v2/profiles',
    undefined,
    refreshed.body.accessToken,
  );
  expect(ownProfile.body._id).toBe(session.user.profile);
});

// Each row overrides fields of Ada's credentials, with her account already present. Addresses are
// compared regardless of case, passwords are not. The address "bob@example" fails for lack of a
// dot after the @, and "12345" is one character short of the minimum of six.
test.each([
  ['POST v1/users', { email: 'ADA@example.com' }, 409],
  ['POST v1/users', { email: 'bob@example' }, 422],
  ['POST v1/users', { email: 'bob@example.com', password: '12345' }, 422],
  ['POST v1/session/login', { email: 'Ada@Example.com' }, 200],
  ['POST v1/session/login', { password: 'ADA-rides' }, 401],
  ['POST v1/session/login', { email: 'bob@example.com' }, 401],
  ['PUT v1/users/requestPasswordReset', { email: 'ada' }, 422],
])('%s with %j gets %i', async (request, changes, status) => {
  await brumo.signUp('ada');
  const response = await brumo.request(request, { ...ada, ...changes });
  expect(response.status).toBe(status);
  // For a 401 the application has its own translated message.
  expect(response.message !== null).toBe(status > 401);
});

test('a request for a new password does not tell who has an account', async () => {
  await brumo.signUp('ada');
  const responses = ['ada@example.com', 'bob@example.com'].map(async (email) => {
    const { status, body } = await brumo.request<object>('PUT v1/users/requestPasswordReset', { email });
    // The response repeats the address, so it is cut out before the two are compared; whatever
    // else differs would reveal whether the account exists.
    return [status, JSON.stringify(body).replace(email, '')];
  });
  const [known, unknown] = await Promise.all(responses);
  expect(known).toEqual(unknown);
});

test('a new password replaces the old one and signs out every other device', async () => {
  const phone = await brumo.signUp('ada');
  const tablet = (await signIn({ deviceId: 'tablet' })).body;
  const change = (password: string) =>
    phone.command(ActionTypes.UPDATE_PASSWORD, { password, newPassword: 'sidecar' });
  expect((await change('wrong')).status).toBe(403);
  // The refused change must leave the old password in force.
  expect((await signIn()).status).toBe(200);

  expect((await change(ada.password)).status).toBe(204);
  expect((await signIn()).status).toBe(401);
  // The device that changed the password keeps its session, while the tablet's token is refused.
  expect((await refresh(phone.session)).status).toBe(200);
  expect((await refresh(tablet, 'tablet')).status).toBe(401);
  expect((await signIn({ password: 'sidecar' })).status).toBe(200);
});

test('after ten wrong passwords an address has to wait a minute', async () => {
  await brumo.signUp('ada');
  for (let attempt = 0; attempt < 10; attempt += 1) await signIn({ password: 'wrong' });
  // Even the correct password is refused now. The next line shows that the limit counts per
  // address: another address gets the usual 401, not 429.
  expect((await signIn()).status).toBe(429);
  expect((await signIn({ email: 'bob@example.com' })).status).toBe(401);
  brumo.advanceTime(MINUTE);
  expect((await signIn()).status).toBe(200);
});

test('a deleted account is gone everywhere, and its address is free', async () => {
  const phone = await brumo.signUp('ada');
  const bob = await brumo.signUp('bob');
  await bob.command(ActionTypes.SAVE_POST, { data: { text: 'Soup?' } }, 'post');
  const startDate = brumo.services.now() + MINUTE;
  await bob.command(ActionTypes.CREATE_EVENT, { title: 'Soup', startDate, endDate: startDate }, 'event');
  await phone.command(ActionTypes.SAVE_LIKE, { postId: 'post' });
  await phone.command(ActionTypes.SAVE_COMMENT, { threadId: 'post', threadType: 'post', text: 'Soup!' });
  await phone.command(ActionTypes.ADD_EVENT_RESERVATION, { id: 'event', status: 'accepted' });
  // Bob reads both counts, since Ada can no longer sign in after the deletion.
  const counts = async () => [
    (await bob.request('GET v2/posts/post')).body,
    (await bob.request('GET v2/events/event')).body,
  ];
  const expectedCounts = (times: number) => [
    { data: { likeCount: times, commentCount: times } },
    { data: { rsvpCount: { accepted: times } } },
  ];
  expect(await counts()).toMatchObject(expectedCounts(1));
  // The body names Bob, yet the account deleted is that of the signed-in rider. Bob's own profile
  // must still load below.
  expect((await phone.request('DELETE v1/accounts', { _id: bob.id })).status).toBe(204);

  expect((await phone.request('GET v2/profiles')).status).toBe(401);
  expect((await refresh(phone.session)).status).toBe(401);
  expect((await signIn()).status).toBe(401);
  // A deleted profile answers 410, so the application can tell it apart from one that never
  // existed.
  expect((await bob.request(`GET v2/profiles/${phone.id}`)).status).toBe(410);
  expect((await bob.request('GET v2/profiles')).status).toBe(200);
  // Ada's like, comment and reservation disappear with her, so the counts on Bob's post and event
  // return to 0.
  expect(await counts()).toMatchObject(expectedCounts(0));
  expect((await brumo.request('POST v1/users', ada)).status).toBe(200);
});
