import type { IconNames } from '../drawings';
import type { DomainObjects, PostAttachmentTypes } from '../entities';
import type { SignedInRoutes } from '../routes';
import type { Comment } from './comment';

/** A text of an attachment. A time is shown in the reader's format; everything else as it is. */
export type TextElement =
  | { readonly as: 'time'; readonly value: number | null }
  | { readonly as: 'plaintext'; readonly value: string };

/** A colour, or the name of one of the theme's. */
type ColorName = string;

interface AttachmentBase {
  /** What the card is about. */
  readonly domainRef?: { readonly id: string; readonly type: DomainObjects };
}

/** A picture with two lines over it. */
export interface ImageCardAttachment extends AttachmentBase {
  readonly contentType: PostAttachmentTypes.image_with_overlay_card;
  readonly accentColor?: ColorName;
  /** Empty when there is none; the club banner that comes with the application takes its place. */
  readonly imageUrl?: string;
  readonly overlay: { readonly supertitle: TextElement; readonly title: TextElement };
  readonly contextIcon?: IconNames;
}

export interface TextSegmentAttachment extends AttachmentBase {
  readonly contentType: PostAttachmentTypes.text_segment;
  readonly title?: TextElement;
  readonly subTitle?: TextElement;
  /** May contain mentions and hashtags. */
  readonly body?: TextElement;
}

export interface ActionsAttachment extends AttachmentBase {
  readonly contentType: PostAttachmentTypes.actions;
  readonly buttons: readonly {
    readonly text: TextElement;
    readonly routeName: SignedInRoutes;
    readonly routeParams?: Readonly<Record<string, unknown>>;
  }[];
}

export interface StatusBarAttachment extends AttachmentBase {
  readonly contentType: PostAttachmentTypes.status_bar;
  readonly icon: IconNames;
  readonly title?: TextElement;
  readonly accentColor?: ColorName;
  readonly backgroundColor?: ColorName;
}

export interface CommentPreviewAttachment extends AttachmentBase {
  readonly contentType: PostAttachmentTypes.comment_preview;
  /** In the order in which they are shown. */
  readonly comments: readonly Pick<Comment, 'id' | 'authorName' | 'userId' | 'text' | 'richText'>[];
}

/** Draws nothing; says in which order the post's blocks are drawn. */
interface LayoutAttachment extends AttachmentBase {
  readonly contentType: PostAttachmentTypes.layout;
  /** `LayoutOrderingKeys` and content types of the other attachments. */
  readonly ordering: readonly string[];
}

/** A card that the server, or a rider who shares an event, adds to a post. */
export type PostAttachment =
  | ImageCardAttachment
  | TextSegmentAttachment
  | ActionsAttachment
  | StatusBarAttachment
  | CommentPreviewAttachment
  | LayoutAttachment;
