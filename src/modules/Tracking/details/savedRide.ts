import type { Post, RidePostData } from '@/model/records';
import { filterRemoteFromLocal } from '@/shared/media/galleryItems';
import type { SavedRide } from '@/shared/navigation/routeParams';

/** A post that shows a ride. */
export interface RidePost extends Post {
  readonly data: RidePostData;
}

/** What the compose screen begins with when the rider changes a ride. */
export const toSavedRide = ({ id, data, mediaGallery, localMedia = [] }: RidePost): SavedRide => ({
  ...data,
  id,
  mediaGallery,
  // Photos that did not arrive get another chance.
  localMedia: filterRemoteFromLocal(localMedia, mediaGallery?.media ?? []),
});
