import { type SavedBike, saveBike } from '@/api/bikes';
import type { Bike } from '@/model/records';
import type { PickedMedia } from '@/platform/mediaPicker';
import { saveImage } from '@/shared/media/saveImage';

type BikeImage = PickedMedia & { readonly clientId: string };

/**
 * Saves a bike with at most one picture. Rejects when the picture can't be sent, although the bike is saved by then: a
 * retry with the same `clientId` updates that bike.
 */
export async function saveBikeDetails({
  details,
  images,
}: {
  details: Bike;
  images: readonly BikeImage[];
}): Promise<{ readonly data: SavedBike }> {
  const response = await saveBike({ ...details, images });
  const [image] = images;
  const uploadUrls = response.data?.uploadUrls;
  if (image && uploadUrls) await saveImage({ url: uploadUrls[0]?.url, path: image.path });
  return response;
}
