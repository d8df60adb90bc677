/*
 * Picks the component for a card by its content type and passes the card's fields on as props.
 * Each card has an error boundary of its own, so one with broken fields doesn't take the rest of
 * the post with it. The boundary is keyed by the time zone: when that changes, the card is mounted
 * afresh.
 */
import { useTimeZone } from '@/localization/useFormatDate';
import { DomainObjects, PostAttachmentTypes } from '@/model/entities';
import type { EngagementTypes } from '@/model/feeds';
import type { Post, PostAttachment } from '@/model/records';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { colors } from '@/shared/theme/colors';
import { Actions } from './Actions';
import { CommentPreview } from './CommentPreview';
import { ImageWithOverlay } from './ImageWithOverlay';
import { StatusBar } from './StatusBar';
import { TextSegment } from './TextSegment';

interface AttachmentProps {
  attachment: PostAttachment;
  /** Absent while the post is being composed. */
  item?: Post;
  readOnly?: boolean;
  onEngage?: (type: EngagementTypes) => void;
}

/** A card that belongs to a post. A card that can't be rendered is left out: posts come from other riders' devices. */
export const Attachment = (props: AttachmentProps) => (
  <LocalErrorBoundary key={useTimeZone()}>
    <Card {...props} />
  </LocalErrorBoundary>
);

function Card({ attachment, item, readOnly, onEngage }: AttachmentProps) {
  const isEvent = attachment.domainRef?.type === DomainObjects.Event;
  // Spread after the attachment's own fields below, so the blue of an event wins over an accent
  // colour in the card. For other cards, spreading undefined adds nothing.
  const accent = isEvent ? { accentColor: colors.blue } : undefined;
  switch (attachment.contentType) {
    case PostAttachmentTypes.image_with_overlay_card:
      return <ImageWithOverlay {...attachment} {...accent} />;
    case PostAttachmentTypes.text_segment:
      return <TextSegment {...attachment} />;
    case PostAttachmentTypes.actions:
      return <Actions {...attachment} />;
    case PostAttachmentTypes.status_bar:
      return <StatusBar {...attachment} {...accent} />;
    case PostAttachmentTypes.comment_preview:
      // The links need the post, so nothing is shown while it is being composed.
      return item && <CommentPreview {...attachment} item={item} readOnly={readOnly} onEngage={onEngage} />;
    // For the compiler only the layout is left here, so a new content type without a case fails to
    // compile. A layout shows nothing itself; it only orders the other parts.
    default:
      // A newer application may have saved others.
      attachment.contentType satisfies PostAttachmentTypes.layout;
      return null;
  }
}
