import { PostType } from '../../src/model/entities';
import { FeedBase, feedKeyMap } from '../../src/model/feeds';
import type { Post } from '../../src/model/records';
import { asList, asRecord, asText } from '../core/data';
import type { Feature, RiderRequest } from '../core/feature';
import { Refusal } from '../core/http';
import { type Cursors, type Page, pageOf, pageRequest, showPage } from '../core/paging';
import { readQuery } from '../core/query';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';
import { clubsOf } from './clubAccess';
import { isNear, pointOf } from './distance';
import { hashtagsIn } from './hashtags';
import { isRide, postsFor, timeOf } from './visiblePosts';

/** The radius of the local feed. */
const NEARBY_KM = 300;

/** All lists of posts, newest first, paged by time. */
export const feeds: Feature = {
  requests: {
    'GET api/v2/feed/combined': combinedFeed,

    'GET api/v2/feed/global': (request) =>
      list(request, postsFor(request.services, request.rider).isPublic, FeedBase.GLOBAL),

    'GET api/v2/feed/local': (request) => {
      const home = pointOf(request.services.tables.profiles.get(request.rider)?.location);
      return list(request, isNear(home, NEARBY_KM), FeedBase.LOCAL);
    },

    'GET api/v2/feed/localized': (request) => {
      const number = (name: string) => Number(request.query.get(name));
      const point = { latitude: number('lat'), longitude: number('lng') };
      return list(request, isNear(point, number('radius')), FeedBase.LOCAL);
    },

    'GET api/v2/feed/hashtags/:hashtag': (request) => {
      const hashtag = request.param('hashtag').toLowerCase();
      return list(request, (post) => hashtagsIn(textOf(post)).includes(hashtag), FeedBase.HASHTAG);
    },

    'GET api/v2/feed/locations/:placeId': (request) =>
      list(request, ({ location }) => location?.bucketId === request.param('placeId'), FeedBase.PLACE),

    // The feed of followed riders. Its id is the rider's own.
    'GET api/v2/feed/:id': (request) => {
      if (request.param('id') !== request.rider) throw new Refusal(404, 'feed_not_found');
      return list(request, followedBy(request.services, request.rider), FeedBase.FOLLOWING);
    },

    'GET api/v2/clubs/:id/posts': (request) =>
      list(request, ({ locationId }) => locationId === request.param('id')),

    'GET api/v2/users/:id/posts': (request) =>
      list(request, (post) => post.ownerId === request.param('id') && !isRide(post)),

    // Two paths for the same list: profiles use the first, the list of past rides the second.
    'GET api/v2/users/:id/rides': ridesOf,
    'GET api/v2/users/:id/activities': ridesOf,
  },
};

function ridesOf(request: RiderRequest): Page<Post> {
  return list(request, (post) => post.ownerId === request.param('id') && isRide(post));
}

type PostFilter = (post: Post) => boolean;

/**
 * A page of the posts for which `matches` is true. Feeds leave out posts that the rider has hidden; lists of a club or
 * a rider don't.
 */
function list({ rider, query, services }: RiderRequest, matches: PostFilter, base?: FeedBase): Page<Post> {
  const visible = postsFor(services, rider);
  const isShown = base ? notHiddenFrom(services, rider) : () => true;
  const posts = services.tables.posts.filter(
    (post) => matches(post) && isShown(post) && visible.isListed(post),
  );
  return showPage(query, posts, {
    time: timeOf,
    id: ({ id }) => id,
    show: (post) => visible.show(post, base && [feedKeyMap(base)(rider)]),
  });
}

interface SourceCursor extends Omit<Cursors, 'has_previous'> {
  readonly feedKey: string;
  readonly limit: number;
}

/**
 * The home feed: all public posts, those of followed riders and those of the rider's clubs, merged by time. Each
 * source has its own cursor, so that the application can leave out a source that is far behind.
 */
function combinedFeed({
  rider,
  query,
  services,
}: RiderRequest): Omit<Page<Post>, 'cursors'> & { cursors: unknown } {
  const visible = postsFor(services, rider);
  const myClubs = clubsOf(services, rider);
  const all: readonly (readonly [feedKey: string, contains: PostFilter])[] = [
    [feedKeyMap(FeedBase.GLOBAL)('new'), ({ locationId }) => !locationId],
    [feedKeyMap(FeedBase.FOLLOWING)(rider), followedBy(services, rider)],
    [
      feedKeyMap(FeedBase.CLUB)(rider),
      ({ locationId }) => locationId !== undefined && myClubs.has(locationId),
    ],
  ];
  // The application's position in each source. A source that has ended has no time.
  const positions = new Map(
    asList(readQuery(query).cursor)
      .map(asRecord)
      .filter(({ after }) => Number(after) > 0)
      .map(({ feedKey, after }) => [asText(feedKey), Number(after)]),
  );
  const sources = all.filter(([feedKey]) => positions.size === 0 || positions.has(feedKey));
  const keysOf = (post: Post) =>
    sources
      .filter(([feedKey, contains]) => contains(post) && timeOf(post) < (positions.get(feedKey) ?? Infinity))
      .map(([feedKey]) => feedKey);

  const isShown = notHiddenFrom(services, rider);
  const posts = services.tables.posts.filter(
    (post) => keysOf(post).length > 0 && isShown(post) && visible.isListed(post),
  );
  const { data, cursors } = pageOf(posts, { time: timeOf }, pageRequest(query));
  const { before, after } = cursors;
  const page = data.map((post) => visible.show(post, keysOf(post)));
  // There are more new posts than fit on a page. A single cursor tells the application to restart its list from this
  // page.
  if (query.get('before') && after !== null) return { data: page, cursors };
  return {
    data: page,
    cursors: sources.map(([feedKey, contains]): SourceCursor => {
      const hasMore = after !== null && posts.some((post) => contains(post) && timeOf(post) < after);
      return { feedKey, before, after: hasMore ? after : null, limit: Number(query.get('limit')) };
    }),
  };
}

const notHiddenFrom =
  ({ tables }: Services, rider: string): PostFilter =>
  ({ id }) =>
    !tables.hiddenPosts.has(relationId(rider, id));

const followedBy =
  ({ tables }: Services, rider: string): PostFilter =>
  ({ ownerId }) =>
    ownerId === rider || tables.follows.has(relationId(rider, ownerId));

const textOf = ({ data }: Post) =>
  (data.type === PostType.Activity ? data.userContent.text : data.text) ?? '';
