import { channels } from '../../src/model/channels';
import { PostType } from '../../src/model/entities';
import { type MentionRef, parsePath, richTextFormatToData } from '../../src/model/mentions';
import { NotificationCategories } from '../../src/model/notifications';
import type { Post, WrittenPostData } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import type { Services } from '../core/services';
import type { Texts } from '../core/texts';
import { findClub } from './clubAccess';
import { membersOf, notifyClub } from './clubMembers';
import { type NewNotification, notify } from './notifications';
import { hasAllMedia, postsFor } from './visiblePosts';

/** Changes a post. It is published, and riders are notified, once all of its uploads have finished. */
export function changePost(services: Services, id: string, changes: Partial<Post>): void {
  const { tables, now } = services;
  const post = tables.posts.update(id, { ...changes, updatedAt: now() });
  if (!post || post.isDeleted || post.publishedAt !== undefined || !hasAllMedia(post)) return;
  const published = tables.posts.put(id, { ...post, publishedAt: now() });
  notifyReaders(services, published);
  for (const copy of copiesOf(published)) {
    tables.posts.put(copy.id, copy);
    notifyReaders(services, copy);
  }
}

/**
 * Updates a post's copies in clubs, and creates or deletes copies when the author's choice of clubs has changed since
 * `before`.
 */
export function updateCopies(services: Services, before: Post): void {
  const { tables } = services;
  const post = tables.posts.get(before.id);
  // An unpublished post gets its copies when it is published.
  if (!post || before.publishedAt === undefined) return;
  const copies = copiesOf(post);
  const chosen = new Set(copies.map(({ id }) => id));
  for (const { id } of copiesOf(before)) if (!chosen.has(id)) changePost(services, id, { isDeleted: true });
  for (const { likeCount, commentCount, ...copy } of copies) {
    if (tables.posts.has(copy.id)) changePost(services, copy.id, { ...copy, isDeleted: undefined });
    else notifyReaders(services, tables.posts.put(copy.id, { ...copy, likeCount, commentCount }));
  }
}

/** The copies of a post in the clubs that its author chose. */
export function copiesOf({ duplicate = [], ...post }: Post): Post[] {
  return duplicate.map(({ id: club }) => {
    const id = `${post.id}~${club}`;
    const data = { ...(post.data as WrittenPostData), type: PostType.ClubPost as const };
    return { ...post, id, _id: id, data, locationId: club, likeCount: 0, commentCount: 0 };
  });
}

function notifyReaders(services: Services, post: Post): void {
  const { mentions } = post.data.type === PostType.Activity ? post.data.userContent : post.data;
  const canRead = (rider: string) => postsFor(services, rider).isListed(post);
  notifyMentioned(services, mentions, canRead, {
    author: post.ownerId,
    data: { domain: domainOf(post) },
    route: SignedInRoutes.Post,
    params: routeTo(post),
  });
  const club = post.locationId && findClub(services, post.locationId);
  if (club) {
    notifyClub(services, club, membersOf(services, club._id), {
      author: post.ownerId,
      key: 'clubs.post',
      route: SignedInRoutes.Post,
      params: routeTo(post),
      channels: [channels.club.posts(club._id)],
    });
  }
}

/** Notifies the riders whom a text mentions, if they can read it. */
export function notifyMentioned(
  services: Services,
  mentions: readonly MentionRef[] | null | undefined,
  canRead: (rider: string) => boolean,
  notification: Pick<NewNotification, 'author' | 'data' | 'route' | 'params'>,
): void {
  const tokens = (mentions ?? [])
    .map(({ rich }) => `<${rich}>`)
    .filter((token) => parsePath(token) === 'user');
  for (const to of new Set(tokens.map((token) => richTextFormatToData(token).id))) {
    if (!to || !canRead(to)) continue;
    notify(services, {
      ...notification,
      to,
      key: 'mentions.mention',
      category: NotificationCategories.comment,
      channels: [channels.mentions()],
    });
  }
}

/** The parameters of the screens that show a post. */
export const routeTo = ({ id, ownerId, locationId, data }: Post) => ({
  postId: id,
  ownerId: locationId ?? ownerId,
  postType: data.type,
});

/** The word for a post in notifications. */
export const domainOf = ({ data }: Post): keyof Texts['notifications']['dataParams'] =>
  data.type === PostType.ClubPost ? 'club-post' : `${data.type}`;
