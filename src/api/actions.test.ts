/** @localServices */
import { inspect } from 'node:util';
import { ActionTypes } from '@/model/commands';
import { crashReports } from '@/platform/crashReports';
import { networkState } from '@/platform/networkState';
import type { Fault } from '../../server/local/faults';
import { actAs } from '../../test/actAs';
import { localServices, loseResponses, receivedCommands, stageFault } from '../../test/localServices';
import { createAction, createEventualAction } from './actions';
import { createEvent, updateEvent } from './events';
import { http } from './http';
import { getSessionRiderId } from './sessionConnection';
import { startupCache } from './startupCache';

const reported = jest.spyOn(crashReports, 'captureException');

beforeAll(async () => {
  await actAs('ada');
});
// The spy lasts for the whole module, so its calls are cleared before each test. Otherwise the
// exact lists and counts of reports below would include failures that earlier tests provoked on
// purpose.
beforeEach(() => reported.mockClear());
afterEach(() => jest.useRealTimers());

test("a command is sent under an id of its own, and resolves with the server's response", async () => {
  // The two commands are equal on purpose. The first has its response before the second is sent,
  // so no id is left over to be reused, and the second must get a new one.
  const sent = [
    await createAction(ActionTypes.MARK_AS_READ, ['a']),
    await createAction(ActionTypes.MARK_AS_READ, ['a']),
  ];
  expect(sent).toEqual(sent.map(() => ({ id: expect.stringMatching(/^[\w~]{22}$/), data: { count: 0 } })));
  expect(await receivedCommands(ActionTypes.MARK_AS_READ)).toMatchObject(
    sent.map(({ id }) => ({ id, data: ['a'] })),
  );
  expect(new Set(sent.map(({ id }) => id)).size).toBe(2);

  // An empty response body is falsy, so `post` in command.ts leaves `data` out and the result
  // consists of the id alone.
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
  // The phone claims to be offline for a single check. This takes the path on which the error has
  // no response, which is why the expected report says "no response" in place of a status.
  if (fault === 'no connection') jest.spyOn(networkState, 'fetch').mockResolvedValueOnce(false);
  else await stageFault(ActionTypes.BAN_CLUB_MEMBER, fault);
  const data = { clubId: 'club' };
  await expect(createAction(ActionTypes.BAN_CLUB_MEMBER, data)).rejects.toMatchObject({ name });

  // Comparing the whole list of calls also proves that there is exactly one report, however many
  // attempts `retryBriefly` has made.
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

// The third column is what may remain of the data in a report. Ids remain because they help to
// find the case; the rest is dropped. In the last row `id` is an object instead of a string, so it
// must go although its name is harmless, while `activityId` stays.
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
  // The data may also leak through the error that is reported along with it. `showHidden` and the
  // unlimited depth include properties that are not enumerable, such as an error's message and
  // stack.
  expect(inspect(reported.mock.calls, { depth: null, showHidden: true })).not.toContain('SECRET');
});

// The numbers stand for the ids in the order of their first appearance. The first send reaches the
// server twice under one id, as it is retried once: 0, 0. The second send either takes up that id
// (0) or gets a new one (1). By then it has had a response, so the third send gets a new id in
// both rows: 1 or 2.
test.each([
  ['counts something keeps its id', ActionTypes.POST_IMPRESSIONS, [0, 0, 0, 1]],
  ['says that something has happened gets a new id', ActionTypes.VISIT_PROFILE, [0, 0, 1, 2]],
])('after a lost response, a command that %s when the rider sends it again', async (_, type, expected) => {
  await loseResponses(type);
  // The data has to be equal each time, because an unconfirmed id is looked up by the action and
  // not by the call.
  const send = () => createAction(type, { profileId: getSessionRiderId() });
  await expect(send()).rejects.toThrow();
  await send();
  await send();
  const ids = (await receivedCommands(type)).map(({ id }) => id);
  expect(ids.map((id) => [...new Set(ids)].indexOf(id))).toEqual(expected);
});

test('the last of several changes counts, even if it equals the first, whose response got lost', async () => {
  await createEvent({ title: 'Soup', startDate: Date.now(), endDate: Date.now() + 3_600_000 }, 'soup');
  const rename = (title: string) => updateEvent('soup', { title });
  await loseResponses(ActionTypes.UPDATE_EVENT);
  await expect(rename('one')).rejects.toThrow();
  await rename('two');
  // If this took up the id of the first rename, the server would recognise a command that it has
  // executed already, and the title would stay "two".
  await rename('one');
  expect(localServices.services.tables.events.get('soup')?.title).toBe('one');
});

const { SKILL_CUSTOM_ADD, PROFILE_VIEW_UPDATE, UPDATE_EVENT } = ActionTypes;
const reason = { status: 409, userMessage: 'It is over' };
// "accepted" means that the 409 is taken as proof of an earlier success, "repeated" that the
// command is posted once more under a new id, and "refused" that the 409 reaches the caller. A 409
// can only be such proof if an earlier attempt may have been executed. A lost response, a 502 or a
// 504 leaves that open; a 503 does not. A message for the rider marks a conflict of another kind.
test.each<[string, ActionTypes, readonly Partial<Fault>[], 'accepted' | 'repeated' | 'refused']>([
  ['after a lost response', SKILL_CUSTOM_ADD, [{ drop: 'response' }, { status: 409 }], 'accepted'],
  ['after an error half-way', SKILL_CUSTOM_ADD, [{ status: 502 }, { status: 409 }], 'accepted'],
  [
    'to a change that would notify guests twice',
    UPDATE_EVENT,
    [{ status: 504 }, { status: 409 }],
    'accepted',
  ],
  ['to a change without a response', PROFILE_VIEW_UPDATE, [{ drop: 'request' }, { status: 409 }], 'repeated'],
  ['at the first try', SKILL_CUSTOM_ADD, [{ status: 409 }], 'refused'],
  ['after a busy server', SKILL_CUSTOM_ADD, [{ status: 503 }, { status: 409 }], 'refused'],
  ['with a reason', UPDATE_EVENT, [{ drop: 'request' }, reason], 'refused'],
  ['with a reason, to a change', PROFILE_VIEW_UPDATE, [{ drop: 'request' }, reason], 'refused'],
])('a conflict %s (%s)', async (_, type, faults, outcome) => {
  for (const fault of faults) await stageFault(type, fault);
  // The spy of the previous row may still be in place with its calls, so they are cleared before
  // this row counts its own.
  const posted = jest.spyOn(http, 'post').mockClear();
  const sent = createAction(type, { objectID: 'wheelies', label: 'Wheelies' });
  if (outcome === 'refused') await expect(sent).rejects.toMatchObject({ response: { status: 409 } });
  else await sent;
  const ids = posted.mock.calls.map(([, body]) => (body as { id: string }).id);
  // Each staged fault uses up one post. Two faults with "accepted" make two posts under one id;
  // with "repeated" a third post follows under a second id. The single 409 at the first try makes
  // one post.
  expect(ids).toHaveLength(faults.length + (outcome === 'repeated' ? 1 : 0));
  expect(new Set(ids).size).toBe(outcome === 'repeated' ? 2 : 1);
});

test('a command for which nobody waits is sent after the start-up, with the time of that moment', async () => {
  jest.useFakeTimers();
  const startedAt = Date.now();
  const sent = jest.spyOn(http, 'post').mockClear();
  void startupCache.startup();
  await createEventualAction(ActionTypes.SESSION_START, {});
  // One millisecond short of the delay, so that this step and the next pin it down to exactly
  // 6,500 ms.
  await jest.advanceTimersByTimeAsync(6_499);
  expect(sent).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  // Advancing the clock has only started the request. The promise of the spied call tells when it
  // has been answered, and the server's list is complete.
  await sent.mock.results[0]?.value;
  // `pushApiAction` reads the clock when the callback runs. Had the time been taken at
  // registration, it would equal `startedAt`.
  expect(await receivedCommands(ActionTypes.SESSION_START)).toMatchObject([{ createdAt: startedAt + 6_500 }]);
});
