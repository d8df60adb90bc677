/** @localServices */
import { startupCache } from '@/api/startupCache';
import { ActionTypes } from '@/model/commands';
import { ContactType } from '@/model/community';
import { PostType } from '@/model/entities';
import { ChannelMessageTypes } from '@/model/notifications';
import type { ChannelMessage } from '@/model/records';
import * as documentDatabase from '@/platform/documentDatabase';
import { useChannelListener } from '@/shared/hooks/useChannelListener';
import type { Phone } from '../../server/testServices';
import { localServices } from '../../test/localServices';
import { allowLogged } from '../../test/logged';
import { renderInApp } from '../../test/render';
import { signInAs } from '../../test/signInAs';
import { until } from '../../test/until';
import { ChannelListener } from './ChannelListener';

const { documents } = localServices.services;
let ada: Phone;
/**
 * The ids of the messages still in the rider's channel. The listener deletes what it has handled,
 * so the tests read its progress from what is left.
 */
const waiting = () => documents.list(`channels/${ada.id}/messages`).map(([id]) => id);

/** Writes a message as the server does. */
function writeMessage(id: string, type: ChannelMessageTypes, message: Partial<ChannelMessage> = {}) {
  // By default a message is one that the listener's subscription accepts: "online", unseen and
  // just created. A test overrides only what it is about.
  documents.set(`channels/${ada.id}/messages/${id}`, {
    type,
    createdAt: Date.now(),
    pullMode: 'online',
    isSeen: false,
    payload: {},
    ...message,
  });
}

/** Puts the application into its start-up, or after it. */
const setStarting = (isStarting: boolean) =>
  Object.assign(startupCache, { afterObservers: isStarting ? [] : null });

// Starts each test after the start-up, so that a listener needn't wait for it; the first test goes
// back into it.
beforeEach(async () => {
  ada = await signInAs();
  setStarting(false);
});

// Two listeners wait for the end of the start-up, and one is unmounted just before it. The single
// read afterwards must be that of the other, which also proves that the waiting callbacks did run.
test('nothing is read before the start-up is over, nor after a sign-out during it', async () => {
  setStarting(true);
  jest.useFakeTimers();
  const read = jest.spyOn(documentDatabase, 'fetchDocuments').mockResolvedValueOnce([]);
  // The database's own timers would wait for the fake clock.
  jest.spyOn(documentDatabase, 'subscribeToDocuments').mockReturnValueOnce(() => {});
  const { unmount } = renderInApp(<ChannelListener />);
  renderInApp(<ChannelListener />);
  void startupCache.startup();
  // One millisecond short of the 6,500 after which the waiting callbacks run.
  await jest.advanceTimersByTimeAsync(6_499);
  expect(read).not.toHaveBeenCalled();
  unmount();
  await jest.advanceTimersByTimeAsync(1);
  expect(read).toHaveBeenCalledTimes(1);
  // The other tests wait for the database in real time, so the fake clock must not outlast this
  // one.
  jest.useRealTimers();
});

test('a post that was taken down is fetched again, with its copies', async () => {
  for (const id of ['p', 'q', 'r'])
    await ada.command(ActionTypes.SAVE_POST, { data: { type: PostType.Post, text: id } }, id);
  await ada.command(ActionTypes.DELETE_POST, { id: 'p' });
  const { store } = renderInApp(<ChannelListener />);
  const posts = () => store.getState().domain.posts;
  // The message names one post directly and two as its copies; all three have to arrive in the
  // store.
  writeMessage('taken-down', ChannelMessageTypes.POST_DELETE, {
    payload: { postId: 'p', sharedIds: ['q', 'r'] },
  });
  await until(() => Boolean(posts().p && posts().q && posts().r));
  // The server still answers for a deleted post, with a mark. That is how the reload tells the
  // screens that it is gone.
  expect(posts().p).toMatchObject({ isDeleted: true });
  await until(() => waiting().length === 0);
});

test('what was meant for the next start is read however old it is, the rest only when it is fresh', async () => {
  // 121 seconds is just past the limit of 120. The "offline" query has no limit and takes
  // "for-later"; the subscription takes "fresh" and passes over "too-late", which therefore is
  // never deleted. No handler exists for this type, but handled messages are deleted all the same.
  const createdAt = Date.now() - 121_000;
  writeMessage('for-later', ChannelMessageTypes.POST_RESOLVED, { createdAt, pullMode: 'offline' });
  writeMessage('too-late', ChannelMessageTypes.POST_RESOLVED, { createdAt });
  writeMessage('fresh', ChannelMessageTypes.POST_RESOLVED);
  renderInApp(<ChannelListener />);
  await until(() => waiting().length === 1);
  expect(waiting()).toEqual(['too-late']);
});

/**
 * Listens for a bike's pictures as a screen would, next to the `ChannelListener` that deletes the
 * messages.
 */
function BikeScreen({ onBike }: { onBike: (id: string | undefined) => void }) {
  useChannelListener([ChannelMessageTypes.GARAGE_MEDIA_SUCCESS], ({ payload }) => onBike(payload.productId));
  return <ChannelListener />;
}

test('the address book is done when the server says so, and a screen gets the messages that it listens to', async () => {
  allowLogged('device contacts failed');
  const onBike = jest.fn();
  const { store } = renderInApp(<BikeScreen onBike={onBike} />);
  const status = () => store.getState().contacts.deviceSavingStatus;
  writeMessage('bike', ChannelMessageTypes.GARAGE_MEDIA_SUCCESS, { payload: { productId: 'bike' } });
  // A failure of the Facebook contacts must leave the status of the device's address book alone.
  writeMessage('facebook', ChannelMessageTypes.CONTACT_INGESTION_FAILURE, {
    payload: { type: ContactType.Facebook },
  });
  // Waits until both messages are handled; otherwise "idle" would be found simply because nothing
  // had happened yet.
  await until(() => waiting().length === 0);
  expect(status()).toBe('idle');
  writeMessage('device', ChannelMessageTypes.CONTACT_INGESTION_FAILURE, {
    payload: { type: ContactType.Device },
  });
  await until(() => status() === 'failed');
  // Reported once when the message arrived, and once when it was deleted.
  await until(() => onBike.mock.calls.length === 2);
  expect(onBike.mock.calls).toEqual([['bike'], ['bike']]);
});
