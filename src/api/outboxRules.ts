import { ActionTypes } from '@/model/commands';
import type { Club, ProductUpdate } from '@/model/records';
import type { ApiAction } from './command';

/** `Data` has the fields that the rule reads of a command's data. */
interface OutboxRule<Data = never> {
  /** Identifies what the command is about. Commands about the same thing are sent one after the other. */
  readonly subject: (data: Data) => string;
  /**
   * Each command contains the whole state, such as "follow" or "don't follow". Of those that wait, only the newest is
   * sent.
   */
  readonly isState?: true;
  /** The rider wrote it: after a refusal it stays in the outbox, until the rider sends it again or deletes it. */
  readonly isWritten?: true;
  /**
   * Screens do not get the result from the response but from a subscription or another request, maybe later. The
   * command stays in the outbox until a screen has the result, so that it never disappears in between.
   */
  readonly staysUntilShown?: true;
  /** It deletes something, such as a post or a like. If that is gone already, the command counts as done. */
  readonly isDeletion?: true;
  /** For a type of which only some commands go through the outbox. */
  readonly isFor?: (data: Data) => boolean;
}

type Ids<Name extends string> = Readonly<Record<Name, string>>;

const like: OutboxRule<Ids<'postId'>> = { subject: ({ postId }) => `like:${postId}`, isState: true };
const follow: OutboxRule<Ids<'subscribee'>> = {
  subject: ({ subscribee }) => `follow:${subscribee}`,
  isState: true,
};
const block: OutboxRule<Ids<'sink'>> = { subject: ({ sink }) => `block:${sink}`, isState: true };
const pin: OutboxRule<Ids<'id'>> = { subject: ({ id }) => `pin:${id}`, isState: true };
const deletion: OutboxRule<Ids<'id'> & Partial<Ids<'_id'>>> = {
  subject: ({ _id, id }) => `delete:${_id ?? id}`,
  isDeletion: true,
};
const commentIn = ({ threadId }: Ids<'threadId'>) => `comment:${threadId}`;
const membership: OutboxRule<Ids<'clubId'>> = {
  subject: ({ clubId }) => `membership:${clubId}`,
  isState: true,
};
const archive: OutboxRule<Ids<'_id'>> = { subject: ({ _id }) => `archive:${_id}`, isState: true };
const notifications = { subject: () => 'notifications' };

/** The commands that go through the outbox: what riders choose and write. For all others the rider waits. */
const outboxRules = {
  [ActionTypes.SAVE_LIKE]: like,
  [ActionTypes.DELETE_LIKE]: { ...like, isDeletion: true },
  [ActionTypes.SAVE_SUBSCRIBER]: follow,
  [ActionTypes.DELETE_SUBSCRIBER]: { ...follow, isDeletion: true },
  [ActionTypes.BLOCK]: block,
  [ActionTypes.UNBLOCK]: { ...block, isDeletion: true },
  [ActionTypes.PIN_POST]: pin,
  [ActionTypes.UNPIN_POST]: { ...pin, isDeletion: true },
  [ActionTypes.SAVE_FAVORITE]: {
    subject: ({ postId }: Ids<'postId'>) => `favorite:${postId}`,
    isState: true,
  },
  [ActionTypes.SOCIAL_SHARE_POST]: { subject: ({ itemId }: Ids<'itemId'>) => `share:${itemId}` },
  [ActionTypes.HASHTAG_CREATE]: { subject: ({ hashtag }: Ids<'hashtag'>) => `hashtag:${hashtag}` },
  [ActionTypes.JOIN_CLUB]: membership,
  [ActionTypes.LEAVE_CLUB]: membership,
  [ActionTypes.ARCHIVE_CLUB]: archive,
  [ActionTypes.UNARCHIVE_CLUB]: archive,
  [ActionTypes.INVITE_TO_CLUB]: { subject: ({ club }: { club: Pick<Club, '_id'> }) => `invite:${club._id}` },
  [ActionTypes.ADD_EVENT_RESERVATION]: { subject: ({ id }: Ids<'id'>) => `reservation:${id}`, isState: true },
  [ActionTypes.SEND_EVENT_INVITE]: { subject: ({ id }: Ids<'id'>) => `invite:${id}` },
  [ActionTypes.CANCEL_EVENT]: { subject: ({ id }: Ids<'id'>) => `cancel:${id}` },
  [ActionTypes.SAVE_SETTINGS]: { subject: () => 'settings' },

  [ActionTypes.DELETE_POST]: deletion,
  [ActionTypes.ADMIN_DELETE_POST]: deletion,
  [ActionTypes.HIDE_POST]: deletion,
  [ActionTypes.DELETE_ACTIVITY]: deletion,
  // In the queue of the new comments: a comment has to arrive before it can be deleted.
  [ActionTypes.DELETE_COMMENT]: { subject: commentIn, isDeletion: true },

  // Only for deletions: when a product is saved, the rider waits in the form.
  [ActionTypes.GARAGE_PRODUCT_UPDATE]: {
    subject: ({ clientId }: ProductUpdate) => `delete:${clientId}`,
    isDeletion: true,
    isFor: ({ payload }: ProductUpdate) => payload === null,
  },
  [ActionTypes.GALLERY_FEATURE_MEDIA]: {
    subject: ({ documentId }: Ids<'documentId'>) => `cover:${documentId}`,
    isState: true,
  },

  [ActionTypes.MARK_AS_READ]: notifications,
  [ActionTypes.MARK_ALL_AS_READ]: notifications,
  [ActionTypes.DELETE_NOTIFICATION]: notifications,

  [ActionTypes.SEND_MESSAGE]: {
    subject: ({ receiverId }: Ids<'receiverId'>) => `message:${receiverId}`,
    isWritten: true,
    staysUntilShown: true,
  },
  // In the queue of the new messages: one that is written afterwards must not be deleted too.
  [ActionTypes.DELETE_CHATROOM]: {
    subject: ({ roomId }: Ids<'roomId'>) => `message:${roomId}`,
    isDeletion: true,
  },
  [ActionTypes.SAVE_COMMENT]: { subject: commentIn, isWritten: true, staysUntilShown: true },
} satisfies Partial<Record<ActionTypes, OutboxRule>>;

/** The commands that have a rule. */
export type OutboxCommand = keyof typeof outboxRules;

/** The fields that a command's rule reads. With a wrong id, the command would replace commands about other things. */
export type DataFor<Type extends ActionTypes> =
  typeof outboxRules extends Record<Type, OutboxRule<infer Data>> ? Data : unknown;

export const findRule = ({ type }: ApiAction): OutboxRule | undefined =>
  (outboxRules as Partial<Record<ActionTypes, OutboxRule>>)[type];

export function isForOutbox(action: ApiAction): boolean {
  const rule = findRule(action);
  return rule !== undefined && (rule.isFor?.(action.data as never) ?? true);
}
