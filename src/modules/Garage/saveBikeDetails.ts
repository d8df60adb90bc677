import { type SavedBike, saveBike } from '@/api/bikes';
import type { Bike } from '@/model/records';
import type { PickedMedia } from '@/platform/mediaPicker';
import { saveImage } from './saveImage';

export type BikeImage = PickedMedia & { readonly clientId: string };

/**
 * Saves a bike with at most one picture. When the picture cannot be sent this rejects, with the bike already saved:
 * the same `clientId` saves the same bike once more.
 */
export async function saveBikeDetails({
  details,
  images,
}: {
  details: Bike;
  images: readonly BikeImage[];
}): Promise<{ readonly data: SavedBike }> {
  const answer = await saveBike({ ...details, images });
  const [image] = images;
  const uploadUrls = answer.data?.uploadUrls;
  if (image && uploadUrls) await saveImage({ url: uploadUrls[0]?.url, path: image.path });
  return answer;
}
