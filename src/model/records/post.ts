import type { AccountTypeKeys, ShareableSettings } from '../community';
import type { IconNames } from '../drawings';
import type { DomainObjects, PostType, SupportedVideoOutputFormats, UploadStatus } from '../entities';
import type { SignedInRoutes } from '../routes';
import type { Activity } from './activity';
import type { PostAttachment } from './attachment';
import type { LocalMedia, MediaGallery, MediaMeta } from './gallery';
import type { Location } from './location';
import type { WrittenText } from './writtenText';

/** Everything that a feed shows: a rider's post, a club post, a shared event, a ride. Times are in milliseconds. */
export interface Post {
  /** The id of the command that saved the post. */
  readonly id: string;
  /** The same as `id`. */
  readonly _id?: string;
  readonly data: PostData;
  /** A copy of `data.type` that posts from this device carry. */
  readonly type?: PostType;

  /** The author's profile. */
  readonly ownerId: string;
  /** The author's name and photo when the post was saved, for when their profile is not at hand. */
  readonly authorName?: string;
  readonly profilePhotoUrl?: string;
  readonly authorIsAdmin?: boolean;
  readonly accountTypes?: readonly AccountTypeKeys[];

  /** The club of a club post. Likes, comments and links name it, where it is set, as the post's owner. */
  readonly locationId?: string;
  readonly parent?: PostParent;
  /** The place that the post is about. */
  readonly location?: Location;
  readonly shareable?: readonly ShareableSettings[];

  readonly mediaGallery?: MediaGallery;
  // How posts carried pictures and videos before they had galleries:
  readonly media?: LegacyMedia;
  readonly imageUrls?: readonly string[];
  readonly coverImageUrl?: string;
  readonly videos?: readonly { readonly key: string; readonly format: SupportedVideoOutputFormats }[];

  readonly attachments?: readonly PostAttachment[];
  /** The feeds that brought the post, to be sent back when it was seen. */
  readonly feedKeys?: readonly string[];
  /** Set by an administrator. */
  readonly pinned?: StickyOptions;
  /** The clubs into which the server copies a new post. */
  readonly duplicate?: readonly { readonly id: string; readonly type: DomainObjects.Club }[];

  readonly likeCount?: number;
  readonly likedByMe?: boolean;
  readonly commentCount?: number;

  readonly createdAt?: number;
  /** Absent until the post is out. */
  readonly publishedAt?: number;
  readonly updatedAt?: number;
  readonly isDeleted?: boolean;
  /** With a status, the post is under moderation and nobody sees it. */
  readonly inReview?: { readonly status?: string };

  // On this device only:
  /** The rider has hidden the post. */
  readonly isHidden?: boolean;
  /** Files that are not uploaded yet. */
  readonly localMedia?: readonly LocalMedia[];
  /** The lists that contain the post. Without any, it is removed from the store. */
  readonly _subscribers?: readonly string[];
}

type PostData = WrittenPostData | RidePostData;

export interface WrittenPostData extends Partial<WrittenText> {
  readonly type: Exclude<PostType, PostType.Activity>;
}

/** The ride, whose text is in `userContent`. */
export interface RidePostData extends Omit<Activity, 'id' | 'coordinates'> {
  readonly type: PostType.Activity;
  readonly activityId: string;
}

/** Where a post was written; its name stands above the author's and leads there. */
export interface PostParent {
  readonly id: string;
  readonly domain: DomainObjects;
  readonly navigationRoute: SignedInRoutes;
  readonly navigationParams: Readonly<Record<string, unknown>>;
  readonly data: {
    readonly name: string;
    /** Its banner, or an empty text. */
    readonly image: string;
    readonly isPrivate: boolean;
    readonly icon: IconNames;
  };
}

/** How long a pinned post stays on top. */
export interface StickyOptions {
  readonly isPinned: boolean;
  readonly expiresAt: number | null;
  readonly maxImpressions: number | null;
}

export interface LegacyMedia {
  /** "image", "video", or the MIME type of a video. */
  readonly type: string;
  readonly uploadStatus?: UploadStatus;
  readonly meta?: MediaMeta;
  /** Of the pictures that are shown until a video plays. */
  readonly thumbnailKeys?: readonly string[];
}
