import type { PictureKind } from '../../../pictures';
import type { ClubKey } from '../clubs';
import type { EventKey } from '../events';
import type { RiderKey } from '../riders';

export interface PostDraft {
  readonly by: RiderKey;
  /** A rider, a club or an event is mentioned as `@lena`, `@club:slow` or `@event:soup`. */
  readonly text: string;
  readonly pictures?: readonly PictureKind[];
  /** Of the pictures, in their order. */
  readonly captions?: readonly string[];
  /** The place of a picture whose file is lost. */
  readonly lost?: number;
  /** Carries its picture as posts did before they had galleries: nothing tells how large it is. */
  readonly isOld?: boolean;
  /** Shows the road from behind the handlebars, in place of pictures. */
  readonly video?: boolean;
  /** The name of a place or a town. */
  readonly place?: string;
  readonly club?: ClubKey;
  /** An event that the post shows. */
  readonly event?: EventKey;
  /** Makes the post a recorded ride, of which `text` is the description. */
  readonly ride?: RideDraft;
  readonly comments?: readonly (readonly [by: RiderKey, text: string])[];
}

export interface RideDraft {
  readonly title: string;
  readonly km: number;
  readonly hideSpeeds?: boolean;
  readonly isPrivate?: boolean;
}
