import { Analytics, Prefixes } from '@/core/analytics';
import { Paths } from '@/model/paths';
import type { Bike } from '@/model/records';
import { type HttpResponse, http } from './http';
import { v1ApiUrl, withIds } from './urls';

export interface SavedBike {
  /** Where the bike's picture goes, if it has one. */
  readonly uploadUrls?: readonly { readonly url: string }[];
}

/** Saves a bike of the first-run setup, which has at most one picture. */
export async function saveBike(bike: Bike): Promise<HttpResponse<SavedBike>> {
  Analytics.logEvent(Prefixes.BIKE)
    .save()
    .sendWithParameters({ ...bike });
  const images = bike.images?.slice(0, 1).map((image) => ({ ...image, contentType: image.mime })) ?? [];
  return http.put(withIds(v1ApiUrl + Paths.PROFILE + Paths.BIKE, bike.clientId), { ...bike, images });
}
