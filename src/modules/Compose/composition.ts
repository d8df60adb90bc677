import shortId from '@/api/shortId';
import { ShareableSettings } from '@/model/community';
import { DomainObjects, LocationSetBy, PostType } from '@/model/entities';
import type { LocalMedia, Location, Post, Profile, StickyOptions, WrittenPostData } from '@/model/records';
import { getMediaGalleryFromPost } from '@/modules/Posts/media/mediaOfPost';
import type { ChosenClub } from '@/modules/Posts/save/DuplicatePost';
import type { PostSaveInput } from '@/modules/Posts/save/usePostSave';
import { getUsersCoordsFromProfile, toGeoJsonPoint } from '@/shared/location/places';
import type { ComposeParams } from '@/shared/navigation/routeParams';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import { writtenText } from '@/shared/richText/writtenText';

/** What the rider has put into the composer. */
export interface Composition {
  /** The new post gets it. It stays the same over failed saves and restarts, until the post is saved or put aside. */
  readonly id: string;
  /** With mention tokens. */
  readonly richText: string;
  readonly location: Location | null;
  readonly shareable: readonly ShareableSettings[];
  readonly selectedClubs: readonly ChosenClub[];
  readonly localMedia: readonly LocalMedia[];
  /** The keys of uploaded items that the rider took out. */
  readonly deletedMedia: readonly string[];
}

/** What the composer starts with: nothing, or the post that is edited. */
export function beginComposition({ localMedia = [] }: ComposeParams, post: Post | undefined): Composition {
  const { text = '', richText } = writtenData(post);
  return {
    id: shortId(),
    richText: richText ?? text,
    location: post?.location ?? null,
    shareable: post?.shareable ?? [ShareableSettings.ResourceOwner],
    selectedClubs: [],
    localMedia,
    deletedMedia: [],
  };
}

/** Rides are edited elsewhere. */
export const writtenData = (post: Post | undefined): Partial<WrittenPostData> =>
  (post?.data ?? {}) as Partial<WrittenPostData>;

interface Composed {
  params: ComposeParams;
  /** The edited post as it stands now. */
  post: Post | undefined;
  composition: Composition;
  stickyOptions: StickyOptions;
  rider: Profile;
}

/** The post to be saved: what the rider entered over what was there. */
export function toPostSaveInput(composed: Composed): PostSaveInput {
  const { params, composition, rider, stickyOptions } = composed;
  // The files of an earlier save may still be on their way: they stay what they are.
  const { localMedia: _, ...post } = composed.post ?? {};
  const type = writtenData(composed.post).type ?? (params.type as WrittenPostData['type']) ?? PostType.Post;
  const { localMedia, deletedMedia, selectedClubs } = composition;
  return {
    ...post,
    id: params.postId,
    compositionId: composition.id,
    ...(localMedia.length > 0 && { localMedia }),
    deletedMedia,
    locationId: params.locationId,
    type,
    data: { type, ...writtenText(composition.richText) },
    accountTypes: rider.accountTypes,
    ownerId: rider._id,
    authorName: rider.username,
    profilePhotoUrl: getUserAvatarUrl(rider),
    authorIsAdmin: rider.isAdmin,
    shareable: composition.shareable,
    location: placeOf(composition.location, rider),
    // Where the editor names none, the post keeps its own.
    ...(params.attachments && { attachments: params.attachments }),
    ...(params.parent && { parent: params.parent }),
    duplicate: selectedClubs.map(({ _id: id }) => ({ id, type: DomainObjects.Club })),
    pinned: stickyOptions,
    ...mediaOf(composed.post, composition),
  };
}

function mediaOf(post: Post | undefined, { localMedia, deletedMedia }: Composition): Partial<PostSaveInput> {
  const media = (post ? getMediaGalleryFromPost(post) : []).filter(({ key }) => !deletedMedia.includes(key));
  if (post?.mediaGallery || (media.length > 0 && localMedia.length > 0))
    return { mediaGallery: { ...post?.mediaGallery, media } };
  // A post from the time before galleries would go on showing them.
  return deletedMedia.length > 0 ? { imageUrls: null, media: null, coverImageUrl: null } : {};
}

/** The chosen place, else the rider's own, which has no name in a post. */
function placeOf(chosen: Location | null, rider: Profile): Location | null {
  if (chosen) {
    const isFromProfile = chosen.setBy === LocationSetBy.PROFILE && !chosen.googlePlaceId;
    return isFromProfile ? chosen : { ...chosen, bucketId: chosen.googlePlaceId, setBy: LocationSetBy.USER };
  }
  const point = getUsersCoordsFromProfile(rider.location);
  if (!point) return null;
  return {
    location: toGeoJsonPoint(point.lng, point.lat),
    bucketId: rider.location?.remoteResource?.place_id,
    setBy: LocationSetBy.PROFILE,
  };
}
