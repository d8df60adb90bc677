import type {
  MediaStatus,
  PublishingStatus,
  SupportedVideoOutputFormats,
  UploadStatus,
  UploadTypes,
} from '../entities';

/** The pictures and videos of a post, a ride, an event, a rider or a garage product. */
export interface MediaGallery {
  readonly media: readonly GalleryItem[];
  readonly publishingStatus?: PublishingStatus;
  /** 2 in every gallery that is written today. */
  readonly version?: number;
}

/** What a rider decides about a picture or a video. */
export interface MediaDetails {
  /** Items show in ascending order. */
  readonly sort: number;
  /** Stands for the whole gallery, as a cover. */
  readonly featured?: boolean;
  readonly caption?: string;
}

export interface GalleryItem extends MediaDetails {
  /** Identifies the file. It ends in the key of the local file that was uploaded. */
  readonly key: string;
  readonly type: UploadTypes;
  /** `null` until the upload is done. */
  readonly url: string | null;
  /** A signed URL, which is preferred to `url`. */
  readonly signedUrl?: string;
  /** The file on this device, for an item that is not uploaded yet. */
  readonly path?: string;
  readonly createdAt?: number;
  /** When the server was done with the file. */
  readonly resolvedAt?: number;
  readonly uploadStatus: UploadStatus;
  readonly approvalStatus: MediaStatus;
  readonly meta?: MediaMeta;
  /** Only of a video from the time before galleries. */
  readonly format?: SupportedVideoOutputFormats | null;
  /** An item that the rider did not pick, such as the map of a ride. */
  readonly isNonEditable?: boolean;
}

/** Sizes in pixels. */
export interface MediaMeta {
  readonly originalWidth?: number;
  readonly originalHeight?: number;
  readonly videoAttributes?: {
    readonly width?: number;
    readonly height?: number;
    /** Degrees. */
    readonly rotation?: number;
    /** The video was not rotated by the server, so players have to apply `rotation`. */
    readonly autoRotationOff?: boolean;
  };
}

/** A picture or a video that was picked on this device and is not uploaded yet. */
export interface LocalMedia extends MediaDetails {
  readonly path: string;
  readonly mime?: string;
  readonly width?: number;
  readonly height?: number;
  /** Bytes. */
  readonly size?: number;
  /** Milliseconds; only of videos. */
  readonly duration?: number;
  readonly exif?: Readonly<Record<string, unknown>>;
  readonly key: string;
  readonly type: UploadTypes;
  /** An upload has ended, but this file has not arrived. */
  readonly hasFailed?: boolean;
}

/** One file of a gallery, as it was announced to the server, with the address to which it is uploaded. */
export interface SignedUrl extends LocalMedia {
  readonly upload: {
    /** Takes the file with PUT. */
    readonly url: string;
    /** The key of the new gallery item. */
    readonly key: string;
  };
}
