/*
 * Composes one rider's notification list from what the tables and the club data hold, so riders,
 * clubs, posts and events have to be created before it runs. makeNotifications gathers one array
 * from likes, comments, follows, reservations, club invitations, join requests and a fixed
 * announcement. It then drops the rider's own actions, sorts by time and keeps the newest.
 * listEntry turns each survivor into the stored form, and the about helpers supply the route and
 * text data for posts, comments and events.
 */
import { InviteStatus, Permissions } from '../../src/model/community';
import { DomainObjects, PostType, ReservationStatus } from '../../src/model/entities';
import { parseId, toEntityType } from '../../src/model/mentions';
import { NotificationCategories } from '../../src/model/notifications';
import type { Club, Comment, Event, Post } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asRecord } from '../core/data';
import type { Services } from '../core/services';
import { clubPath, findClub, hasPermission } from '../features/clubAccess';
import { membershipsOf, PENDING_TAB } from '../features/clubMembers';
import { listEntry, type NewNotification } from '../features/notifications';
import { domainOf, routeTo } from '../features/publishPosts';
import { DAY, HOUR } from './clock';
import { idOf } from './ids';

/** The number of notifications, and how many of them are unread. */
const MAX_NOTIFICATIONS = 60;
/**
 * Applies to the newest entries, since the list is sorted before the index is compared with it.
 */
const UNREAD = 5;

/** What others did, and when. */
interface DatedNotification extends Omit<NewNotification, 'to' | 'channels' | 'isListed'> {
  /**
   * Kept apart from the notification itself, because events lie in the past and listEntry takes
   * the time as an argument of its own.
   */
  readonly createdAt: number;
}

/** Creates a rider's notifications from what others really did in this community. */
export function makeNotifications(services: Services, today: number, rider: string): void {
  const { tables } = services;
  const ownedByRider = <T extends { readonly ownerId: string }>(all: readonly T[]) =>
    all.filter(({ ownerId }) => ownerId === rider);
  // Lookup by id, holding only what the rider owns. Likes, reservations and comments on anything
  // else find no entry here.
  const posts = new Map(ownedByRider(tables.posts.values()).map((post) => [post.id, post]));
  const events = new Map(ownedByRider(tables.events.values()).map((event) => [event.id, event]));

  // Each callback returns a list with one item or none, and flatMap removes the empty ones, so
  // records that don't concern the rider vanish without a separate filter.
  const notifications: DatedNotification[] = [
    ...tables.likes.values().flatMap(({ source: author, sink, createdAt }) => {
      const post = posts.get(sink);
      const category = NotificationCategories.like;
      return post ? [{ ...aboutPost(post), key: 'likes.like' as const, category, author, createdAt }] : [];
    }),
    ...tables.comments.values().flatMap((comment) => {
      const { userId: author, threadId, createdAt } = comment;
      // Ownership is tried before mentions. A comment under the rider's own post that also names
      // them is thus reported once, as a comment on their thread.
      const about =
        aboutThread(comment, posts, events) ?? aboutMention(comment, rider, tables.posts.get(threadId));
      return about ? [{ ...about, author, createdAt }] : [];
    }),
    ...tables.follows
      .filter(({ sink }) => sink === rider)
      .map(({ source: author, createdAt }) => ({
        key: 'follows.follow' as const,
        category: NotificationCategories.follow,
        canFollow: true,
        author,
        createdAt,
        route: SignedInRoutes.Profile,
        params: { profileId: author },
      })),
    ...tables.reservations.values().flatMap(({ source: author, sink, status, createdAt }) => {
      const event = events.get(sink);
      // Refusals are not reported, not even to the owner of the event.
      if (!event || status === ReservationStatus.DECLINED) return [];
      const category = NotificationCategories.event;
      // The status is part of the key, so a new reservation status would also lead to a new key
      // here.
      const key = `events.newReservation.${status}` as const;
      return [{ ...aboutEvent(event), key, data: { title: event.title }, category, author, createdAt }];
    }),
    ...invitationsOf(services, rider).map((club) => ({
      key: 'clubs.invite' as const,
      data: { club: club.name },
      category: NotificationCategories.club,
      author: club.owner.userId,
      createdAt: today - DAY,
      route: SignedInRoutes.Club,
      params: { clubId: club._id },
    })),
    ...requestsTo(services, rider).map(({ club, author }, index) => ({
      key: 'clubs.joinRequest' as const,
      data: { club: club.name },
      category: NotificationCategories.club,
      author,
      createdAt: today - (index + 1) * 5 * HOUR,
      route: SignedInRoutes.ClubManageMembers,
      params: { clubId: club._id, tabKey: PENDING_TAB },
    })),
    {
      key: 'announcements.search',
      category: NotificationCategories.admin,
      createdAt: today - DAY,
      route: SignedInRoutes.Find,
    },
  ];

  // The announcement has no author, and undefined differs from the rider, so it passes the filter.
  // The sort is stable: invitations and the announcement share the time of one day ago and keep
  // their order from the array above. Filtering comes before the cut, so own actions don't use up
  // places.
  const latest = notifications
    .filter(({ author }) => author !== rider)
    .sort((a, b) => b.createdAt - a.createdAt)
    .slice(0, MAX_NOTIFICATIONS);
  for (const [index, { createdAt, ...item }] of latest.entries()) {
    // The id depends on the position in the sorted list, not on the like or comment behind it. The
    // same event can get another id when the list changes.
    const id = idOf('notification', `${rider}-${index}`);
    const entry = listEntry({ ...item, to: rider }, id, createdAt);
    // Positions 0 to 4 are unread; from 5 on the entries are marked as viewed.
    tables.notifications.put(id, { ...entry, isViewed: index >= UNREAD });
  }
}

/** The clubs that have invited the rider. */
const invitationsOf = (services: Services, rider: string): Club[] =>
  membershipsOf(services, rider)
    .filter(([, { inviteStatus }]) => inviteStatus === InviteStatus.invited)
    .flatMap(([club]) => findClub(services, club) ?? []);

/** Requests to join the rider's own clubs. */
const requestsTo = (services: Services, rider: string) =>
  membershipsOf(services, rider)
    .filter(([club]) => hasPermission(services, club, rider, Permissions.manageJoinRequest))
    .flatMap(([id]) => {
      const club = findClub(services, id);
      // The keys of the pending record are the applicants' user ids. The lists of all clubs are
      // flattened into one, so the index in makeNotifications runs on from club to club: the first
      // request is 5 hours old, the second 10 and the third 15.
      const applicants = Object.keys(asRecord(services.database.get(clubPath('pending', id))));
      return club ? applicants.map((author) => ({ club, author })) : [];
    });

/**
 * Used as it is for likes, which lead to the post itself; comments and mentions go through
 * aboutComment instead.
 */
const aboutPost = (post: Post) => ({
  data: { domain: domainOf(post) },
  route: SignedInRoutes.Post,
  params: routeTo(post),
});

/**
 * Leads to the comments of the post, with the comment's id as the anchor. It needs the post as
 * well, because the route parameters are built from it.
 */
const aboutComment = (post: Post, comment: Comment) => ({
  data: { domain: domainOf(post) },
  route: SignedInRoutes.Comments,
  params: { ...routeTo(post), anchor: comment.id },
});

const aboutEvent = ({ id }: Event) => ({ route: SignedInRoutes.EventDetails, params: { eventId: id } });

/** A comment on the rider's own post or event. */
function aboutThread(comment: Comment, posts: ReadonlyMap<string, Post>, events: ReadonlyMap<string, Event>) {
  const { threadId, text } = comment;
  const post = posts.get(threadId);
  const event = events.get(threadId);
  // Comments on a post lead to the comment, those on an event only to the event's details. With
  // neither found the result is undefined, and the caller goes on to aboutMention.
  const about = post
    ? aboutComment(post, comment)
    : event && { ...aboutEvent(event), data: { domain: PostType.Event } };
  return (
    about && {
      ...about,
      data: { ...about.data, text },
      key: 'comments.toThreadOwner' as const,
      category: NotificationCategories.comment,
    }
  );
}

/** A comment under another rider's post that mentions this one. */
function aboutMention(comment: Comment, rider: string, post?: Post) {
  // A comment without a mentions list gives undefined here, which counts as not mentioned. Only
  // mentions of profiles are compared, so another kind of entity with the same id doesn't match.
  const isMentioned = comment.mentions?.some(({ rich }) => {
    const token = `<${rich}>`;
    return toEntityType(token) === DomainObjects.Profile && parseId(token) === rider;
  });
  // The caller looks the thread up among all posts, not only the rider's. If it isn't there, no
  // link can be built and the mention is dropped.
  if (!isMentioned || !post) return undefined;
  return {
    ...aboutComment(post, comment),
    key: 'mentions.mention' as const,
    category: NotificationCategories.comment,
  };
}
