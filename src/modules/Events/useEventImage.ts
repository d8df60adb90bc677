import type { Event } from '@/model/records';
import { useMediaGallery } from '@/shared/media/galleryItems';

export const defaultBanner: number = require('../../../assets/default-banner.webp');

/** The one picture that stands for an event: for its organiser also one that is still on its way to the server. */
export function useEventImage(event: Pick<Event, 'mediaGallery' | 'localMedia'>) {
  const [cover] = useMediaGallery(event);
  return cover?.url ? { uri: cover.url } : defaultBanner;
}
