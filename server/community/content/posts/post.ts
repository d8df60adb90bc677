import type { PictureKind } from '../../../pictures';
import type { ClubKey } from '../clubs';
import type { EventKey } from '../events';
import type { RiderKey } from '../riders';

export interface PostDraft {
  readonly by: RiderKey;
  /** A rider, a club or an event is mentioned as `@lena`, `@club:slow` or `@event:soup`. */
  readonly text: string;
  readonly pictures?: readonly PictureKind[];
  /** The captions of the pictures, in their order. */
  readonly captions?: readonly string[];
  /** The index of a picture whose file is missing. */
  readonly lost?: number;
  /** A post in the old format, without a gallery: its picture's size is unknown. */
  readonly isOld?: boolean;
  /** Has a video of the road in place of pictures. */
  readonly video?: boolean;
  /** The name of a place or a town. */
  readonly place?: string;
  readonly club?: ClubKey;
  /** An attached event. */
  readonly event?: EventKey;
  /** Makes the post a recorded ride, with `text` as its description. */
  readonly ride?: RideDraft;
  readonly comments?: readonly (readonly [by: RiderKey, text: string])[];
}

export interface RideDraft {
  readonly title: string;
  readonly km: number;
  readonly hideSpeeds?: boolean;
  readonly isPrivate?: boolean;
}
