import { Permissions, ShareableSettings } from '../../src/model/community';
import { DomainObjects, PostType, PublishingStatus, UploadStatus } from '../../src/model/entities';
import { generateEventImageCard } from '../../src/model/eventCard';
import type { MentionRef } from '../../src/model/mentions';
import type {
  LegacyMedia,
  MediaGallery,
  MediaMeta,
  Post,
  PostAttachment,
  StickyOptions,
  WrittenPostData,
  WrittenText,
} from '../../src/model/records';
import { asList, asNumber, asRecord, asText, type Complete } from '../core/data';
import { asLimitedText } from '../core/limitedText';
import type { Services } from '../core/services';
import { findClub, hasPermission } from './clubAccess';
import { galleryOf } from './storedGalleries';

/** The gallery of a new post, until the author's phone names its files. */
export const EXPECTED_GALLERY: MediaGallery = {
  ...galleryOf([]),
  publishingStatus: PublishingStatus.PROCESSING,
};

export function readText(sent: unknown): Complete<WrittenText> {
  const { text, richText, ...others } = asRecord(sent);
  const mentions = asList(others.mentions).filter(
    (mention): mention is MentionRef => asText(asRecord(mention).rich) !== '',
  );
  const hasMentions = typeof richText === 'string' && mentions.length > 0;
  return {
    text: asLimitedText(text),
    richText: hasMentions ? asLimitedText(richText) : null,
    mentions: hasMentions ? mentions : null,
  };
}

export function readPostData(sent: unknown, locationId: string | undefined): Complete<WrittenPostData> {
  return { type: locationId ? PostType.ClubPost : readType(asRecord(sent).type), ...readText(sent) };
}

/** The type of a post outside of clubs. */
function readType(sent: unknown): WrittenPostData['type'] {
  const type = Object.values(PostType).find((known) => known === sent) ?? PostType.Post;
  switch (type) {
    case PostType.Post:
    case PostType.Event:
      return type;
    // Only a club makes a post a club post, and rides have commands of their own.
    case PostType.ClubPost:
    case PostType.ClubRide:
    case PostType.Ride:
    case PostType.Activity:
      return PostType.Post;
  }
}

export const readShareable = (sent: unknown): ShareableSettings[] =>
  Object.values(ShareableSettings).filter((setting) => asList(sent).includes(setting));

/** The video of a post without a gallery. Its upload status is set by the server only. */
export const readLegacyMedia = (sent: unknown): LegacyMedia | undefined =>
  sent
    ? {
        type: asText(asRecord(sent).type),
        uploadStatus: UploadStatus.pending,
        meta: asRecord(asRecord(sent).meta) as MediaMeta,
      }
    : undefined;

/** The attached events. Riders can't attach anything else. */
export const readAttachments = ({ tables }: Services, sent: unknown): PostAttachment[] =>
  asList(sent).flatMap((attachment) => {
    const event = tables.events.get(asText(asRecord(asRecord(attachment).domainRef).id));
    return event ? [generateEventImageCard(event)] : [];
  });

/** The clubs in which the post is to be duplicated. */
export const readDuplicates = (
  services: Services,
  rider: string,
  sent: unknown,
): Required<Post>['duplicate'] =>
  [...new Set(asList(sent).map((club) => asText(asRecord(club).id)))]
    .filter((id) => {
      const club = id && findClub(services, id);
      const acceptsCopies = club && !club.archived && !club.isPostDuplicationDisabled;
      return acceptsCopies && hasPermission(services, id, rider, Permissions.writePost);
    })
    .map((id) => ({ id, type: DomainObjects.Club }));

export function readSticky(sent: unknown): Complete<StickyOptions> {
  const { isPinned, expiresAt, maxImpressions } = asRecord(sent);
  return {
    isPinned: isPinned === true,
    expiresAt: asNumber(expiresAt) ?? null,
    maxImpressions: asNumber(maxImpressions) ?? null,
  };
}
