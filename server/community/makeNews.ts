/*
 * Derives one rider's notifications from the likes, comments, follows and reservations in the
 * tables, which must therefore be filled first. makeNews matches each record against the rider's
 * own posts and events and collects the hits as News items, with the about helpers supplying route
 * and text data. The newest items by other riders are then kept, and toNotification gives each one
 * its text and stored form.
 */
import { DomainObjects, PostType, ReservationStatus } from '../../src/model/entities';
import { parseId, toEntityType } from '../../src/model/mentions';
import { NotificationCategories } from '../../src/model/notifications';
import type { Comment, Event, Post } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import type { Services } from '../core/services';
import type { StoredNotification } from '../core/tables';
import { fillIn, type NotificationKey, notificationTexts } from '../features/notificationTexts';
import { domainOf, routeTo } from '../features/publishPosts';
import { idOf } from './ids';

/** As many as a rider scrolls through, and how many of them nobody has looked at yet. */
const MAX_NEWS = 60;
const UNSEEN = 5;

/**
 * The form shared by all sources before ids are given out: key chooses the text, data fills its
 * gaps, and route with params is the place to navigate to.
 */
interface News {
  readonly key: NotificationKey;
  readonly data?: Readonly<Record<string, string>>;
  readonly category: NotificationCategories;
  readonly author: string;
  readonly createdAt: number;
  readonly route: SignedInRoutes;
  readonly params: Readonly<Record<string, string>>;
}

/** Tells a rider what others did with what is theirs: everything in the list has really happened. */
export function makeNews({ tables }: Services, rider: string): void {
  const mine = <T extends { readonly ownerId: string }>(all: readonly T[]) =>
    all.filter(({ ownerId }) => ownerId === rider);
  // Indexed by id, so that a sink or threadId can be looked up directly. A miss means that the
  // thing doesn't belong to the rider.
  const posts = new Map(mine(tables.posts.values()).map((post) => [post.id, post]));
  const events = new Map(mine(tables.events.values()).map((event) => [event.id, event]));

  const news: News[] = [];
  for (const { source, sink, createdAt } of tables.likes.values()) {
    const post = posts.get(sink);
    if (post)
      news.push({
        ...aboutPost(post),
        key: 'likes.like',
        category: NotificationCategories.like,
        author: source,
        createdAt,
      });
  }
  for (const comment of tables.comments.values()) {
    // The thread is checked first, so a comment that mentions the rider under their own post gives
    // one item and not two.
    const about =
      aboutThread(comment, posts, events) ?? aboutMention(comment, rider, tables.posts.get(comment.threadId));
    if (about) news.push({ ...about, author: comment.userId, createdAt: comment.createdAt });
  }
  for (const { source, sink, createdAt } of tables.follows.values()) {
    // In a follow, sink is the rider being followed and source the follower, whose profile the
    // item leads to.
    if (sink !== rider) continue;
    news.push({
      key: 'follows.follow',
      category: NotificationCategories.follow,
      author: source,
      createdAt,
      route: SignedInRoutes.Profile,
      params: { profileId: source },
    });
  }
  for (const { source, sink, status, createdAt } of tables.reservations.values()) {
    const event = events.get(sink);
    // Answers to other riders' events are skipped, and so are refusals. The key below contains the
    // status, so each remaining status needs a text of its own.
    if (!event || status === ReservationStatus.DECLINED) continue;
    news.push({
      ...aboutEvent(event),
      key: `events.newReservation.${status}`,
      data: { title: event.title },
      category: NotificationCategories.event,
      author: source,
      createdAt,
    });
  }

  // The rider's own actions go before the cut, so they take up none of the 60 places.
  const latest = news
    .filter(({ author }) => author !== rider)
    .sort((a, b) => b.createdAt - a.createdAt)
    .slice(0, MAX_NEWS);
  // Index 0 is the newest, so the items 0 to 4 stay unseen and those from 5 on count as viewed.
  for (const [index, item] of latest.entries()) {
    const notification = toNotification(item, idOf('notification', `${rider}-${index}`));
    tables.notifications.put(notification.id, {
      ...notification,
      to: rider,
      isViewed: index >= UNSEEN,
    });
  }
}

const aboutPost = (post: Post) => ({
  data: { domain: domainOf(post) },
  route: SignedInRoutes.Post,
  params: routeTo(post),
});

const aboutEvent = ({ id }: Event) => ({ route: SignedInRoutes.EventDetails, params: { eventId: id } });

/** A comment on something of one's own. */
function aboutThread(
  { threadId, text }: Comment,
  posts: ReadonlyMap<string, Post>,
  events: ReadonlyMap<string, Event>,
) {
  const post = posts.get(threadId);
  const event = events.get(threadId);
  // If the thread is neither a post nor an event of the rider, this is undefined. The && below
  // passes that on, and makeNews then tries aboutMention.
  const about = post ? aboutPost(post) : event && { ...aboutEvent(event), data: { domain: PostType.Event } };
  return (
    about && {
      ...about,
      data: { ...about.data, text },
      key: 'comments.toThreadOwner' as const,
      category: NotificationCategories.comment,
    }
  );
}

/** A comment that names the rider, under somebody else's post. */
function aboutMention({ mentions }: Comment, rider: string, post?: Post) {
  const isMeant = mentions?.some(({ rich }) => {
    // The parsers expect the mention in angle brackets, so they are put around it first.
    const token = `<${rich}>`;
    return toEntityType(token) === DomainObjects.Profile && parseId(token) === rider;
  });
  // A thread that isn't found among the posts gives nothing, even if the comment mentions the
  // rider.
  if (!isMeant || !post) return undefined;
  return {
    ...aboutPost(post),
    data: { domain: 'comment' },
    key: 'mentions.mention' as const,
    category: NotificationCategories.comment,
  };
}

function toNotification(
  { key, data = {}, category, author, createdAt, route, params }: News,
  id: string,
): Omit<StoredNotification, 'to' | 'isViewed'> {
  // The same data fills the ready-made body and goes along with the key in localized, so both
  // describe the same values.
  return {
    id,
    createdAt,
    category,
    body: fillIn(notificationTexts[key].text, data),
    localized: { key: `server.notifications.${key}`, data },
    authorId: author,
    actionButton: category === NotificationCategories.follow,
    navigationRoute: route,
    navigationParams: params,
  };
}
