import { ActionTypes } from '../../src/model/commands';
import type { GalleryItem } from '../../src/model/records';
import { asList, asRecord, asText } from '../core/data';
import type { Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { isProductType, productNotFound } from './garage';
import { createUpload } from './images';
import { findGallery, type GalleryHolder, galleryOf, mediaKey, readGallery } from './storedGalleries';

/** The galleries of profiles, posts, events and garage products. */
export const galleries: Feature = {
  requests: {
    'POST api/v2/gallery/:entityType/:entityId/uploads': ({ rider, param, body, services }) => {
      const [entityType, entityId] = [param('entityType'), param('entityId')];
      const { gallery, save, expectsFiles } = findOwnGallery(services, rider, entityType, entityId);
      const files = asList(asRecord(body).media)
        .map(asRecord)
        .map((item) => ({ item, key: mediaKey(entityType, entityId, asText(item.key)) }));
      if (expectsFiles) {
        // Files that are requested again replace their failed entries.
        const others = (gallery?.media ?? []).filter((item) => !files.some(({ key }) => key === item.key));
        const expected = files.map(({ item, key }) => ({ ...item, key, createdAt: services.now() }));
        save(readGallery({ media: [...others, ...expected] }, entityType, entityId, { media: others }));
      }
      return {
        signedUrls: files.map(({ item, key }) => ({
          ...item,
          upload: createUpload(services, { key, contentType: asText(item.mime) }),
        })),
      };
    },
  },
  commands: {
    [ActionTypes.GALLERY_FEATURE_MEDIA]: (data, { rider, services }) =>
      changeGallery(services, rider, data, (media) =>
        media.map((item) => ({ ...item, featured: item.key === data.mediaKey })),
      ),

    [ActionTypes.GALLERY_REMOVE_MEDIA]: (data, { rider, services }) =>
      changeGallery(services, rider, data, (media) => media.filter(({ key }) => key !== data.mediaKey)),
  },
};

function changeGallery(
  services: Services,
  rider: string,
  { documentType, documentId }: Data,
  change: (media: readonly GalleryItem[]) => readonly GalleryItem[],
): void {
  const { gallery, save } = findOwnGallery(services, rider, asText(documentType), asText(documentId));
  if (gallery) save(galleryOf(change(gallery.media)));
}

function findOwnGallery(services: Services, rider: string, type: string, id: string): GalleryHolder {
  const holder = findGallery(services, type, id);
  if (!holder) throw isProductType(type) ? productNotFound(type) : new Refusal(404, 'not_found');
  if (holder.owner !== rider) throw new Refusal(403, 'not_yours');
  return holder;
}
