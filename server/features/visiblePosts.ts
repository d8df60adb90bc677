import { Permissions } from '../../src/model/community';
import { IconNames } from '../../src/model/drawings';
import {
  ActivityPrivacyMode,
  DomainObjects,
  PostType,
  PublishingStatus,
  UploadStatus,
} from '../../src/model/entities';
import type { Club, Post, PostParent } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';
import { findClub, isAllowed } from './clubAccess';
import { authorOf, canMeet } from './summaries';
import { galleryFor, PATIENCE_MS } from './visibleMedia';

/** The posts as one rider sees them. Made anew for each request, since it remembers which clubs are open. */
export function postsFor(services: Services, viewer: string) {
  const { tables, now } = services;
  const clubs = new Map<string, { club?: Club; isOpen: boolean }>();

  function clubOf(id: string) {
    const known = clubs.get(id);
    if (known) return known;
    const club = findClub(services, id);
    const isOpen =
      club !== undefined && (!club.isPrivate || isAllowed(services, id, viewer, Permissions.readPost));
    clubs.set(id, { club, isOpen });
    return { club, isOpen };
  }

  /** Whether the post is there for the rider, who may still have to join a club to read it. */
  function exists(post: Post): boolean {
    if (post.ownerId === viewer) return true;
    const isPrivateRide =
      post.data.type === PostType.Activity &&
      post.data.userContent.privacyMode === ActivityPrivacyMode.Private;
    return !post.isDeleted && isOut(post, now()) && !isPrivateRide && canMeet(services, viewer, post.ownerId);
  }

  const isOpen = ({ locationId }: Post) => !locationId || clubOf(locationId).isOpen;

  function find(id: string): Post {
    const post = tables.posts.get(id);
    if (!post || !exists(post)) throw new Refusal(404, 'post_not_found', ({ refusals }) => refusals.postGone);
    return post;
  }

  return {
    /** Whether a list shows the post to the rider. */
    lists: (post: Post) => !post.isDeleted && !post.inReview?.status && exists(post) && isOpen(post),

    isPublic: ({ locationId }: Post) => !locationId || clubOf(locationId).club?.isPrivate === false,

    find,

    /** The post that the rider wants to read or to say something about. */
    open(id: string): Post {
      const post = find(id);
      if (post.isDeleted) throw new Refusal(404, 'post_not_found', ({ refusals }) => refusals.postGone);
      if (!isOpen(post)) throw new Refusal(403, 'members_only', ({ refusals }) => refusals.postForMembers);
      return post;
    },

    /** The post with what belongs to the moment and to the rider. Of a closed club's post, only whose it is. */
    show(post: Post, feedKeys?: readonly string[]): Post {
      const { id, ownerId, locationId, data } = post;
      if (!isOpen(post))
        return { id, _id: id, ownerId, locationId, data: { type: data.type } as Post['data'] };
      const club = locationId && clubOf(locationId).club;
      return {
        ...post,
        data: ownerId === viewer ? data : withoutHidden(data),
        ...mediaFor(viewer, post, now()),
        ...authorOf(services, ownerId),
        ...(club && { parent: parentOf(club) }),
        ...(feedKeys && { feedKeys }),
        likedByMe: tables.likes.has(relationId(viewer, id)),
      };
    },
  };
}

/** Some riders keep to themselves how fast they were. */
const withoutHidden = (data: Post['data']): Post['data'] =>
  data.type === PostType.Activity && data.userContent.hideSpeeds
    ? { ...data, measurements: { ...data.measurements, avgSpeed: 0, maxSpeed: 0 } }
    : data;

export const isRide = ({ data }: Post): boolean => data.type === PostType.Activity;

/** By which posts are ordered. */
export const timeOf = ({ publishedAt, createdAt = 0 }: Post): number => publishedAt ?? createdAt;

export const hasAllMedia = ({ mediaGallery, media }: Post): boolean =>
  mediaGallery?.publishingStatus !== PublishingStatus.PROCESSING &&
  media?.uploadStatus !== UploadStatus.pending;

/** The pictures and the video of a post as one rider sees them. */
function mediaFor(
  viewer: string,
  { ownerId, createdAt = 0, media, mediaGallery }: Post,
  now: number,
): Pick<Post, 'media' | 'mediaGallery'> {
  const isLost = media?.uploadStatus === UploadStatus.pending && now - createdAt > PATIENCE_MS;
  return {
    ...(isLost && { media: { ...media, uploadStatus: UploadStatus.failed } }),
    ...(mediaGallery &&
      mediaGallery.media.length > 0 && {
        mediaGallery: galleryFor(viewer === ownerId, mediaGallery, { since: createdAt, now }),
      }),
  };
}

const isOut = (post: Post, now: number) =>
  post.publishedAt !== undefined || now - (post.createdAt ?? 0) > PATIENCE_MS;

const parentOf = (club: Club): PostParent => ({
  id: club._id,
  domain: DomainObjects.Club,
  navigationRoute: SignedInRoutes.Club,
  navigationParams: { clubId: club._id },
  data: {
    name: club.name,
    image: club.clubBanner ?? '',
    isPrivate: club.isPrivate,
    icon: IconNames.Club,
  },
});
