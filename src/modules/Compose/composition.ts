import shortId from '@/api/shortId';
import { ShareableSettings } from '@/model/community';
import { DomainObjects, LocationSetBy, PostType } from '@/model/entities';
import type { LocalMedia, Location, Post, Profile, StickyOptions, WrittenPostData } from '@/model/records';
import { getMediaGalleryFromPost } from '@/modules/Posts/media/mediaOfPost';
import type { SelectedClub } from '@/modules/Posts/save/DuplicatePost';
import { authorFields, type PostSaveInput } from '@/modules/Posts/save/postSaveInput';
import { getUsersCoordsFromProfile, toGeoJsonPoint } from '@/shared/location/places';
import type { ComposeParams } from '@/shared/navigation/routeParams';
import { toTextFields } from '@/shared/richText/toTextFields';

/** The state of the composer, also when it is kept as a draft. */
export interface Composition {
  /**
   * The id of the new post. It stays the same for retries, also after a restart, so that none creates a second post.
   */
  readonly id: string;
  /** Whether the server may have saved the new post at an earlier attempt. */
  readonly wasTried: boolean;
  /** Rich text with mention tokens. */
  readonly richText: string;
  readonly location: Location | null;
  readonly shareable: readonly ShareableSettings[];
  readonly selectedClubs: readonly SelectedClub[];
  readonly localMedia: readonly LocalMedia[];
  /** The keys of uploaded items that the rider has removed. */
  readonly deletedMedia: readonly string[];
}

/** The composer's initial state: empty, or the content of the edited post. */
export function createComposition({ localMedia = [] }: ComposeParams, post: Post | undefined): Composition {
  const { text = '', richText } = writtenData(post);
  return {
    id: shortId(),
    wasTried: false,
    richText: richText ?? text,
    location: post?.location ?? null,
    shareable: post?.shareable ?? [ShareableSettings.ResourceOwner],
    selectedClubs: [],
    localMedia,
    deletedMedia: [],
  };
}

/** A post's data without the type for rides, which have an editor of their own. */
export const writtenData = (post: Post | undefined): Partial<WrittenPostData> =>
  (post?.data ?? {}) as Partial<WrittenPostData>;

interface ComposerState {
  params: ComposeParams;
  /** The current state of the edited post, if any. */
  post: Post | undefined;
  composition: Composition;
  stickyOptions: StickyOptions;
  rider: Profile;
}

/** Builds the post to save: the rider's input on top of the edited post. */
export function toPostSaveInput(state: ComposerState): PostSaveInput {
  const { params, composition, rider, stickyOptions } = state;
  // Leaves out files that an earlier save is still uploading, as that upload continues by itself.
  const { localMedia: _, ...post } = state.post ?? {};
  const type = writtenData(state.post).type ?? (params.type as WrittenPostData['type']) ?? PostType.Post;
  const { localMedia, deletedMedia, selectedClubs } = composition;
  return {
    ...post,
    id: params.postId,
    compositionId: composition.id,
    wasTried: composition.wasTried,
    ...(localMedia.length > 0 && { localMedia }),
    deletedMedia,
    locationId: params.locationId,
    type,
    data: { type, ...toTextFields(composition.richText) },
    ...authorFields(rider),
    shareable: composition.shareable,
    location: placeOf(composition.location, rider),
    // Without attachments from the composer, the post keeps its own.
    ...(params.attachments && { attachments: params.attachments }),
    ...(params.parent && { parent: params.parent }),
    duplicate: selectedClubs.map(({ _id: id }) => ({ id, type: DomainObjects.Club })),
    pinned: stickyOptions,
    ...mediaOf(state.post, composition),
  };
}

function mediaOf(post: Post | undefined, { localMedia, deletedMedia }: Composition): Partial<PostSaveInput> {
  const media = (post ? getMediaGalleryFromPost(post) : []).filter(({ key }) => !deletedMedia.includes(key));
  if (post?.mediaGallery || (media.length > 0 && localMedia.length > 0))
    return { mediaGallery: { ...post?.mediaGallery, media } };
  // Posts from before there were galleries keep their media in these fields.
  return deletedMedia.length > 0 ? { imageUrls: null, media: null, coverImageUrl: null } : {};
}

/** The chosen place, or else the rider's home without its name. */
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
