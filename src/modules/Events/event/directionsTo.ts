import type { Location } from '@/model/records';

/** The Google Maps link with directions to a place. On a phone it opens the application. */
export function directionsTo({ googlePlaceId, humanized, location }: Location): string | undefined {
  const [longitude, latitude] = location?.coordinates ?? [];
  const destinationName = googlePlaceId || humanized;
  if (!destinationName && latitude === undefined) return undefined;
  const destination = destinationName ? encodeURIComponent(destinationName) : `${latitude},${longitude}`;
  const place = googlePlaceId ? `&destination_place_id=${encodeURIComponent(googlePlaceId)}` : '';
  return `https://www.google.com/maps/dir/?api=1&destination=${destination}${place}`;
}
