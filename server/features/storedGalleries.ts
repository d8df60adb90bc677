import {
  DomainObjects,
  MediaStatus,
  PublishingStatus,
  UploadStatus,
  UploadTypes,
} from '../../src/model/entities';
import { ChannelMessageTypes } from '../../src/model/notifications';
import type {
  ChannelMessage,
  GalleryItem,
  MediaDetails,
  MediaGallery,
  ProductType,
} from '../../src/model/records';
import { asList, asNumber, asRecord, asText, type Complete } from '../core/data';
import { Refusal } from '../core/http';
import { asLimitedText } from '../core/limitedText';
import type { Services } from '../core/services';
import { notifyDevices } from './notifyDevices';
import { changePost } from './publishPosts';
import { findRidePost } from './storedRides';

const GALLERY_VERSION = 2;

/** A record that has a gallery. */
export interface GalleryHolder {
  /** The only rider who may change the gallery. */
  readonly owner: string;
  readonly gallery?: MediaGallery;
  save(mediaGallery: MediaGallery): void;
  /**
   * Whether files join the gallery as soon as their upload URLs are requested: an event's files arrive before the phone
   * saves the gallery; a bike may be saved again, or the connection lost, during the upload.
   */
  readonly expectsFiles: boolean;
  /** The prefix of the message that notifies the owner's devices of a finished upload. */
  readonly messagePrefix: 'GARAGE' | 'PROFILE' | 'POST' | 'EVENT';
  readonly payload: ChannelMessage['payload'];
}

type FindHolder = (services: Services, id: string) => GalleryHolder | undefined;

const findProduct: FindHolder = ({ tables: { products } }, id) => {
  const stored = products.get(id);
  return (
    stored && {
      owner: stored.turs.owner,
      gallery: stored.product.mediaGallery,
      save: (mediaGallery) => products.put(id, { ...stored, product: { ...stored.product, mediaGallery } }),
      expectsFiles: true,
      messagePrefix: 'GARAGE',
      payload: { productId: id },
    }
  );
};

type HolderType =
  ProductType | DomainObjects.Profile | DomainObjects.Post | DomainObjects.Activity | DomainObjects.Event;

/** Finds the records that have galleries, by type. */
const holders: Readonly<Record<HolderType, FindHolder>> = {
  [DomainObjects.Bike]: findProduct,
  [DomainObjects.Mod]: findProduct,
  [DomainObjects.Gear]: findProduct,

  [DomainObjects.Profile]: ({ tables: { profiles } }, id) => {
    const profile = profiles.get(id);
    return (
      profile && {
        owner: id,
        gallery: profile.mediaGallery,
        // The cover is also the rider's profile picture.
        save: (mediaGallery) =>
          profiles.update(id, { mediaGallery, avatarUrl: coverOf(mediaGallery, profile.avatarUrl) }),
        expectsFiles: false,
        messagePrefix: 'PROFILE',
        payload: {},
      }
    );
  },

  [DomainObjects.Post]: (services, id) => {
    const post = services.tables.posts.get(id);
    return (
      post && {
        owner: post.ownerId,
        gallery: post.mediaGallery,
        save: (mediaGallery) => changePost(services, id, { mediaGallery }),
        expectsFiles: false,
        messagePrefix: 'POST',
        payload: { postId: id },
      }
    );
  },

  [DomainObjects.Activity]: (services, activityId) => {
    const post = findRidePost(services, activityId);
    return post && holders[DomainObjects.Post](services, post.id);
  },

  [DomainObjects.Event]: ({ tables: { events } }, id) => {
    const event = events.get(id);
    return (
      event && {
        owner: event.ownerId,
        gallery: event.mediaGallery,
        save: (mediaGallery) => events.update(id, { mediaGallery }),
        expectsFiles: true,
        messagePrefix: 'EVENT',
        payload: { id },
      }
    );
  },
};

export const findGallery = (services: Services, type: string, id: string): GalleryHolder | undefined =>
  hasGallery(type) ? holders[type](services, id) : undefined;

const hasGallery = (type: string): type is HolderType => Object.hasOwn(holders, type);

/** Ids and file names come from devices: only characters that are safe in paths. */
const NAME = /^[\w~-]+$/;

/** The storage key of a gallery's file. It ends with the name that the device gave the file. */
export function mediaKey(type: string, id: string, name: string): string {
  if (!NAME.test(id) || !NAME.test(name)) throw new Refusal(422, 'invalid_key');
  return `${type}/${id}/${name}`;
}

/**
 * Reads a gallery from a rider's input: its files, order, captions and cover. The upload status is only taken from
 * the server's own record, and files of other records are left out.
 */
export function readGallery(sent: unknown, type: string, id: string, current?: MediaGallery): MediaGallery {
  const known = new Map(current?.media.map((item) => [item.key, item]));
  const media = asList(asRecord(sent).media).flatMap((value, index): GalleryItem[] => {
    const item = asRecord(value);
    const key = asText(item.key);
    const name = key.split('/').at(-1) ?? '';
    if (!known.has(key) && !(NAME.test(name) && key === `${type}/${id}/${name}`)) return [];
    const stored = known.get(key) ?? {
      key,
      type: item.type === UploadTypes.video ? UploadTypes.video : UploadTypes.image,
      url: null,
      createdAt: asNumber(item.createdAt),
      uploadStatus: UploadStatus.pending,
      approvalStatus: MediaStatus.pending,
      meta: asRecord(item.meta),
    };
    const details: Complete<MediaDetails> = {
      sort: asNumber(item.sort) ?? index,
      featured: item.featured === true,
      caption: asLimitedText(item.caption, 'line'),
    };
    return [{ ...stored, ...details }];
  });
  // A new post's files are not known yet: it keeps its expected gallery.
  return media.length === 0 && current?.media.length === 0 ? current : galleryOf(media);
}

/** Records that an upload has succeeded, or failed with an empty file, and makes the owner's devices reload. */
export function finishUpload(services: Services, key: string, isEmpty: boolean): void {
  const { state, now, origin } = services;
  const [type = '', id = ''] = key.split('/');
  const holder = findGallery(services, type, id);
  if (!holder?.gallery?.media.some((item) => item.key === key)) return;
  const { owner, gallery, save, messagePrefix, payload } = holder;
  const uploadResult = (item: GalleryItem) =>
    isEmpty
      ? { uploadStatus: UploadStatus.failed, approvalStatus: MediaStatus.failed }
      : {
          url: `${origin}/api/v1/${item.type === UploadTypes.video ? 'videos' : 'images'}/${key}`,
          resolvedAt: now(),
          uploadStatus: UploadStatus.succeeded,
          approvalStatus: MediaStatus.succeeded,
        };
  state.transaction(() => {
    save(
      galleryOf(gallery.media.map((item) => (item.key === key ? { ...item, ...uploadResult(item) } : item))),
    );
    notifyDevices(
      services,
      owner,
      ChannelMessageTypes[`${messagePrefix}_MEDIA_${isEmpty ? 'FAILURE' : 'SUCCESS'}`],
      payload,
    );
  });
}

/** Creates a gallery. It counts as published when no upload is pending. */
export function galleryOf(media: readonly GalleryItem[]): MediaGallery {
  const isComplete = media.every(({ uploadStatus }) => uploadStatus !== UploadStatus.pending);
  return {
    media,
    publishingStatus: isComplete ? PublishingStatus.PUBLISHED : PublishingStatus.PROCESSING,
    version: GALLERY_VERSION,
  };
}

/** The URL of the cover picture. Until the chosen one has arrived, the previous cover stays. */
export function coverOf({ media }: MediaGallery, before?: string): string | undefined {
  const shown = media.filter(({ url }) => url !== null);
  const cover = shown.find(({ featured }) => featured) ?? shown.find(({ url }) => url === before) ?? shown[0];
  return cover?.url ?? undefined;
}
