import { ActionTypes } from '../../src/model/commands';
import { DomainObjects } from '../../src/model/entities';
import type { GalleryItem } from '../../src/model/records';
import { asList, asRecord, asText } from '../core/data';
import type { Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { createUpload } from './images';
import { findGallery, type GalleryHolder, mediaKey, readGallery } from './mediaGalleries';

/** The pictures and videos of profiles, posts, events and what is in the garage. */
export const galleries: Feature = {
  requests: {
    'POST api/v2/gallery/:entityType/:entityId/uploads': ({ rider, params, body, services }) => {
      const { entityType = '', entityId = '' } = params;
      const holder = ownGallery(services, rider, entityType, entityId);
      const files = asList(asRecord(body).media)
        .map(asRecord)
        .map((item) => ({ item, key: mediaKey(entityType, entityId, asText(item.key)) }));
      // Everybody else names the files of their gallery first; those of an event arrive before that.
      if (entityType === DomainObjects.Event) {
        const { gallery, save } = holder;
        const named = files.map(({ item, key }) => ({ ...item, key }));
        save(readGallery({ media: [...(gallery?.media ?? []), ...named] }, entityType, entityId, gallery));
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
  const { gallery, save } = ownGallery(services, rider, asText(documentType), asText(documentId));
  if (gallery) save({ ...gallery, media: change(gallery.media) });
}

function ownGallery(services: Services, rider: string, type: string, id: string): GalleryHolder {
  const holder = findGallery(services, type, id);
  if (!holder) throw new Refusal(404, 'not_found');
  if (holder.owner !== rider) throw new Refusal(403, 'not_yours');
  return holder;
}
