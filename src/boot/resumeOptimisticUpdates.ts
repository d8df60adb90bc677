import type { Store } from '@reduxjs/toolkit';
import { outbox } from '@/api/outbox';
import type { OutboxCommand } from '@/api/outboxRules';
import { getSessionRiderId } from '@/api/sessionConnection';
import { ActionTypes } from '@/model/commands';
import type { ReservationStatus } from '@/model/entities';
import type { SettingsState } from '@/model/records';
import { cancellationOf, invitationTo, reservationOf } from '@/modules/Events/optimisticUpdates';
import { likeOf } from '@/modules/Posts/useToggleLike';
import { type ClubCommand, sendClubCommand } from '@/shared/clubs/pendingClubCommands';
import { followUpdate } from '@/shared/profile/useFollow';
import { deletionOf, hidingOf } from '@/store/domain/deletionOf';
import { type OptimisticField, updateOptimistically } from '@/store/optimisticUpdate';
import { resumeSettings } from '@/store/settings/saveSettings';
import type { RootState } from '@/store/state';

interface PendingCommand {
  readonly store: Store<RootState>;
  readonly type: ActionTypes;
  /** Each command has only some of these. */
  readonly data: Readonly<
    Record<'id' | 'postId' | 'recipientId' | 'subscribee', string> & {
      status: ReservationStatus;
    } & Partial<SettingsState>
  >;
  /** Resolves with the server's response. The outbox itself sends the command. */
  readonly send: () => Promise<unknown>;
}

const resumeClub = ({ type, data, send }: PendingCommand) =>
  sendClubCommand({ type: type as ClubCommand, data }, send);
const resumeLike = (isLiked: boolean) => (pending: PendingCommand) =>
  resume(pending, likeOf(pending.data.postId), isLiked, !isLiked);
const resumeFollow = (follows: boolean) => (pending: PendingCommand) =>
  resume(pending, followUpdate(pending.data.subscribee, getSessionRiderId()), follows, !follows);
const resumeDeletion = (kind: 'posts' | 'comments') => (pending: PendingCommand) =>
  resume(pending, deletionOf(kind, pending.data.id), true, false);

/**
 * `before` is the value to go back to if the server refuses. The field's own `pauseMs` is left out, since the outbox is
 * sending already.
 */
function resume<Value>(
  { store, send }: PendingCommand,
  { subject, read, show, isShown }: OptimisticField<Value>,
  value: Value,
  before: Value,
) {
  for (const action of [show(before, store.getState())].flat()) store.dispatch(action);
  return updateOptimistically(store, { subject, read, show, isShown, send }, value);
}

/**
 * How to show each pending command's change again. With `null`, screens show what the server still has, until the
 * command is sent: mostly for a moment, since the first reads wait for the outbox.
 */
const resumers: Readonly<Record<OutboxCommand, ((pending: PendingCommand) => Promise<unknown>) | null>> = {
  [ActionTypes.SAVE_LIKE]: resumeLike(true),
  [ActionTypes.DELETE_LIKE]: resumeLike(false),
  [ActionTypes.SAVE_SUBSCRIBER]: resumeFollow(true),
  [ActionTypes.DELETE_SUBSCRIBER]: resumeFollow(false),
  [ActionTypes.DELETE_POST]: resumeDeletion('posts'),
  [ActionTypes.ADMIN_DELETE_POST]: resumeDeletion('posts'),
  [ActionTypes.HIDE_POST]: (pending) => resume(pending, hidingOf(pending.data.id), true, false),
  [ActionTypes.DELETE_ACTIVITY]: resumeDeletion('posts'),
  [ActionTypes.DELETE_COMMENT]: resumeDeletion('comments'),
  [ActionTypes.ADD_EVENT_RESERVATION]: (pending) =>
    resume(pending, reservationOf(pending.data.id), pending.data.status, null),
  [ActionTypes.CANCEL_EVENT]: (pending) => resume(pending, cancellationOf(pending.data.id), true, false),
  [ActionTypes.SEND_EVENT_INVITE]: (pending) =>
    resume(pending, invitationTo(pending.data.id, pending.data.recipientId), true, false),
  [ActionTypes.JOIN_CLUB]: resumeClub,
  [ActionTypes.LEAVE_CLUB]: resumeClub,
  [ActionTypes.INVITE_TO_CLUB]: resumeClub,
  [ActionTypes.SAVE_SETTINGS]: ({ store, data, send }) => resumeSettings(store, data, send()),
  [ActionTypes.ARCHIVE_CLUB]: resumeClub,
  [ActionTypes.UNARCHIVE_CLUB]: resumeClub,

  [ActionTypes.BLOCK]: null,
  [ActionTypes.UNBLOCK]: null,
  [ActionTypes.PIN_POST]: null,
  [ActionTypes.UNPIN_POST]: null,
  [ActionTypes.GARAGE_PRODUCT_UPDATE]: null,
  [ActionTypes.GALLERY_FEATURE_MEDIA]: null,
  [ActionTypes.MARK_AS_READ]: null,
  [ActionTypes.MARK_ALL_AS_READ]: null,
  [ActionTypes.DELETE_NOTIFICATION]: null,
  [ActionTypes.DELETE_CHATROOM]: null,

  // Their lists show what the outbox contains.
  [ActionTypes.SAVE_COMMENT]: null,
  [ActionTypes.SEND_MESSAGE]: null,

  // No screen shows them.
  [ActionTypes.SAVE_FAVORITE]: null,
  [ActionTypes.SOCIAL_SHARE_POST]: null,
  [ActionTypes.HASHTAG_CREATE]: null,
};

/** Shows the changes of an earlier run that are still in the outbox: the server's responses don't contain them yet. */
export async function resumeOptimisticUpdates(
  store: Store<RootState>,
  onRefusal: (error: unknown) => void,
): Promise<void> {
  for (const { id, action } of await outbox.fromEarlierRun()) {
    const { type, data } = action;
    const send = () => outbox.waitFor(id);
    const resumer = resumers[type as OutboxCommand];
    resumer?.({ store, type, data: data as PendingCommand['data'], send }).catch(onRefusal);
  }
}
