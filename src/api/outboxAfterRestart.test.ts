/** @localServices */
import { ActionTypes, EventCategory } from '@/model/commands';
import { keyValueStore } from '@/platform/keyValueStore';
import { actAs } from '../../test/actAs';
import { localServices, stageFault } from '../../test/localServices';
import { until } from '../../test/until';
import { outbox } from './outbox';
import { outboxEntries } from './outboxEntries';
import { fetchPost } from './posts';

const { SAVE_LIKE, SEND_MESSAGE } = ActionTypes;

/** A command that an earlier run of the application has not sent. */
const unsent = (rider: string, id: string, type: ActionTypes, data: unknown) => ({
  rider,
  command: {
    id,
    action: { type, data, eventCategory: EventCategory.INTERACTION, createdAt: 1, userId: rider },
  },
});

test('commands of an earlier run are sent at the start, before lists are read; a refusal is shown', async () => {
  const refusals: unknown[] = [];
  outbox.setRefusalHandler((error) => refusals.push(error));
  const ada = await actAs('ada');
  const bo = await localServices.signUp('bo');
  await bo.command(ActionTypes.SAVE_POST, { data: { type: 'posts', text: 'Hi' } }, 'post');
  const like = { postId: 'post', ownerId: bo.id, type: 'posts' };
  // Jest gives each test file fresh modules, so the outbox starts empty and takes these entries
  // for those of an earlier run. Their equal `createdAt` means that sorting keeps the stored
  // order.
  await keyValueStore.set(
    'outbox',
    JSON.stringify([
      unsent(ada.id, 'like', SAVE_LIKE, like),
      unsent(ada.id, 'none', SAVE_LIKE, { ...like, postId: 'gone' }),
      unsent(ada.id, 'arrived', SEND_MESSAGE, { receiverId: bo.id, text: 'from ada' }),
      { ...unsent(ada.id, 'refused', SEND_MESSAGE, { receiverId: bo.id, text: 'new' }), isUnposted: true },
      unsent(bo.id, 'foreign', SEND_MESSAGE, { receiverId: ada.id, text: 'from bo' }),
    ]),
  );
  // The delay is well below `CATCH_UP_MS`, so `fetchPost` sees the like only because reads wait
  // for it.
  await stageFault(SAVE_LIKE, { delayMs: 300 });
  // The server may have the first message already. The second was never posted.
  await stageFault(SEND_MESSAGE, { status: 409, times: 2 });
  outbox.resume();
  expect((await fetchPost('post')).data.data.likedByMe).toBe(true);
  // One refusal is for the like of a missing post, the other for the message 'refused'. Restoring
  // marks only entries without `isUnposted` as unconfirmed, so the same 409 confirms 'arrived' but
  // refuses 'refused'.
  await until(() => refusals.length === 2);
  // Both likes are gone, one accepted and one refused, since only written commands are kept after
  // a refusal. The entry of bo is not touched while ada is signed in.
  expect(outboxEntries.all()).toMatchObject([
    { command: { id: 'arrived' }, deliveredAt: expect.any(Number) },
    { command: { id: 'refused' }, isRefused: true },
    { command: { id: 'foreign' } },
  ]);
  await outboxEntries.whenStored();
  const onDevice = JSON.parse((await keyValueStore.get('outbox')) ?? '[]');
  // 'arrived' is missing here because delivered entries are kept in memory only.
  expect(onDevice).toMatchObject([{ command: { id: 'refused' } }, { command: { id: 'foreign' } }]);
});
