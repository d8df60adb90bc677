import { LayoutOrderingKeys, PostAttachmentTypes } from '@/model/entities';
import type { PostAttachment } from '@/model/records';

interface Layout {
  /** The names of blocks and the content types of cards, from top to bottom. */
  readonly ordering: readonly string[];
  readonly cards: readonly PostAttachment[];
  /** Cards that belong below the post. */
  readonly footerCards: readonly PostAttachment[];
}

const defaultLayout: Layout = { ordering: Object.values(LayoutOrderingKeys), cards: [], footerCards: [] };

/** The order in which a post's blocks are shown. A post may define its own. */
export function arrangePost(attachments: readonly PostAttachment[] | undefined): Layout {
  if (!attachments?.length) return defaultLayout;
  const isFooterCard = ({ contentType }: PostAttachment) =>
    contentType === PostAttachmentTypes.comment_preview;
  const cards = attachments.filter((attachment) => !isFooterCard(attachment));
  const layout = cards.find(({ contentType }) => contentType === PostAttachmentTypes.layout);
  return {
    ordering: (layout && 'ordering' in layout && layout.ordering) || defaultLayout.ordering,
    cards,
    footerCards: attachments.filter(isFooterCard),
  };
}
