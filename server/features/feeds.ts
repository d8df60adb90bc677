import { PostType } from '../../src/model/entities';
import { FeedBase, feedKeyMap } from '../../src/model/feeds';
import type { Post } from '../../src/model/records';
import { asList, asRecord, asText } from '../core/data';
import type { Feature, RiderRequest } from '../core/feature';
import { Refusal } from '../core/http';
import { type Cursors, type Page, pageOf, pageRequest } from '../core/paging';
import { readQuery } from '../core/query';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';
import { clubsOf } from './clubAccess';
import { isNear, pointOf } from './distance';
import { hashtagsIn } from './hashtags';
import { isRide, postsFor, timeOf } from './visiblePosts';

/** How far the local feed reaches. */
const NEARBY_KM = 300;

/** Every list of posts. All come newest first, in pages that are asked for by time. */
export const feeds: Feature = {
  requests: {
    'GET api/v2/feed/combined': combined,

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
      const hashtag = request.params.hashtag?.toLowerCase() ?? '';
      return list(request, (post) => hashtagsIn(textOf(post)).includes(hashtag), FeedBase.HASHTAG);
    },

    'GET api/v2/feed/locations/:placeId': (request) =>
      list(request, ({ location }) => location?.bucketId === request.params.placeId, FeedBase.PLACE),

    // Whom the rider follows, under the rider's own id.
    'GET api/v2/feed/:id': (request) => {
      if (request.params.id !== request.rider) throw new Refusal(404, 'feed_not_found');
      return list(request, followedBy(request.services, request.rider), FeedBase.FOLLOWING);
    },

    'GET api/v2/clubs/:id/posts': (request) =>
      list(request, ({ locationId }) => locationId === request.params.id),

    'GET api/v2/users/:id/posts': (request) =>
      list(request, (post) => post.ownerId === request.params.id && !isRide(post)),

    // By the name under which profiles ask for them, and by that of the list of past rides.
    'GET api/v2/users/:id/rides': ridesOf,
    'GET api/v2/users/:id/activities': ridesOf,
  },
};

function ridesOf(request: RiderRequest): Page<Post> {
  return list(request, (post) => post.ownerId === request.params.id && isRide(post));
}

type Choice = (post: Post) => boolean;

/** A page of the posts that are chosen. A feed leaves out what the rider has hidden; a club or a rider has all. */
function list({ rider, query, services }: RiderRequest, isChosen: Choice, base?: FeedBase): Page<Post> {
  const visible = postsFor(services, rider);
  const isShown = base ? notHiddenFrom(services, rider) : () => true;
  const posts = services.tables.posts.filter(
    (post) => isChosen(post) && isShown(post) && visible.lists(post),
  );
  const page = pageOf(posts, { time: timeOf, id: ({ id }) => id }, pageRequest(query));
  return { ...page, data: page.data.map((post) => visible.show(post, base && [feedKeyMap(base)(rider)])) };
}

interface SourceCursor extends Omit<Cursors, 'has_previous'> {
  readonly feedKey: string;
  readonly limit: number;
}

/**
 * The first thing that riders see: new posts from everywhere, from whom they follow and from their clubs, mixed
 * by time. Each source has a cursor of its own, so that the application can leave one out that lies far behind.
 */
function combined({
  rider,
  query,
  services,
}: RiderRequest): Omit<Page<Post>, 'cursors'> & { cursors: unknown } {
  const visible = postsFor(services, rider);
  const myClubs = clubsOf(services, rider);
  const all: readonly (readonly [feedKey: string, holds: Choice])[] = [
    [feedKeyMap(FeedBase.GLOBAL)('new'), ({ locationId }) => !locationId],
    [feedKeyMap(FeedBase.FOLLOWING)(rider), followedBy(services, rider)],
    [
      feedKeyMap(FeedBase.CLUB)(rider),
      ({ locationId }) => locationId !== undefined && myClubs.has(locationId),
    ],
  ];
  // How far the application is in each source. One that has come to its end has no time any more.
  const reached = new Map(
    asList(readQuery(query).cursor)
      .map(asRecord)
      .filter(({ after }) => Number(after) > 0)
      .map(({ feedKey, after }) => [asText(feedKey), Number(after)]),
  );
  const sources = all.filter(([feedKey]) => reached.size === 0 || reached.has(feedKey));
  const keysOf = (post: Post) =>
    sources
      .filter(([feedKey, holds]) => holds(post) && timeOf(post) < (reached.get(feedKey) ?? Infinity))
      .map(([feedKey]) => feedKey);

  const isShown = notHiddenFrom(services, rider);
  const posts = services.tables.posts.filter(
    (post) => keysOf(post).length > 0 && isShown(post) && visible.lists(post),
  );
  const { data, cursors } = pageOf(posts, { time: timeOf }, pageRequest(query));
  const { before, after } = cursors;
  const page = data.map((post) => visible.show(post, keysOf(post)));
  // More is new than fits a page: a single cursor makes the application start its list anew with this page.
  if (query.get('before') && after !== null) return { data: page, cursors };
  return {
    data: page,
    cursors: sources.map(([feedKey, holds]): SourceCursor => {
      const hasMore = after !== null && posts.some((post) => holds(post) && timeOf(post) < after);
      return { feedKey, before, after: hasMore ? after : null, limit: Number(query.get('limit')) };
    }),
  };
}

const notHiddenFrom =
  ({ tables }: Services, rider: string): Choice =>
  ({ id }) =>
    !tables.hiddenPosts.has(relationId(rider, id));

const followedBy =
  ({ tables }: Services, rider: string): Choice =>
  ({ ownerId }) =>
    ownerId === rider || tables.follows.has(relationId(rider, ownerId));

const textOf = ({ data }: Post) =>
  (data.type === PostType.Activity ? data.userContent.text : data.text) ?? '';
