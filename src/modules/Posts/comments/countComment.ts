import type { ActionEnvelope } from '@/api/command';
import type { NewComment } from '@/api/posts';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';

/** How the rider came to the thread. */
interface CommentOrigin {
  readonly origin: string;
  readonly viewedCommentPreview: boolean;
}

/** By the comment's client id. They are only for the analytics, so a restart may lose them. */
const origins = new Map<string, CommentOrigin>();

export const setCommentOrigin = (clientId = '', origin: CommentOrigin): void =>
  void origins.set(clientId, origin);

/**
 * Sends the events of a comment that the server has accepted: at the first try, after the rider has sent it again, or
 * after a restart.
 */
export function countComment({ action }: ActionEnvelope): void {
  if (action.type !== ActionTypes.SAVE_COMMENT) return;
  const { clientId = '', threadId, threadType, ownerId, mentions } = action.data as NewComment;
  const { origin = '', viewedCommentPreview = false } = origins.get(clientId) ?? {};
  origins.delete(clientId);
  Analytics.logEvent(Prefixes.POST).comment().sendWithParameters({
    postId: threadId,
    ownerId,
    mediaType: null,
    userId: action.userId,
    origin,
    viewedCommentPreview,
  });
  if (!mentions) return;
  Analytics.logEvent(Prefixes.MENTION)
    .create()
    .sendWithParameters({ postType: threadType, comment: true })
    .times(mentions.length);
}
