/*
 * Answers requests for posts and carries out the commands that create, change, delete, hide and
 * favour them. Commands that edit or delete first find the stored post and check the rider's
 * rights, and write with `changePost` only after that. Sent fields pass through reader functions
 * and are not stored as they come. Requests go through `postsFor`, which shapes posts for the
 * rider who asks. Deleting only sets `isDeleted`, so lookups and counts have to leave such posts
 * out.
 */
import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { Permissions } from '../../src/model/community';
import { DomainObjects } from '../../src/model/entities';
import { ChannelMessageTypes, NotificationCategories } from '../../src/model/notifications';
import type { Post } from '../../src/model/records';
import { asList, asRecord, asText, type Complete } from '../core/data';
import type { Command, Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { create, putRelation } from '../core/tables';
import { databasePath } from '../firebase/databaseTree';
import { hasPermission, requireActiveClub } from './clubAccess';
import { notify } from './notifications';
import { notifyDevices } from './notifyDevices';
import {
  EXPECTED_GALLERY,
  readAttachments,
  readDuplicates,
  readLegacyMedia,
  readPostData,
  readShareable,
  readSticky,
} from './postContent';
import { changePost, copiesOf, updateCopies } from './publishPosts';
import { readLocation } from './readLocation';
import { readGallery } from './storedGalleries';
import type { authorOf } from './summaries';
import { isRide, postNotFound, postsFor } from './visiblePosts';

export const posts: Feature = {
  requests: {
    'GET api/v2/posts/:id': ({ rider, param, services }) => {
      const visible = postsFor(services, rider);
      return { data: visible.show(visible.find(param('id'))) };
    },

    // Returns those of a phone's cached posts that have changed since.
    'POST api/v2/posts/updates': ({ rider, body, services }) => {
      const visible = postsFor(services, rider);
      const data = asList(asRecord(body).items).flatMap((item): Partial<Post>[] => {
        const { id, updated_at: updatedAt } = asRecord(item);
        const post = services.tables.posts.get(asText(id));
        // A post that is gone and one that this rider may no longer see get the same answer, so
        // the phone drops its copy in both cases.
        if (!post || !visible.isListed(post)) return [{ id: asText(id), isDeleted: true }];
        // Any difference counts, not just a later time. With 250 stored, a cached 100 returns the
        // whole post and a cached 250 returns nothing.
        return post.updatedAt === updatedAt ? [] : [visible.show(post)];
      });
      return { data, cursors: {} };
    },
  },
  commands: {
    [ActionTypes.SAVE_POST]: (data, { id, rider, services }) => {
      const { tables } = services;
      // The rider's own id as the location means the same as none: a post outside of clubs.
      const locationId = data.locationId === rider ? undefined : asText(data.locationId) || undefined;
      // Has to come before `create`, so that a refused rider leaves no post behind.
      if (locationId) requireActiveClub(services, locationId, rider, Permissions.writePost);
      // The owner, the time and the counts come from the server, whatever the data says.
      // `satisfies Complete<AuthoredFields>` makes the type check fail if an authored field is
      // added without being read here.
      const post = create<Post>(tables.posts, id, {
        id,
        _id: id,
        ownerId: rider,
        createdAt: services.now(),
        likeCount: 0,
        commentCount: 0,
        ...({
          locationId,
          data: readPostData(data.data, locationId),
          location: readLocation(data.location),
          shareable: readShareable(data.shareable),
          attachments: readAttachments(services, data.attachments),
          duplicate: readDuplicates(services, rider, data.duplicate),
          media: readLegacyMedia(data.media),
          mediaGallery: data.mediaGallery ? EXPECTED_GALLERY : undefined,
          pinned: isAdmin(services, rider) && !locationId ? readSticky(data.pinned) : undefined,
        } satisfies Complete<AuthoredFields>),
      });
      // Publishes the post, unless its files are still to come.
      changePost(services, id, {});
      // Waiting for files doesn't matter to the count, which leaves out deleted posts only.
      updatePostCount(services, post);
    },

    [ActionTypes.UPDATE_POST]: (data, command) => {
      const { rider, services } = command;
      const post = findOwnPost(data, command);
      const { locationId, id, pinned } = post;
      // After an upload the phone only sends the media. Absent fields stay as they are.
      const read = <Field extends keyof AuthoredFields>(
        field: Field,
        reader: (sent: unknown) => Post[Field],
      ) => (data[field] === undefined ? post[field] : reader(data[field]));
      // With `{ data: { text: 'Better' } }` only the text data is read anew, and the other fields
      // keep their stored values. A `null` gallery removes the gallery, but a `null` pin keeps the
      // present one. A ride's data can't be changed here. The club is missing from the list
      // because a post stays where it was written.
      changePost(services, id, {
        data: isRide(post) ? post.data : read('data', (sent) => readPostData(sent, locationId)),
        location: read('location', readLocation),
        shareable: read('shareable', readShareable),
        duplicate: read('duplicate', (sent) => readDuplicates(services, rider, sent)),
        mediaGallery: read('mediaGallery', (sent) =>
          sent ? readGallery(sent, DomainObjects.Post, id, post.mediaGallery) : undefined,
        ),
        pinned: data.pinned && isAdmin(services, rider) && !locationId ? readSticky(data.pinned) : pinned,
        ...readMedia(data, post),
      } satisfies Complete<Omit<AuthoredFields, 'locationId' | 'attachments' | 'media'>>);
      // An update that only brings media has no `duplicate` field and skips this step.
      if (data.duplicate !== undefined) updateCopies(services, post);
    },

    [ActionTypes.CLEAR_POST_MEDIA]: (data, command) => {
      const post = findOwnPost(data, command);
      // Uses nothing but the media fields of the command. Anything else in the data is ignored.
      changePost(command.services, post.id, readMedia(data, post));
    },

    [ActionTypes.DELETE_POST]: (data, { rider, services }) => {
      const post = findPost(services, data);
      const { id, ownerId, locationId } = post;
      // Outside of clubs there are no moderators, so this is false and only the author may delete.
      const isModerator =
        locationId !== undefined && hasPermission(services, locationId, rider, Permissions.removeUserPost);
      if (ownerId !== rider && !isModerator)
        throw new Refusal(403, 'not_yours', ({ refusals }) => refusals.postOfAnother);
      changePost(services, id, { isDeleted: true });
      // Must follow the deletion, or the post would still be counted. The count belongs to the
      // post's owner, even when a moderator deletes.
      updatePostCount(services, post);
    },

    [ActionTypes.ADMIN_DELETE_POST]: (data, { rider, services }) => {
      checkAdmin(services, rider);
      const post = findPost(services, data);
      const sharedIds = copiesOf(post).map(({ id }) => id);
      // The copies in other clubs are taken down together with the post, and the owner's devices
      // are told all the ids below.
      for (const id of [post.id, ...sharedIds]) changePost(services, id, { isDeleted: true });
      updatePostCount(services, post);
      notifyDevices(services, post.ownerId, ChannelMessageTypes.POST_DELETE, { postId: post.id, sharedIds });
      // Without an `author`, `notify` does no check for blocks, and the message doesn't tell the
      // owner which administrator acted.
      notify(services, {
        to: post.ownerId,
        key: 'post.violation',
        category: NotificationCategories.admin,
        channels: [channels.admin()],
      });
    },

    [ActionTypes.HIDE_POST]: (data, { rider, services: { tables, now } }) => {
      const sink = asText(data.id);
      // An unknown id is passed over without an error.
      if (tables.posts.has(sink)) putRelation(tables.hiddenPosts, { source: rider, sink, createdAt: now() });
    },

    [ActionTypes.SAVE_FAVORITE]: ({ postId }, { rider, services }) => {
      // The stored id is that of the post found for this rider, not the text that was sent.
      const { id: sink } = postsFor(services, rider).findReadable(asText(postId));
      putRelation(services.tables.favorites, {
        source: rider,
        sink,
        createdAt: services.now(),
      });
    },

    // Only reported for the statistics: nothing changes here.
    [ActionTypes.SOCIAL_SHARE_POST]: () => undefined,
  },
};

/** What the author sends of a post. */
type AuthoredFields = Omit<
  Post,
  // Set by the server:
  | 'id'
  | '_id'
  | 'ownerId'
  | 'likeCount'
  | 'commentCount'
  | 'createdAt'
  | 'publishedAt'
  | 'updatedAt'
  | 'isDeleted'
  | 'inReview'
  // Added for each reader:
  | 'parent'
  | 'feedKeys'
  | 'likedByMe'
  | keyof ReturnType<typeof authorOf>
  // Of posts without a gallery, see `readMedia`:
  | 'imageUrls'
  | 'coverImageUrl'
  | 'videos'
  // Only on the device:
  | 'type'
  | 'isHidden'
  | 'localMedia'
  | '_subscribers'
>;

/**
 * A rider without a profile, or with the field unset, is no administrator.
 */
export const isAdmin = ({ tables }: Services, rider: string) => tables.profiles.get(rider)?.isAdmin === true;

/**
 * Refuses by throwing, so callers need to place it before their first change.
 */
export function checkAdmin(services: Services, rider: string): void {
  if (!isAdmin(services, rider)) throw new Refusal(403, 'admins_only');
}

/** The post of a command, which contains either its id or the whole post. */
export function findPost({ tables }: Services, data: Data): Post {
  const post = tables.posts.get(asText(data.id));
  // Deleted posts are still in the table. Without this check they could be edited, pinned or
  // deleted a second time.
  if (!post || post.isDeleted) throw postNotFound();
  return post;
}

/**
 * The post is looked up first, so a missing one is reported as not found and only an existing one
 * as somebody else's.
 */
export function findOwnPost(data: Data, { rider, services }: Command): Post {
  const post = findPost(services, data);
  if (post.ownerId !== rider) throw new Refusal(403, 'not_yours', ({ refusals }) => refusals.postOfAnother);
  return post;
}

/** The media of a post without a gallery. `null` removes them. */
function readMedia({ media, imageUrls, coverImageUrl }: Data, post: Post): Partial<Post> {
  // A condition that is false spreads nothing, so absent fields don't appear in the result at all.
  // That differs from a field present as `undefined`, which clears the stored value: an empty
  // `coverImageUrl` removes the cover. A new `media` value is taken only while the post has none.
  return {
    ...(media === null && { media: undefined, videos: undefined }),
    // The upload status of an existing video is set by the server only.
    ...(media !== undefined && media !== null && !post.media && { media: readLegacyMedia(media) }),
    ...(imageUrls !== undefined && { imageUrls: asList(imageUrls).map(asText) }),
    ...(coverImageUrl !== undefined && { coverImageUrl: asText(coverImageUrl) || undefined }),
  };
}

/** Updates the post count that the application reads from the database. */
function updatePostCount({ tables, database }: Services, { ownerId: rider, data: { type } }: Post): void {
  // Counts afresh instead of adding or subtracting one, so a repeated call does no harm. Only the
  // type of the given post is updated: three posts of type `posts`, one of them deleted, set
  // `postsCount` to 2.
  const count = tables.posts
    .group(rider)
    .filter(({ data, isDeleted }) => data.type === type && !isDeleted).length;
  database.set(databasePath('users', rider, 'metrics', `${type}Count`), count);
}
