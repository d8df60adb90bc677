/** @localServices */
import { SessionEnded } from '@/core/sessionEnded';
import { ActionTypes, EventCategory } from '@/model/commands';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Phone } from '../../server/testServices';
import { actAs, speakFor } from '../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../test/localServices';
import { pause, until } from '../../test/until';
import { createAction } from './actions';
import { outbox } from './outbox';
import { outboxEntries } from './outboxEntries';
import { fetchPost } from './posts';

const { SAVE_LIKE, DELETE_LIKE, SEND_MESSAGE, SAVE_SETTINGS } = ActionTypes;

let ada: Phone;
let bo: Phone;
const refusals: unknown[] = [];
outbox.onRefusal((error) => refusals.push(error));

const message = (text: string) => ({ receiverId: bo.id, text });
const texts = async () =>
  (await receivedCommands(SEND_MESSAGE)).map(({ data }) => (data as { text: string }).text);
const onDevice = async () => JSON.parse((await keyValueStore.get('outbox')) ?? '[]');

/** Of a command that an earlier run of the application has not got through. */
const left = (id: string, type: ActionTypes, data: unknown, rider = ada.id) => ({
  rider,
  command: {
    id,
    action: { type, data, eventCategory: EventCategory.INTERACTION, createdAt: 1, userId: rider },
  },
});

beforeAll(async () => {
  ada = await actAs('ada');
  bo = await localServices.signUp('bo');
  await bo.command(ActionTypes.SAVE_POST, { data: { type: 'posts', text: 'Hi' } }, 'post');
});

test('what an earlier run has left is sent at the start, before lists are read; a refusal is told', async () => {
  const like = { postId: 'post', ownerId: bo.id, type: 'posts' };
  await keyValueStore.set(
    'outbox',
    JSON.stringify([
      left('like', SAVE_LIKE, like),
      left('none', SAVE_LIKE, { ...like, postId: 'gone' }),
      left('foreign', SEND_MESSAGE, message('from bo'), bo.id),
    ]),
  );
  await stageFault(SAVE_LIKE, { delayMs: 300 });
  outbox.resume();
  expect((await fetchPost('post')).data.data.likedByMe).toBe(true);
  await until(() => refusals.length > 0);
  expect(await onDevice()).toMatchObject([{ command: { id: 'foreign' } }]);
});

test('messages leave in order, each once, although answers get lost', async () => {
  await stageFault(SEND_MESSAGE, { drop: 'request' });
  await stageFault(SEND_MESSAGE, { drop: 'answer' });
  const sent = ['one', 'two', 'three'].map((text) => createAction(SEND_MESSAGE, message(text)));
  await until(async () => expect(await onDevice()).toHaveLength(4));
  await Promise.all(sent);
  expect([...new Set(await texts())]).toEqual(['one', 'two', 'three']);
  expect(new Set((await receivedCommands(SEND_MESSAGE)).map(({ id }) => id)).size).toBe(3);
});

test('what was written stays after a refusal, until the rider sends it again or deletes it', async () => {
  refusals.length = 0;
  await stageFault(SEND_MESSAGE, { status: 403, times: 2 });
  await expect(createAction(SEND_MESSAGE, message('refused'))).rejects.toThrow();
  const entry = () => outboxEntries.all().at(-1);
  const id = entry()?.command.id ?? '';
  outbox.retry(id);
  await until(() => expect(refusals).toHaveLength(1));
  outbox.retry(id);
  await until(async () => expect(await texts()).toContain('refused'));
  await until(async () => expect(await onDevice()).toHaveLength(1));
  // The conversation shows it until the server's copy is there.
  expect(entry()).toMatchObject({ command: { id }, isAnswered: true });
  outbox.remove(id);
  expect(entry()?.command.id).not.toBe(id);
});

test('of choices that wait for a connection the newest counts', async () => {
  await stageFault(SAVE_LIKE, { drop: 'request', times: 2 });
  const choose = (type: ActionTypes) => createAction(type, { postId: 'post', ownerId: bo.id, type: 'posts' });
  const first = expect(choose(SAVE_LIKE)).rejects.toThrow(SessionEnded);
  await pause(100);
  await choose(DELETE_LIKE);
  await first;
});

test('what is gone already counts as deleted', async () => {
  await createAction(ActionTypes.DELETE_POST, { id: 'gone' });
});

test('who leaves finds it sent when they are back, and nobody else sends it', async () => {
  await stageFault(SAVE_SETTINGS, { drop: 'request' });
  const saved = createAction(SAVE_SETTINGS, { useMetricUnits: true });
  speakFor(bo);
  outbox.resume();
  await expect(saved).rejects.toThrow(SessionEnded);
  expect(await receivedCommands(SAVE_SETTINGS)).toEqual([]);
  speakFor(ada);
  outbox.resume();
  await until(async () => expect(await receivedCommands(SAVE_SETTINGS)).toMatchObject([{ rider: ada.id }]));
});
