import { ActionTypes } from '../../src/model/commands';
import { startTestServices, type TestServices } from '../testServices';

let brumo: TestServices;
beforeEach(async () => {
  brumo = await startTestServices();
});
afterEach(() => brumo.close());

const control = (request: string, body?: unknown) =>
  brumo.ask<unknown>(request.replace(' ', ' ../local/'), body);

test('a command whose answer was lost takes effect once, however often it comes', async () => {
  const ada = await brumo.signUp('ada');
  const add = () =>
    ada.command(ActionTypes.SKILL_CUSTOM_ADD, { objectID: 'sidecars', label: 'Sidecars' }, 'one-id');
  await control('POST faults', { request: ActionTypes.SKILL_CUSTOM_ADD, drop: 'answer' });

  await expect(add()).rejects.toThrow();
  expect((await add()).status).toBeLessThan(300);
  expect(brumo.services.tables.customSkills.size).toBe(1);
});

test('requests are refused as often as asked, and what came in can be read without its secrets', async () => {
  const ada = await brumo.signUp('ada');
  await control('POST faults', {
    request: 'GET api/v2/profiles',
    status: 503,
    userMessage: 'Später',
    times: 2,
  });
  const answers = [
    await ada.ask('GET v2/profiles'),
    await ada.ask('GET v2/profiles'),
    await ada.ask('GET v2/profiles'),
  ];
  expect(answers.map(({ status, message }) => [status, message])).toEqual([
    [503, 'Später'],
    [503, 'Später'],
    [200, null],
  ]);

  await ada.command(ActionTypes.UPDATE_PASSWORD, { password: 'ada-rides', newPassword: 'sidecar' });
  const { body } = await control(`GET commands?type=${ActionTypes.UPDATE_PASSWORD}`);
  expect(body).toEqual([expect.objectContaining({ rider: ada.id, data: {} })]);
});
