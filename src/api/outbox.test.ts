/** @localServices */
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes } from '@/model/commands';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Phone } from '../../server/testServices';
import { actAs, switchRider } from '../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../test/localServices';
import { allowLogged } from '../../test/logged';
import { pause, until } from '../../test/until';
import { createAction } from './actions';
import { http } from './http';
import { outbox } from './outbox';
import { outboxEntries, type QueuedCommand } from './outboxEntries';
import { reachability } from './reachability';

const { SAVE_LIKE, DELETE_LIKE, SEND_MESSAGE, SAVE_SETTINGS } = ActionTypes;

// Jest hoists this call above the imports, so the factory keeps its own `listeners` and hands it
// out through the module. `outboxEntries` registers under its storage key `outbox`, so a test can
// call `listeners.outbox()` to play a change made in another tab.
jest.mock('@/platform/otherTabs', () => {
  const listeners: Record<string, () => void> = {};
  const onStoredByOtherTab = (name: string, listener: () => void) => {
    listeners[name] = listener;
  };
  return { listeners, onStoredByOtherTab };
});

let ada: Phone;
let bo: Phone;
const refusals: unknown[] = [];
outbox.setRefusalHandler((error) => refusals.push(error));

const message = (text: string) => ({ receiverId: bo.id, text });
const choose = (type: ActionTypes) => createAction(type, { postId: 'post', ownerId: bo.id, type: 'posts' });
const textOf = (data: unknown) => (data as { text: string }).text;
/**
 * Delivered entries are left out when the outbox is written, so this list can be empty while
 * `outboxEntries.all()` still holds messages.
 */
const onDevice = async () => JSON.parse((await keyValueStore.get('outbox')) ?? '[]');

beforeAll(async () => {
  ada = await actAs('ada');
  bo = await localServices.signUp('bo');
  await bo.command(ActionTypes.SAVE_POST, { data: { type: 'posts', text: 'Hi' } }, 'post');
});

beforeEach(() => localServices.request('DELETE ../local/faults'));

test('messages are sent in order, and executed once, although responses get lost', async () => {
  await stageFault(SEND_MESSAGE, { drop: 'request' });
  await stageFault(SEND_MESSAGE, { drop: 'response' });
  const sent = ['one', 'two', 'three'].map((text) => createAction(SEND_MESSAGE, message(text)));
  await until(async () => expect(await onDevice()).toHaveLength(3));
  await Promise.all(sent);
  const received = (await receivedCommands(SEND_MESSAGE)).filter(({ data }) => textOf(data) !== 'refused');
  expect([...new Set(received.map(({ data }) => textOf(data)))]).toEqual(['one', 'two', 'three']);
  // Retries reuse the command's id. A retry under a new one would make this four.
  expect(new Set(received.map(({ id }) => id)).size).toBe(3);
});

test('a refused message stays until the rider sends it again or deletes it', async () => {
  refusals.length = 0;
  // The first 403 rejects the promise of `createAction`. The second meets the retry, which has no
  // waiting caller, and so reaches `refusals`. The third try is accepted.
  await stageFault(SEND_MESSAGE, { status: 403, times: 2 });
  await expect(createAction(SEND_MESSAGE, message('refused'))).rejects.toThrow();
  const entry = () => outboxEntries.all().at(-1);
  const id = entry()?.command.id ?? '';
  outbox.retry(id);
  // `retry` ignores an entry that is not marked as refused. The mark is set before the handler is
  // called, so the second retry is sure to find it.
  await until(() => expect(refusals).toHaveLength(1));
  outbox.retry(id);
  await until(async () =>
    expect((await receivedCommands(SEND_MESSAGE)).map(({ data }) => textOf(data))).toContain('refused'),
  );
  await until(async () => expect(await onDevice()).toEqual([]));
  // The conversation shows it until the server's copy is there.
  expect(entry()).toMatchObject({ command: { id }, deliveredAt: expect.any(Number) });
  outbox.remove(id);
  expect(entry()?.command.id).not.toBe(id);
});

test('the unsent commands of another browser tab are neither overwritten nor lost', async () => {
  const action = { type: SEND_MESSAGE, data: message('from the other tab'), userId: ada.id, createdAt: 1 };
  const theirs = { rider: ada.id, command: { id: 'theirs', action } };
  // The id was never in this run's outbox, so each write merges the entry back in instead of
  // replacing it.
  await keyValueStore.set('outbox', JSON.stringify([theirs]));
  // Nor when the device can't be read for a moment.
  allowLogged('Busy');
  // The failed read makes the first write give up before it stores anything, because writing only
  // this tab's entries would erase the other's. The change on delivery writes again.
  jest.spyOn(keyValueStore, 'get').mockRejectedValueOnce(new Error('Busy'));
  await createAction(SEND_MESSAGE, message('from this tab'));
  await until(async () => expect(await onDevice()).toEqual([theirs]));
  outbox.resume();
  await until(async () => expect(await onDevice()).toEqual([]));
  expect((await receivedCommands(SEND_MESSAGE)).map(({ id }) => id)).toContain('theirs');
});

test('what the rider deletes in another browser tab is neither sent nor stored again', async () => {
  await stageFault(SEND_MESSAGE, { status: 403 });
  await expect(createAction(SEND_MESSAGE, message('deleted'))).rejects.toThrow();
  await stageFault(SEND_MESSAGE, { drop: 'request' });
  const unsent = createAction(SEND_MESSAGE, message('deleted'));
  // An entry counts as removed elsewhere only if this tab has seen it in storage, so both must be
  // stored before the list is emptied.
  await until(async () => expect(await onDevice()).toMatchObject([{ isRefused: true }, {}]));

  await keyValueStore.set('outbox', '[]');
  jest.requireMock('@/platform/otherTabs').listeners.outbox();
  await expect(unsent).rejects.toThrow(SessionEnded);
  await createAction(SEND_MESSAGE, message('kept'));
  await until(async () => expect(await onDevice()).toEqual([]));
  expect((await receivedCommands(SEND_MESSAGE)).map(({ data }) => textOf(data))).not.toContain('deleted');
});

test('only the newest of several choices that wait for a connection is sent', async () => {
  await stageFault(SAVE_LIKE, { drop: 'request', times: 2 });
  const first = expect(choose(SAVE_LIKE)).rejects.toThrow(SessionEnded);
  // A like that is being posted can't be replaced, so the first try has to fail before the next
  // choice is made.
  await pause(100);
  await choose(DELETE_LIKE);
  await first;
});

test('a return to an earlier choice is sent when the response to the one between them got lost', async () => {
  const likes = () => localServices.services.tables.likes.filter(({ sink }) => sink === 'post').length;
  await stageFault(DELETE_LIKE, { delayMs: 100, drop: 'response' });
  const outdated = [SAVE_LIKE, DELETE_LIKE].map((type) => choose(type).catch(() => {}));
  await until(() => likes() === 1);
  await until(() => likes() === 0);
  // The queue has had a like accepted and then lost the answer to its deletion. If the first like
  // were still remembered as the last accepted command, this equal content would be skipped and
  // the count would stay 0.
  await choose(SAVE_LIKE);
  await Promise.all(outdated);
  expect(likes()).toBe(1);
});

test('a like whose response got lost is not sent under a new id: the author would be notified twice', async () => {
  const before = (await receivedCommands(SAVE_LIKE)).length;
  await stageFault(SAVE_LIKE, { drop: 'response' });
  // After a lost response the id is unconfirmed, so the 409 counts as proof of arrival and the
  // promise resolves. A new id would give `before + 2`.
  await stageFault(SAVE_LIKE, { status: 409 });
  await choose(SAVE_LIKE);
  expect(await receivedCommands(SAVE_LIKE)).toHaveLength(before + 1);
});

test.each([
  ['a comment', ActionTypes.SAVE_COMMENT],
  ['a like', SAVE_LIKE],
  ['a post', ActionTypes.SAVE_POST],
])('%s for a club that is archived before the second try is refused, with the reason', async (_, type) => {
  const id = `club ${type}`.replace(' ', '-');
  await ada.command(ActionTypes.SAVE_CLUB, { name: 'Dawn Patrol', owner: { userId: ada.id } }, id);
  const post = { locationId: id, data: { type: 'club-posts', text: 'Hi' } };
  await ada.command(ActionTypes.SAVE_POST, post, `in-${id}`);
  await stageFault(type, { drop: 'request' });
  const about = { postId: `in-${id}`, threadId: `in-${id}`, threadType: 'post', text: 'Hi' };
  const sent = createAction(type, { ...post, ...about });
  await ada.command(ActionTypes.ARCHIVE_CLUB, { _id: id });
  const headers = { 'x-user-error-message': expect.stringContaining('archived') };
  await expect(sent).rejects.toMatchObject({ response: { headers } });
});

test('a like that could not leave the phone has not arrived', async () => {
  // While offline, the entry is queued as unposted and the failed try does not make it
  // unconfirmed. The same 409 that confirmed a like in the earlier test is therefore a refusal
  // here.
  reachability.setConnected(false);
  await stageFault(SAVE_LIKE, { drop: 'request' });
  await stageFault(SAVE_LIKE, { status: 409 });
  const liked = choose(SAVE_LIKE);
  setTimeout(() => reachability.setConnected(true), 100);
  await expect(liked).rejects.toMatchObject({ response: { status: 409 } });
});

test('during each request, the device knows that the server may have the command', async () => {
  // Taken before the spy is installed, otherwise the mock would call itself.
  const { post } = http;
  const isKnownAsUnposted: unknown[] = [];
  const posted = jest.spyOn(http, 'post').mockImplementation(async (url, body, options) => {
    const stored: readonly QueuedCommand[] = await onDevice();
    const entry = stored.find(({ command }) => command.id === (body as { id: string }).id);
    isKnownAsUnposted.push(entry?.isUnposted ?? false);
    return post(url, body, options);
  });
  await stageFault(SEND_MESSAGE, { status: 503, delayMs: 200 });
  const sent = ['one', 'two'].map((text) => createAction(SEND_MESSAGE, message(text)));
  // 'two' gets the flag because its queue is busy with 'one' for 200 ms. Seeing it stored here
  // shows that it was really cleared before the request for 'two'.
  await until(async () => expect((await onDevice()).at(-1)).toMatchObject({ isUnposted: true }));
  await Promise.all(sent);
  // Two requests for 'one', the first answered with 503, and one for 'two'. A `true` would mean
  // that, if the application ended during that request, the next run would take a 409 for a
  // refusal although the message had arrived.
  expect(isKnownAsUnposted).toEqual([false, false, false]);
  posted.mockRestore();
});

test('deleting something that is gone already succeeds', async () => {
  await createAction(ActionTypes.DELETE_POST, { id: 'gone' });
  // The rule has `isDeletion`, so `post` turns this error into a result with the command's id. A
  // rejection would fail the test.
  await stageFault(DELETE_LIKE, { status: 404 });
  await choose(DELETE_LIKE);
});

test("a rider's commands wait over a logout, and are not sent for another rider", async () => {
  await stageFault(SAVE_SETTINGS, { drop: 'request' });
  const saved = createAction(SAVE_SETTINGS, { useMetricUnits: true });
  switchRider(bo);
  outbox.resume();
  // The next try fails the rider check, which rejects the caller but leaves the entry in the
  // outbox. Waiting for that lets the old loop end before ada is back.
  await expect(saved).rejects.toThrow(SessionEnded);
  expect(await receivedCommands(SAVE_SETTINGS)).toEqual([]);
  switchRider(ada);
  outbox.resume();
  await until(async () => expect(await receivedCommands(SAVE_SETTINGS)).toMatchObject([{ rider: ada.id }]));
});
