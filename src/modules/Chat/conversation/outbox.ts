import type { Store } from '@reduxjs/toolkit';
import { pushApiAction } from '@/api/actions';
import { forCurrentRider } from '@/api/asker';
import { RequestFailure } from '@/api/http';
import { sendEachInOrder } from '@/api/sendInOrder';
import shortId from '@/api/shortId';
import { Analytics, Prefixes } from '@/core/analytics';
import { SessionEnded } from '@/core/sessionEnded';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { whenConnected } from '@/platform/whenConnected';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import type { RootState } from '@/store/state';

/** What a rider writes to another. It is kept on the device until the server's copy is there. */
export interface Outbox {
  /** What is still being written, with mention tokens. */
  readonly text: string;
  /** In the order in which they were sent. */
  readonly unseen: readonly SentMessage[];
}

/** A message of which the rider has not seen the server's copy. */
export interface SentMessage {
  /** The server gives its copy the same. */
  readonly _id: string;
  readonly text: string;
  readonly createdAt: number;
  /** The server has said that it has it. */
  readonly isTaken?: boolean;
}

const EMPTY: Outbox = { text: '', unseen: [] };

/** The messages that are on their way. After a restart there is none, and after a logout soon. */
const underWay = new Set<string>();

const keyOf = (state: RootState, partner: string) =>
  draftKey(state.auth.user.profile, `conversation/${partner}`);

export const outboxOf = (state: RootState, partner: string): Outbox =>
  (state.drafts[keyOf(state, partner)]?.form as Outbox | undefined) ?? EMPTY;

function change(store: Store<RootState>, partner: string, changes: Partial<Outbox>): void {
  const key = keyOf(store.getState(), partner);
  const form = { ...outboxOf(store.getState(), partner), ...changes };
  const isEmpty = !form.text && form.unseen.length === 0;
  const outlivesLogout = form.unseen.some(({ isTaken }) => !isTaken);
  store.dispatch(
    isEmpty ? drafts.dropDraft(key) : drafts.keepDraft(key, { basis: EMPTY, form, outlivesLogout }),
  );
}

export const write = (store: Store<RootState>, partner: string, text: string) =>
  change(store, partner, { text });

/** Sends what was written. Messages reach the partner in the order in which they were sent. */
export async function send(store: Store<RootState>, partner: string): Promise<void> {
  const written = outboxOf(store.getState(), partner);
  const text = written.text.trim();
  if (!text) return;
  const _id = shortId();
  change(store, partner, { text: '', unseen: [...written.unseen, { _id, text, createdAt: Date.now() }] });
  const { myProfile, auth } = store.getState();
  Analytics.logEvent(Prefixes.CHAT)
    .message_created()
    .sendWithParameters({ userId: auth.user.profile, receiverId: partner });

  const data = {
    receiverId: partner,
    text,
    avatar: getUserAvatarUrl(myProfile),
    userName: myProfile.username,
  };
  underWay.add(_id);
  try {
    await sendEachInOrder(`message:${partner}`, () =>
      insist(() => pushApiAction({ type: ActionTypes.SEND_MESSAGE, data }, undefined, _id)),
    );
    const { unseen } = outboxOf(store.getState(), partner);
    change(store, partner, {
      unseen: unseen.map((message) => (message._id === _id ? { ...message, isTaken: true } : message)),
    });
  } catch (error) {
    // Its copy may have come though the answer did not.
    if (error instanceof SessionEnded || !isUnseen(store, partner, _id)) return;
    takeBack(store, partner, _id);
    store.dispatch(notificationBar.addError(error, I18n.t('client.errors.general')));
  } finally {
    underWay.delete(_id);
  }
}

/** Waits for a connection, and says it once more when it breaks: the server takes each message once. */
async function insist(post: () => Promise<unknown>): Promise<unknown> {
  await forCurrentRider(whenConnected());
  try {
    return await post();
  } catch (error) {
    if (!(error instanceof RequestFailure) || error.response) throw error;
    await forCurrentRider(whenConnected());
    return post();
  }
}

const isUnseen = (store: Store<RootState>, partner: string, id: string) =>
  outboxOf(store.getState(), partner).unseen.some(({ _id }) => _id === id);

/** Puts the text of a message that did not get through back to what is being written. */
function takeBack(store: Store<RootState>, partner: string, id: string): void {
  const { text, unseen } = outboxOf(store.getState(), partner);
  const failed = unseen.find(({ _id }) => _id === id);
  if (!failed) return;
  change(store, partner, {
    text: text ? `${text}\n${failed.text}` : failed.text,
    unseen: unseen.filter((message) => message !== failed),
  });
}

/**
 * Lets go of the messages whose copies have come. At the opening of a conversation, nothing of what was sent before is still
 * to come: it was deleted meanwhile, or the application or the session has ended before the server had it.
 */
export function settle(
  store: Store<RootState>,
  partner: string,
  arrived: ReadonlySet<string>,
  isOpening: boolean,
): void {
  const { unseen } = outboxOf(store.getState(), partner);
  const awaited = unseen.filter(({ _id, isTaken }) => !arrived.has(_id) && !(isOpening && isTaken));
  if (awaited.length < unseen.length) change(store, partner, { unseen: awaited });
  if (!isOpening) return;
  for (const { _id } of awaited) if (!underWay.has(_id)) takeBack(store, partner, _id);
}
