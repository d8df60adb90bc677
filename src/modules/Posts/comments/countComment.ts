import type { Store } from '@reduxjs/toolkit';
import type { ActionEnvelope } from '@/api/command';
import { outboxEntries } from '@/api/outboxEntries';
import { correctOlderReads, withFields } from '@/api/ownWrites';
import type { NewComment } from '@/api/posts';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import { domainActionCreators } from '@/store/domain';
import { actionCreators as eventActions } from '@/store/domain/events';
import type { RootState } from '@/store/state';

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
 * Counts a comment that the server has accepted, in its thread and for the analytics: at the first try, after the rider
 * has sent it again, or after a restart.
 */
export function countComment(store: Store<RootState>, { id, action }: ActionEnvelope): void {
  if (action.type !== ActionTypes.SAVE_COMMENT) return;
  const { clientId = '', threadId, threadType, ownerId, mentions } = action.data as NewComment;
  // The rider may have deleted it while it was being sent.
  if (outboxEntries.all().some(({ command }) => command.id === id)) changeCommentCount(store, threadId, 1);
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

/**
 * Changes how many comments a post or an event shows, once the server has accepted one or a deletion. Older responses
 * don't bring the last number back.
 */
export function changeCommentCount(store: Store<RootState>, threadId: string, change: 1 | -1): void {
  const name = change > 0 ? 'incrementCommentCount' : 'decrementCommentCount';
  const { events, posts } = store.getState().domain;
  if (events[threadId]) store.dispatch(eventActions[name](threadId));
  if (posts[threadId]) store.dispatch(domainActionCreators.post[name](threadId));
  const { domain } = store.getState();
  const { commentCount: shown = 0 } = domain.posts[threadId] ?? domain.events[threadId] ?? {};
  const latest = change > 0 ? Math.max : Math.min;
  void correctOlderReads(threadId, (received: { readonly commentCount?: number }) =>
    withFields(received, { commentCount: latest(received.commentCount ?? 0, shown) }),
  );
}
