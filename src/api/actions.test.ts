/** @localServices */
import { ActionTypes } from '@/model/commands';
import { crashReports } from '@/platform/crashReports';
import type { Fault } from '../../server/local/faults';
import { actAs } from '../../test/actAs';
import { receivedCommands, stageFault } from '../../test/localServices';
import { createAction, createEventualAction } from './actions';
import { http } from './http';
import { startupCache } from './startupCache';

const reported = jest.spyOn(crashReports, 'captureException');

beforeAll(async () => {
  await actAs('ada');
});
beforeEach(() => reported.mockClear());

test('a command is sent under an id of its own, and brings back what the server answers', async () => {
  const sent = [
    await createAction(ActionTypes.MARK_AS_READ, ['a']),
    await createAction(ActionTypes.MARK_AS_READ, ['a']),
  ];
  expect(sent).toEqual(sent.map(() => ({ id: expect.stringMatching(/^[\w~]{22}$/), data: { count: 0 } })));
  expect(await receivedCommands(ActionTypes.MARK_AS_READ)).toMatchObject(
    sent.map(({ id }) => ({ id, data: ['a'] })),
  );
  expect(new Set(sent.map(({ id }) => id)).size).toBe(2);

  expect(await createAction(ActionTypes.HASHTAG_SELECT, {})).toEqual({ id: expect.any(String) });
});

test.each<[Partial<Fault>, string, Readonly<Record<string, unknown>>]>([
  [
    { status: 500, error: 'broken' },
    'Actions post response error UPDATE_PASSWORD 500',
    { fingerprint: ['UPDATE_PASSWORD', 'broken'], serverError: 'broken', errorStatus: 500 },
  ],
  [
    { drop: 'request' },
    'Actions post received no response UPDATE_PASSWORD',
    { fingerprint: ['UPDATE_PASSWORD'], serverError: 'no response', errorStatus: 'no response' },
  ],
])('a failure (%j) is reported without secrets, and then thrown', async (fault, name, expected) => {
  const { fingerprint, ...extras } = expected;
  await stageFault(ActionTypes.UPDATE_PASSWORD, fault);
  const data = { password: 'SECRET', newPassword: 'SECRET', why: 'old' };
  await expect(createAction(ActionTypes.UPDATE_PASSWORD, data)).rejects.toMatchObject({ name });

  expect(reported.mock.calls).toEqual([
    [
      expect.objectContaining({ name }),
      {
        fingerprint,
        extras: {
          actionType: 'UPDATE_PASSWORD',
          actionData: { why: 'old' },
          errorResponseExists: 'status' in fault,
          ...extras,
        },
      },
    ],
  ]);
});

test('a command for which nobody waits is sent when the start-up is over, with the time of that moment', async () => {
  jest.useFakeTimers();
  const asked = Date.now();
  const sent = jest.spyOn(http, 'post');
  void startupCache.startup();
  await createEventualAction(ActionTypes.SESSION_START, {});
  await jest.advanceTimersByTimeAsync(6_499);
  expect(sent).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await sent.mock.results[0]?.value;
  expect(await receivedCommands(ActionTypes.SESSION_START)).toMatchObject([{ createdAt: asked + 6_500 }]);
});
