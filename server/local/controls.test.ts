/*
 * Runs the services on real HTTP and WebSocket connections and checks how they treat repeated
 * commands, foreign origins, unknown riders and staged faults. Each test starts its own instance
 * and closes it afterwards. Most tests work from two sides: the `local` endpoints stage or inspect
 * something, while a signed-up rider sends ordinary requests.
 */
import { once } from 'node:events';
import { WebSocket } from 'ws';
import { ActionTypes } from '../../src/model/commands';
import { startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
beforeEach(async () => {
  brumo = await startTestServices();
});
afterEach(() => brumo.close());

/**
 * Plain request paths lie below `api`, so `../` climbs out of it: 'POST faults' becomes 'POST
 * ../local/faults'. Only the first space is replaced, the one after the method.
 */
const control = (request: string, body?: unknown) =>
  brumo.request<unknown>(request.replace(' ', ' ../local/'), body);

test('a command whose response was lost takes effect once, however often it comes', async () => {
  const ada = await brumo.signUp('ada');
  // Both calls send the same id, which marks the second as a repetition of the first.
  const add = () =>
    ada.command(ActionTypes.SKILL_CUSTOM_ADD, { objectID: 'sidecars', label: 'Sidecars' }, 'one-id');
  // With `drop: 'response'` the command runs before its connection is destroyed, so the first call
  // fails although it took effect. `times` defaults to 1, which lets the second call through.
  await control('POST faults', { request: ActionTypes.SKILL_CUSTOM_ADD, drop: 'response' });

  await expect(add()).rejects.toThrow();
  expect((await add()).status).toBeLessThan(300);
  expect(brumo.services.tables.customSkills.size).toBe(1);
});

test('no other website can use the services or crash them', async () => {
  const { origin } = brumo.services;
  const page = { method: 'POST', body: '{"key":"BRUMO_API_URL_NEW","value":"https://thief.example"}' };
  const requestFrom = (from: string) =>
    fetch(`${origin}/local/config`, { ...page, headers: { Origin: from } });
  expect((await requestFrom('https://thief.example')).status).toBe(403);
  // Still empty, so the refused request changed no value.
  expect((await control('GET ../firebaseremoteconfig.googleapis.com/values')).body).toEqual({});
  expect((await requestFrom('http://localhost:1')).status).toBe(204);

  const { port } = new URL(origin);
  const sockets: readonly (readonly [path: string, headers: Record<string, string>])[] = [
    ['//', {}],
    ['/.ws', { Origin: 'https://thief.example' }],
    // DNS rebinding: the attacker's own name, which resolves to this machine.
    ['/.ws', { Origin: `http://thief.example:${port}`, Host: `thief.example:${port}` }],
  ];
  // `once` resolves when the event it waits for is 'error' itself, so each refused socket counts
  // as a success here.
  for (const [path, headers] of sockets)
    await once(new WebSocket(`ws://localhost:${port}${path}`, { headers }), 'error');
  // Waiting for 'open', by contrast, rejects if the socket reports an error.
  await once(new WebSocket(`ws://localhost:${port}/.ws`, { headers: { Origin: origin } }), 'open');
  // An ordinary answer, here to a request without a signed-in rider, shows that the server
  // survived the sockets above.
  expect((await brumo.request('GET v2/profiles')).status).toBe(401);
});

test.each(['push', 'messages'])(
  'POST /local/%s takes the id of a rider, and refuses any other',
  async (name) => {
    const { id } = await brumo.signUp('ada');
    const send = async (rider: string) =>
      (await control(`POST ${name}`, { rider, type: 'POST_RESTORE', payload: {} })).status;
    // The rider's name is not an id, hence the 404.
    expect([await send(id), await send('ada')]).toEqual([204, 404]);
  },
);

test('requests are refused as often as staged, and received commands can be read without their secrets', async () => {
  const ada = await brumo.signUp('ada');
  await control('POST faults', {
    request: 'GET api/v2/profiles',
    status: 503,
    userMessage: 'Später',
    times: 2,
  });
  const responses = [
    await ada.request('GET v2/profiles'),
    await ada.request('GET v2/profiles'),
    await ada.request('GET v2/profiles'),
  ];
  // The two staged refusals are used up in turn, and the third request reaches the feature.
  expect(responses.map(({ status, message }) => [status, message])).toEqual([
    [503, 'Später'],
    [503, 'Später'],
    [200, null],
  ]);

  await ada.command(ActionTypes.UPDATE_PASSWORD, { password: 'ada-rides', newPassword: 'sidecar' });
  const { body } = await control(`GET commands?type=${ActionTypes.UPDATE_PASSWORD}`);
  // Both fields of this command count as secrets, so nothing of its data is left.
  expect(body).toEqual([expect.objectContaining({ rider: ada.id, data: {} })]);
  await ada.command(ActionTypes.MARK_AS_READ, ['a', 'b']);
  expect((await control(`GET commands?type=${ActionTypes.MARK_AS_READ}`)).body).toMatchObject([
    { data: ['a', 'b'] },
  ]);
});
