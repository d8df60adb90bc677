import { LayoutOrderingKeys, PostAttachmentTypes } from '@/model/entities';
import type { PostAttachment } from '@/model/records';

interface Layout {
  /** Names of blocks and content types of cards, from top to foot. */
  readonly ordering: readonly string[];
  readonly cards: readonly PostAttachment[];
  /** Those that stand at the post's foot. */
  readonly footerCards: readonly PostAttachment[];
}

const plain: Layout = { ordering: Object.values(LayoutOrderingKeys), cards: [], footerCards: [] };

/** In which order a post's blocks are drawn. A post may bring an order of its own. */
export function arrange(attachments: readonly PostAttachment[] | undefined): Layout {
  if (!attachments?.length) return plain;
  const isFooterCard = ({ contentType }: PostAttachment) =>
    contentType === PostAttachmentTypes.comment_preview;
  const cards = attachments.filter((attachment) => !isFooterCard(attachment));
  const layout = cards.find(({ contentType }) => contentType === PostAttachmentTypes.layout);
  return {
    ordering: (layout && 'ordering' in layout && layout.ordering) || plain.ordering,
    cards,
    footerCards: attachments.filter(isFooterCard),
  };
}
