import type { Post, RidePostData } from '@/model/records';
import { filterRemoteFromLocal } from '@/shared/media/galleryItems';
import type { SavedRide } from '@/shared/navigation/routeParams';

/** A post that shows a ride. */
export interface RidePost extends Post {
  readonly data: RidePostData;
}

/** Converts a ride's post to the params of the form that edits the ride. */
export const toSavedRide = ({ id, data, mediaGallery, localMedia = [] }: RidePost): SavedRide => ({
  ...data,
  id,
  mediaGallery,
  // Photos that did not arrive are uploaded again.
  localMedia: filterRemoteFromLocal(localMedia, mediaGallery?.media ?? []),
});
