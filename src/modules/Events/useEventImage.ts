import type { Event } from '@/model/records';
import { useMediaGallery } from '@/shared/media/galleryItems';

export const defaultClubBanner: number = require('../../../assets/default-banner.webp');

/** The event's main picture. Its organiser also sees one that is still being uploaded. */
export function useEventImage(event: Pick<Event, 'mediaGallery' | 'localMedia'>) {
  const [cover] = useMediaGallery(event);
  return cover?.url ? { uri: cover.url } : defaultClubBanner;
}
