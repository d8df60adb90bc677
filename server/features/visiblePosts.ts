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
import { withNulls } from '../core/data';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';
import { findClub, hasPermission } from './clubAccess';
import { authorOf } from './summaries';
import { galleryFor, UPLOAD_TIMEOUT_MS } from './visibleMedia';
import { canSee } from './visibleRiders';

/**
 * Which posts a rider can see, and in which form. Create it anew for each request: it caches the rider's access to
 * clubs.
 */
export function postsFor(services: Services, viewer: string) {
  const { tables, now } = services;
  const clubs = new Map<string, { club?: Club; isOpen: boolean }>();

  function clubOf(id: string) {
    const known = clubs.get(id);
    if (known) return known;
    const club = findClub(services, id);
    const isOpen =
      club !== undefined && (!club.isPrivate || hasPermission(services, id, viewer, Permissions.readPost));
    clubs.set(id, { club, isOpen });
    return { club, isOpen };
  }

  /** Whether the post exists for the rider. They may still have to join a club to read it. */
  function exists(post: Post): boolean {
    if (post.ownerId === viewer) return true;
    const isPrivateRide =
      post.data.type === PostType.Activity &&
      post.data.userContent.privacyMode === ActivityPrivacyMode.Private;
    return (
      !post.isDeleted && isPublished(post, now()) && !isPrivateRide && canSee(services, viewer, post.ownerId)
    );
  }

  const isOpen = ({ locationId }: Post) => !locationId || clubOf(locationId).isOpen;

  function find(id: string): Post {
    const post = tables.posts.get(id);
    if (!post || !exists(post)) throw postNotFound();
    return post;
  }

  return {
    /** Whether lists contain the post for this rider. */
    isListed: (post: Post) => !post.isDeleted && !post.inReview?.status && exists(post) && isOpen(post),

    isPublic: ({ locationId }: Post) => !locationId || clubOf(locationId).club?.isPrivate === false,

    find,

    /** Returns a post that the rider may read and comment on, and refuses otherwise. */
    findReadable(id: string): Post {
      const post = find(id);
      if (post.isDeleted) throw postNotFound();
      if (!isOpen(post)) throw new Refusal(403, 'members_only', ({ refusals }) => refusals.postForMembers);
      return post;
    },

    /**
     * The post for this rider, with the author's current name and the rider's own like. For a post in a closed club,
     * only its author.
     */
    show(post: Post, feedKeys?: readonly string[]): Post {
      const { id, ownerId, locationId, data } = post;
      if (!isOpen(post))
        return { id, _id: id, ownerId, locationId, data: { type: data.type } as Post['data'] };
      const club = locationId && clubOf(locationId).club;
      const shown: Post = {
        ...post,
        data: ownerId === viewer ? data : withoutHidden(data),
        ...mediaFor(viewer, post, now()),
        ...authorOf(services, ownerId),
        ...(club && { parent: parentOf(club) }),
        ...(feedKeys && { feedKeys }),
        likedByMe: tables.likes.has(relationId(viewer, id)),
      };
      return withNulls(shown, removable);
    },
  };
}

/** What authors can remove from a post. */
const removable = [
  'location',
  'mediaGallery',
  'media',
  'imageUrls',
  'coverImageUrl',
  'videos',
  'pinned',
] as const satisfies readonly (keyof Post)[];

export const postNotFound = () => new Refusal(404, 'post_not_found', ({ refusals }) => refusals.postGone);

/** Riders can hide their speed. */
const withoutHidden = (data: Post['data']): Post['data'] =>
  data.type === PostType.Activity && data.userContent.hideSpeeds
    ? { ...data, measurements: { ...data.measurements, avgSpeed: 0, maxSpeed: 0 } }
    : data;

export const isRide = ({ data }: Post): boolean => data.type === PostType.Activity;

/** The time by which posts are sorted. */
export const timeOf = ({ publishedAt, createdAt = 0 }: Post): number => publishedAt ?? createdAt;

export const hasAllMedia = ({ mediaGallery, media }: Post): boolean =>
  mediaGallery?.publishingStatus !== PublishingStatus.PROCESSING &&
  media?.uploadStatus !== UploadStatus.pending;

/** The media of a post for one rider. */
function mediaFor(
  viewer: string,
  { ownerId, createdAt = 0, media, mediaGallery }: Post,
  now: number,
): Pick<Post, 'media' | 'mediaGallery'> {
  const isLost = media?.uploadStatus === UploadStatus.pending && now - createdAt > UPLOAD_TIMEOUT_MS;
  return {
    ...(isLost && { media: { ...media, uploadStatus: UploadStatus.failed } }),
    ...(mediaGallery &&
      mediaGallery.media.length > 0 && {
        mediaGallery: galleryFor(viewer === ownerId, mediaGallery, { since: createdAt, now }),
      }),
  };
}

const isPublished = (post: Post, now: number) =>
  post.publishedAt !== undefined || now - (post.createdAt ?? 0) > UPLOAD_TIMEOUT_MS;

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
