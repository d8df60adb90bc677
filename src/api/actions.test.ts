/** @localServices */
import { inspect } from 'node:util';
import { ActionTypes } from '@/model/commands';
import { crashReports } from '@/platform/crashReports';
import { networkState } from '@/platform/networkState';
import type { Fault } from '../../server/local/faults';
import { actAs } from '../../test/actAs';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../test/localServices';
import { createAction, createEventualAction } from './actions';
import { http } from './http';
import { getSessionRiderId } from './sessionConnection';
import { startupCache } from './startupCache';

const reported = jest.spyOn(crashReports, 'captureException');

beforeAll(async () => {
  await actAs('ada');
});
beforeEach(() => reported.mockClear());
afterEach(() => jest.useRealTimers());

test("a command is sent under an id of its own, and resolves with the server's response", async () => {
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

test.each<[Partial<Fault> | 'no connection', string, Readonly<Record<string, unknown>>]>([
  [
    { status: 500, error: 'broken' },
    'Actions post response error BAN_CLUB_MEMBER 500',
    { fingerprint: ['BAN_CLUB_MEMBER', 'broken'], serverError: 'broken', errorStatus: 500 },
  ],
  [
    'no connection',
    'Actions post received no response BAN_CLUB_MEMBER',
    { fingerprint: ['BAN_CLUB_MEMBER'], serverError: 'no response', errorStatus: 'no response' },
  ],
])('a failure (%j) is reported, and then thrown', async (fault, name, expected) => {
  const { fingerprint, ...extras } = expected;
  if (fault === 'no connection') jest.spyOn(networkState, 'fetch').mockResolvedValueOnce(false);
  else await stageFault(ActionTypes.BAN_CLUB_MEMBER, fault);
  const data = { clubId: 'club' };
  await expect(createAction(ActionTypes.BAN_CLUB_MEMBER, data)).rejects.toMatchObject({ name });

  expect(reported.mock.calls).toEqual([
    [
      expect.objectContaining({ name }),
      {
        fingerprint,
        extras: {
          actionType: 'BAN_CLUB_MEMBER',
          actionData: data,
          errorResponseExists: fault !== 'no connection',
          ...extras,
        },
      },
    ],
  ]);
});

test.each<[ActionTypes, unknown, unknown]>([
  [ActionTypes.UPDATE_PASSWORD, { password: 'SECRET', newPassword: 'SECRET' }, {}],
  [ActionTypes.SAVE_REGISTRATION_TOKEN, { token: 'SECRET' }, {}],
  [ActionTypes.SAVE_FACEBOOK_FRIENDS, { token: { accessToken: 'SECRET' } }, {}],
  [ActionTypes.SAVE_DEVICE_CONTACTS, [{ givenName: 'SECRET', emailAddresses: [{ email: 'SECRET' }] }], {}],
  [ActionTypes.POST_IMPRESSIONS, [{ postId: 'post', coordinates: { latitude: 'SECRET' } }], {}],
  [ActionTypes.SEND_MESSAGE, { receiverId: 'bo', text: 'SECRET' }, { receiverId: 'bo' }],
  [
    ActionTypes.CREATE_ACTIVITY,
    { id: 'ride', startLocation: 'SECRET', mapPolyline: 'SECRET', userContent: { text: 'SECRET' } },
    { id: 'ride' },
  ],
  [
    ActionTypes.UPLOAD_COORDINATES_WINDOW,
    { id: { of: 'SECRET' }, activityId: 'ride', coordinates: [{ coords: 'SECRET' }] },
    { activityId: 'ride' },
  ],
])('a report of %s contains no private data', async (type, data, actionData) => {
  await stageFault(type, { status: 500 });
  await expect(createAction(type, data)).rejects.toThrow();
  expect(reported).toHaveBeenCalledTimes(1);
  expect(reported.mock.calls[0]?.[1]?.extras?.actionData).toEqual(actionData);
  expect(inspect(reported.mock.calls, { depth: null, showHidden: true })).not.toContain('SECRET');
});

test('after a lost response a command is sent again with its id, also when the rider tries again later', async () => {
  await loseResponses(ActionTypes.HASHTAG_SELECT);
  const select = () => createAction(ActionTypes.HASHTAG_SELECT, { hashtag: 'lost' });
  await expect(select()).rejects.toThrow();
  await select();
  await select();
  const received = await receivedCommands(ActionTypes.HASHTAG_SELECT);
  const ids = received.filter(({ data }) => 'hashtag' in data).map(({ id }) => id);
  expect(ids).toEqual([ids[0], ids[0], ids[0], expect.not.stringMatching(`^${ids[0]}$`)]);
});

test('the last of several changes counts, even if it equals the first, whose response got lost', async () => {
  const saveBio = (bio: string) => createAction(ActionTypes.PROFILE_VIEW_UPDATE, { bio });
  await loseResponses(ActionTypes.PROFILE_VIEW_UPDATE);
  await expect(saveBio('one')).rejects.toThrow();
  await saveBio('two');
  await saveBio('one');
  expect(localServices.services.tables.profiles.get(getSessionRiderId())?.bio).toBe('one');
});

test('a command for which nobody waits is sent after the start-up, with the time of that moment', async () => {
  jest.useFakeTimers();
  const startedAt = Date.now();
  const sent = jest.spyOn(http, 'post');
  void startupCache.startup();
  await createEventualAction(ActionTypes.SESSION_START, {});
  await jest.advanceTimersByTimeAsync(6_499);
  expect(sent).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await sent.mock.results[0]?.value;
  expect(await receivedCommands(ActionTypes.SESSION_START)).toMatchObject([{ createdAt: startedAt + 6_500 }]);
});
