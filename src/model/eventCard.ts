/*
 * Turns an event into the attachment that shows it in a post, with a cover from its gallery, its
 * start and its title. Only the id is required: a missing date becomes null, and a missing title
 * or cover an empty string.
 */
import { IconNames } from './drawings';
import { DomainObjects, MediaStatus, PostAttachmentTypes, UploadStatus } from './entities';
import type { ImageCardAttachment } from './records/attachment';
import type { Event } from './records/event';
import type { GalleryItem } from './records/gallery';

/** The card with which a post shows an event. */
export function generateEventImageCard(
  event: Partial<Pick<Event, 'startDate' | 'title' | 'mediaGallery'>> & Pick<Event, 'id'>,
): ImageCardAttachment {
  return {
    accentColor: 'premium',
    contextIcon: IconNames['Event-outline'],
    contentType: PostAttachmentTypes.image_with_overlay_card,
    imageUrl: findCover(event.mediaGallery?.media ?? [])?.url ?? '',
    overlay: {
      supertitle: { as: 'time', value: event.startDate ?? null },
      title: { as: 'plaintext', value: event.title ?? '' },
    },
    domainRef: { id: event.id, type: DomainObjects.Event },
  };
}

/** Of the pictures that everybody can see, the featured one, or else the first. */
function findCover(media: readonly GalleryItem[]): GalleryItem | undefined {
  // Both states have to be reached, so a featured picture that is still under moderation is passed
  // over.
  const ready = media.filter(
    ({ approvalStatus, uploadStatus }) =>
      approvalStatus === MediaStatus.succeeded && uploadStatus === UploadStatus.succeeded,
  );
  // "First" means the lowest `sort`, not the position in the list. With nothing ready the result
  // is undefined.
  return ready.find(({ featured }) => featured) ?? [...ready].sort((a, b) => a.sort - b.sort)[0];
}
