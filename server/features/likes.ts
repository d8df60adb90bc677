/*
 * Stores a like as a relation from a rider (`source`) to a post (`sink`) and keeps the post's
 * `likeCount` beside it. The relation is looked at first in both directions, because it decides
 * whether the count may change. The list of likers is read from the relations, not from the count.
 */
import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { NotificationCategories } from '../../src/model/notifications';
import type { Liker } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import { showPage } from '../core/paging';
import type { Services } from '../core/services';
import { putRelation, relationId } from '../core/tables';
import { requireActiveClub } from './clubAccess';
import { notify } from './notifications';
import { domainOf, routeTo } from './publishPosts';
import { summaryOf } from './summaries';
import { postsFor } from './visiblePosts';
import { canSee } from './visibleRiders';

export const likes: Feature = {
  requests: {
    'GET api/v2/posts/:id/likes': ({ rider, param, query, services }) => {
      const { id } = postsFor(services, rider).findReadable(param('id'));
      // Likes of riders whom the viewer cannot see are left out, so the list can be shorter than
      // `likeCount`.
      const found = services.tables.likes.filter(
        ({ source, sink }) => sink === id && canSee(services, rider, source),
      );
      return showPage(query, found, {
        time: ({ createdAt }) => createdAt,
        show: ({ source }): Liker => {
          const summary = summaryOf(services, source);
          return { ...summary, userId: source, authorName: summary.username };
        },
      });
    },
  },
  commands: {
    [ActionTypes.SAVE_LIKE]: ({ postId }, { rider, services }) => {
      const { tables, now } = services;
      const post = postsFor(services, rider).findReadable(asText(postId));
      const id = relationId(rider, post.id);
      // A repeated like ends here, so it neither raises the count again nor notifies the owner
      // twice.
      if (tables.likes.has(id)) return;
      // A post with a `locationId` belongs to a club, whose check has to pass before anything is
      // stored.
      if (post.locationId) requireActiveClub(services, post.locationId, rider);
      putRelation(tables.likes, { source: rider, sink: post.id, createdAt: now() });
      tables.posts.update(post.id, { likeCount: (post.likeCount ?? 0) + 1, updatedAt: now() });
      notify(services, {
        to: post.ownerId,
        author: rider,
        key: 'likes.like',
        data: { domain: domainOf(post) },
        category: NotificationCategories.like,
        route: SignedInRoutes.Post,
        params: routeTo(post),
        channels: [channels.likes(), channels.post(post.id)],
      });
    },

    [ActionTypes.DELETE_LIKE]: ({ postId }, { rider, services }) => unlike(services, rider, asText(postId)),
  },
};

/**
 * Takes back a like, and does nothing if the post or the like does not exist. The count therefore
 * falls once per stored like, however often the command arrives. It stops at 0, also for a post
 * that has no count yet.
 */
export function unlike({ tables, now }: Services, rider: string, postId: string): void {
  const post = tables.posts.get(postId);
  if (!post || !tables.likes.delete(relationId(rider, postId))) return;
  tables.posts.update(postId, { likeCount: Math.max(0, (post.likeCount ?? 0) - 1), updatedAt: now() });
}
