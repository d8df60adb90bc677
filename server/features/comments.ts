/*
 * Lists, saves and deletes the comments under posts and events. Both kinds of parent are first
 * turned into one Thread value by findThread, so that listing and notifying can treat them alike.
 * Saving runs from that lookup through the club check and the insert to the count on the parent's
 * row, and ends with the notifications. The count is stored with the parent instead of being
 * computed on reading, so code that adds or removes a comment must also call updateCommentCount.
 */
import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { Permissions } from '../../src/model/community';
import { PostType } from '../../src/model/entities';
import { ChannelDomains, NotificationCategories } from '../../src/model/notifications';
import type { Comment } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asText, type Complete } from '../core/data';
import type { Feature, RiderRequest } from '../core/feature';
import { Refusal } from '../core/http';
import { type Page, showPage } from '../core/paging';
import type { Services } from '../core/services';
import { create } from '../core/tables';
import { requireActiveClub } from './clubAccess';
import { notify } from './notifications';
import { readText } from './postContent';
import { domainOf, notifyMentioned, routeTo } from './publishPosts';
import { authorOf } from './summaries';
import { findEvent } from './visibleEvents';
import { postsFor } from './visiblePosts';
import { canSee } from './visibleRiders';

export const comments: Feature = {
  requests: {
    'GET api/v2/posts/:id/comments': (request) => list(request, 'post'),
    'GET api/v2/events/:id/comments': (request) => list(request, 'event'),
  },
  commands: {
    [ActionTypes.SAVE_COMMENT]: (data, { id, rider, services }) => {
      const { tables } = services;
      // Any value but 'event', even a missing one, means a post, so the id is then looked up among
      // the posts.
      const threadType = data.threadType === 'event' ? 'event' : 'post';
      const thread = findThread(services, rider, threadType, asText(data.threadId));
      // Event threads carry no clubId and skip this check.
      if (thread.clubId) requireActiveClub(services, thread.clubId, rider, Permissions.writePost);
      // The fields from userId on come after the spread of readText, so they win over fields of
      // the same name in it. The ownerId is the club for a club post, otherwise the owner of the
      // thread.
      const comment = create<Comment>(tables.comments, id, {
        id,
        clientId: asText(data.clientId),
        ...readText(data),
        userId: rider,
        authorName: '',
        threadId: thread.id,
        threadType,
        postId: thread.id,
        ownerId: thread.clubId ?? thread.ownerId,
        type: thread.type,
        createdAt: services.now(),
      } satisfies Complete<StoredComment>);
      updateCommentCount(services, comment, 1);
      notifyThread(services, thread, comment);
    },

    [ActionTypes.DELETE_COMMENT]: (data, { rider, services }) => {
      // A comment that is already gone ends the command quietly, so a repeated deletion does not
      // lower the count twice.
      const comment = services.tables.comments.get(asText(data._id));
      if (!comment) return;
      if (comment.userId !== rider)
        throw new Refusal(403, 'not_yours', ({ refusals }) => refusals.commentOfAnother);
      removeComment(services, comment);
    },
  },
};

/**
 * Does not check who asks, so the caller must. It needs the whole comment, because the thread is
 * read from it after the row is deleted. A second call for the same comment would lower the count
 * again.
 */
export function removeComment(services: Services, comment: Comment): void {
  services.tables.comments.delete(comment.id);
  updateCommentCount(services, comment, -1);
}

/** A comment without what is added for each reader, or only on the device. */
type StoredComment = Omit<
  Comment,
  'profilePhotoUrl' | 'authorIsAdmin' | 'accountTypes' | 'isDeleted' | 'optimistic'
>;

/** A post or an event that has comments. */
interface Thread {
  readonly id: string;
  readonly ownerId: string;
  /** The club of a club post. */
  readonly clubId?: string;
  readonly type?: PostType;
  /** The word for it in notifications. */
  readonly domain: string;
  readonly route: SignedInRoutes;
  /** The parameters of the screen that shows a comment. */
  readonly paramsFor: (comment: string) => Readonly<Record<string, string>>;
  /**
   * Asked about the riders to be notified, not about the one who writes the comment.
   */
  isReadableBy(rider: string): boolean;
}

/** Returns the post or the event, if the rider may read its comments. */
function findThread(services: Services, rider: string, type: Comment['threadType'], id: string): Thread {
  if (type === 'event') {
    const { ownerId } = findEvent(services, rider, id);
    return {
      id,
      ownerId,
      domain: PostType.Event,
      route: SignedInRoutes.EventDetails,
      // The comment's id is ignored: the notification opens the event itself.
      paramsFor: () => ({ eventId: id }),
      isReadableBy: () => true,
    };
  }
  const post = postsFor(services, rider).findReadable(id);
  // The post's locationId is what the thread uses as the id of its club.
  const { ownerId, locationId: clubId, data } = post;
  return {
    id,
    ownerId,
    clubId,
    type: data.type,
    domain: domainOf(post),
    route: SignedInRoutes.Comments,
    paramsFor: (comment) => ({ ...routeTo(post), anchor: comment }),
    // Looks the post up as the given reader, whose view may differ from that of the commenter.
    isReadableBy: (reader) => postsFor(services, reader).isListed(post),
  };
}

function list({ rider, param, query, services }: RiderRequest, type: Comment['threadType']): Page<Comment> {
  const { id } = findThread(services, rider, type, param('id'));
  // Comments by riders whom the reader cannot see are left out, so the list may be shorter than
  // the stored count.
  const found = services.tables.comments.filter(
    ({ threadId, userId }) => threadId === id && canSee(services, rider, userId),
  );
  return showPage(query, found, {
    time: ({ createdAt }) => createdAt,
    id: (comment) => comment.id,
    // The author's details are looked up at each reading and override the stored ones, such as the
    // empty authorName.
    show: (comment) => ({ ...comment, ...authorOf(services, comment.userId) }),
  });
}

/** Updates the comment count of the post or the event. */
function updateCommentCount(
  { tables, now }: Services,
  { threadType, threadId }: Comment,
  difference: number,
): void {
  // A missing thread or count is taken as 0, and the result stays at 0 or above: 0 with a
  // difference of -1 gives 0, not -1.
  const countOf = (thread?: { commentCount?: number }) =>
    Math.max(0, (thread?.commentCount ?? 0) + difference);
  if (threadType === 'event') {
    tables.events.update(threadId, { commentCount: countOf(tables.events.get(threadId)) });
  } else {
    const commentCount = countOf(tables.posts.get(threadId));
    // Unlike an event, a post also gets a new updatedAt here.
    tables.posts.update(threadId, { commentCount, updatedAt: now() });
  }
}

/** Notifies the author of the post or event, mentioned riders and earlier commenters, each of them once. */
function notifyThread(services: Services, thread: Thread, comment: Comment): void {
  const { id, ownerId, domain, route } = thread;
  const { userId: author, text } = comment;
  const notification = {
    author,
    category: NotificationCategories.comment,
    route,
    params: thread.paramsFor(comment.id),
    channels: [channels.comments(), channels.post(id), `${ChannelDomains.comments}-${id}`],
  };
  notify(services, { ...notification, to: ownerId, key: 'comments.toThreadOwner', data: { domain, text } });

  // The owner has just been notified and the author needs no notice of their own comment, so both
  // count as done from the start.
  const notified = new Set([ownerId, author]);
  // Asking has an effect: the rider is marked as notified, so a second call for the same rider
  // returns false, even if the first found the thread unreadable.
  const shouldNotify = (rider: string) => {
    if (notified.has(rider)) return false;
    notified.add(rider);
    return thread.isReadableBy(rider);
  };
  // Mentions go before earlier commenters, because the first message claims the rider. If C is
  // mentioned and both C and D commented before, C is passed over in the loop below and D gets the
  // plain comment message.
  notifyMentioned(services, comment.mentions, shouldNotify, { ...notification, data: { domain } });
  for (const { threadId, userId } of services.tables.comments.values())
    if (threadId === id && shouldNotify(userId))
      notify(services, { ...notification, to: userId, key: 'comments.comment', data: { text } });
}
