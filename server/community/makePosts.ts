/*
 * Creates the posts of all chapters with their likes, comments and hashtag counts. makePosts
 * spreads each chapter's drafts over its period and calls makePost for each one, which picks the
 * likers first, takes the short reactions from among them and then stores the post with the
 * resulting totals. Events must already be in the tables, because a post can refer to one and
 * shows its card. One generator runs through all of it, so an added draw or draft changes what
 * comes after.
 */
import { ShareableSettings } from '../../src/model/community';
import { LocationSetBy, PostType } from '../../src/model/entities';
import { generateEventImageCard } from '../../src/model/eventCard';
import type { Location, Post } from '../../src/model/records';
import type { Services } from '../core/services';
import { putRelation } from '../core/tables';
import { hashtagsIn } from '../features/hashtags';
import type { Random } from '../pictures/random';
import { chapters } from './chapters';
import { DAY, HOUR, momentsBetween } from './clock';
import type { PostDraft } from './content/posts/post';
import { reactions } from './content/reactions';
import { type RiderKey, riders } from './content/riders';
import { filmedRide } from './filmedRide';
import { clubId, eventId, idOf, riderId } from './ids';
import { findPlace, locationOf, pointOf } from './locations';
import { membersOf } from './makeClubs';
import { addComments } from './makeComments';
import { riderKeys } from './makeRiders';
import { recordRide } from './makeRides';
import { drawnGallery } from './pictures';
import { withMentions } from './writing';

export function makePosts(services: Services, today: number, random: Random): void {
  for (const [chapter, { from, to, posts }] of chapters.entries()) {
    const moments = momentsBetween(today, { from, to, count: posts.length, random });
    for (const [index, draft] of posts.entries()) {
      // The id consists of the positions of chapter and post, so inserting a draft shifts the ids
      // of the later ones in its chapter.
      const id = idOf('post', `${chapter}-${index}`);
      makePost(services, { id, draft, createdAt: moments[index] ?? today, today, random });
    }
  }
}

interface NewPost {
  readonly id: string;
  readonly draft: PostDraft;
  readonly createdAt: number;
  readonly today: number;
  readonly random: Random;
}

function makePost(services: Services, { id, draft, createdAt, today, random }: NewPost): void {
  const { tables } = services;
  const ownerId = riderId(draft.by);
  const club = draft.club && clubId(draft.club);
  const event = draft.event && tables.events.get(eventId(draft.event));
  // A ride takes precedence, then a club, then an event. A post with both club and event is a club
  // post, yet still gets the event's card as an attachment. A ride finishes at the moment the post
  // is created.
  const data: Post['data'] = draft.ride
    ? recordRide(services, { id, ride: draft.ride, draft, finishedAt: createdAt })
    : {
        type: club ? PostType.ClubPost : event ? PostType.Event : PostType.Post,
        ...withMentions(draft.text),
      };
  // Likers are settled before the post is stored, because reactionsTo chooses from them and both
  // totals go into the record.
  const likers = likersOf(draft, (today - createdAt) / DAY, random);
  const comments = [...reactionsTo(draft, likers, random), ...(draft.comments ?? [])];
  tables.posts.put(id, {
    id,
    _id: id,
    data,
    ownerId,
    ...(club && { locationId: club }),
    location: placeOf(draft),
    shareable: [
      ShareableSettings.ResourceOwner,
      ShareableSettings.ResourceSubscribers,
      ShareableSettings.Everyone,
    ],
    ...mediaOf(services, { id, draft, createdAt }),
    ...(event && { attachments: [generateEventImageCard(event)] }),
    likeCount: likers.length,
    commentCount: comments.length,
    createdAt,
    publishedAt: createdAt,
  });

  for (const liker of likers.map(riderId)) {
    // Most likes come on the first day.
    const delay = Math.min(today - createdAt, random.next() ** 3 * 2 * DAY);
    // The delay is drawn twice. A first draw of 0.5 gives 0.125 of two days, or 6 hours, and a
    // second of 0.5 halves that to 3 hours. The age of the post limits the delay, so no like lies
    // after today.
    const like = { source: liker, sink: id, createdAt: Math.round(createdAt + delay * random.next()) };
    putRelation(tables.likes, like);
  }
  // Comments stop 48 hours after the post or today, whichever comes first. In a club, the club and
  // not the author is given as the owner of the thread.
  addComments(services, comments, {
    threadId: id,
    threadType: 'post',
    ownerId: club ?? ownerId,
    type: data.type,
    from: createdAt,
    until: Math.min(today, createdAt + 48 * HOUR),
    random,
  });
  // Counts on from the stored value, so the first use gives 1 and each later post adds to it.
  for (const hashtag of hashtagsIn(draft.text)) {
    tables.hashtags.put(hashtag, { hashtag, uses: (tables.hashtags.get(hashtag)?.uses ?? 0) + 1 });
  }
}

type Media = Pick<Post, 'mediaGallery' | 'media' | 'videos' | 'imageUrls'>;

function mediaOf(
  { origin, files }: Services,
  { id, draft, createdAt }: Pick<NewPost, 'id' | 'draft' | 'createdAt'>,
): Media {
  // A video excludes everything else: pictures, captions and the old format are ignored.
  if (draft.video) return filmedRide(files);
  const gallery = drawnGallery(origin, {
    kinds: draft.pictures ?? [],
    captions: draft.captions,
    isMixed: true,
    name: id,
    place: draft.place ?? riders[draft.by].town,
    createdAt,
  });
  // Old posts carry only a plain list of picture addresses and no gallery; items without a url are
  // left out.
  if (draft.isOld) return { imageUrls: gallery.media.flatMap(({ url }) => url ?? []) };
  // Only the picture at the position draft.lost gets another url and keeps its remaining fields.
  // When lost isn't set, no index equals it and the gallery stays as drawn.
  const media = gallery.media.map((item, index) =>
    index === draft.lost ? { ...item, url: `${origin}/api/v1/images/lost/${id}.jpg` } : item,
  );
  return { mediaGallery: { ...gallery, media } };
}

/** The riders who like a post. In a club these are members. Some posts are liked by nearly everybody. */
function likersOf({ by, club, comments = [] }: PostDraft, daysAgo: number, random: Random): RiderKey[] {
  const members = club && membersOf(club);
  // Squaring the draw keeps most posts at a low chance. A draw of 0.5 gives 0.05 + 0.1125, or
  // 0.1625; two drafted comments raise it to 0.2225, and a club to 0.4725.
  const likeChance = 0.05 + random.next() ** 2 * 0.45 + comments.length * 0.03 + (members ? 0.25 : 0);
  // Only riders who had already joined when the post appeared can like it. The chance comes last,
  // so the others take no draw; moving it would change the whole sequence.
  return riderKeys.filter(
    (rider) =>
      rider !== by &&
      riders[rider].joined > daysAgo &&
      (!members || members.has(rider)) &&
      random.chance(likeChance),
  );
}

/** Short comments on a post with pictures. */
function reactionsTo(
  { pictures = [], comments = [] }: PostDraft,
  likers: readonly RiderKey[],
  random: Random,
): (readonly [RiderKey, string])[] {
  const isView = pictures.some((kind) => kind === 'landscape' || kind === 'road' || kind === 'bike');
  // Riders with a drafted comment are taken out, so nobody gets a stock reaction on top of their
  // own words.
  const withoutComment = likers.filter((rider) => !comments.some(([by]) => by === rider));
  const count = isView && random.chance(0.45) ? random.whole(1, 2) : 0;
  const [rider, word] = [random.whole(0, withoutComment.length), random.whole(0, reactions.length - 1)];
  // The slice may run past the end and then gives fewer comments, or none. Two comments take
  // neighbouring reactions, and the remainder wraps from the last one back to the first.
  return withoutComment
    .slice(rider, rider + count)
    .map((by, index) => [by, reactions[(word + index) % reactions.length] ?? reactions[0]]);
}

/** The place that the rider chose for the post, or the town where they live, which is not shown. */
function placeOf({ by, place }: PostDraft): Location {
  if (place) {
    const location = locationOf(place);
    return { ...location, bucketId: location.googlePlaceId, setBy: LocationSetBy.USER };
  }
  // Only coordinates and the id go into the record, without the other details that locationOf
  // gives for a chosen place. setBy tells the two cases apart.
  const home = findPlace(riders[by].town);
  return { location: pointOf(home), bucketId: home.id, setBy: LocationSetBy.PROFILE };
}
