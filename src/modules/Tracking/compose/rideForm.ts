import { I18n } from '@/localization';
import { ActivityPrivacyMode } from '@/model/entities';
import type {
  ActivityUserContent,
  FinishedRide,
  GalleryItem,
  LocalMedia,
  MediaGallery,
} from '@/model/records';
import type { SavedRide } from '@/shared/navigation/routeParams';
import { toTextFields } from '@/shared/richText/toTextFields';
import { checkObjectsAreEqual } from '@/store/domain/checkObjectsAreEqual';
import type { Draft } from '@/store/draftsSlice';

/** The rider's description of a ride. */
export interface RideForm {
  readonly title: string;
  /** With mention tokens. */
  readonly richText: string;
  readonly hideSpeeds: boolean;
  readonly isPrivate: boolean;
  readonly media: readonly GalleryItem[];
  /** Picked photos, which are not uploaded yet. */
  readonly localMedia: readonly LocalMedia[];
}

export const isSaved = (ride: FinishedRide | SavedRide): ride is SavedRide => 'activityId' in ride;

export function createForm(ride: FinishedRide | SavedRide): RideForm {
  if (!isSaved(ride)) {
    const title = getDefaultTitle(ride.endTime);
    return { title, richText: '', hideSpeeds: false, isPrivate: false, media: [], localMedia: [] };
  }
  const { title, text, richText, hideSpeeds, privacyMode } = ride.userContent;
  return {
    title,
    richText: richText ?? text,
    hideSpeeds,
    isPrivate: privacyMode === ActivityPrivacyMode.Private,
    media: ride.mediaGallery?.media ?? [],
    localMedia: ride.localMedia ?? [],
  };
}

/** Depends on the time of day at which the ride ended. */
function getDefaultTitle(endTime = Number.NaN): string {
  const hour = new Date(endTime).getHours();
  const time = hour < 12 ? 'morning' : hour < 17 ? 'afternoon' : 'evening';
  return I18n.t(`client.activities.tracking.compose.title.${time}`);
}

/**
 * Restores a draft. For a saved ride, only if the ride has not changed since. A new ride may have become longer, and
 * gets a new default title.
 */
export const resumeForm =
  (ride: FinishedRide | SavedRide, initial: RideForm) =>
  ({ basis, form }: Draft<RideForm>): RideForm | undefined => {
    if (isSaved(ride)) return checkObjectsAreEqual(basis, initial) ? form : undefined;
    return { ...form, title: form.title === basis.title ? initial.title : form.title };
  };

export const toUserContent = ({
  richText,
  isPrivate,
  media,
  localMedia,
  ...content
}: RideForm): ActivityUserContent => ({
  ...content,
  ...toTextFields(richText),
  privacyMode: isPrivate ? ActivityPrivacyMode.Private : ActivityPrivacyMode.Public,
});

/** A ride that never had photos has no gallery to change. */
export const toGallery = (ride: SavedRide, { media }: RideForm): { mediaGallery?: MediaGallery } =>
  ride.mediaGallery ? { mediaGallery: { ...ride.mediaGallery, media } } : {};
