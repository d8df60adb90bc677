import type { ReactNode } from 'react';
import type { EngagementTypes } from '@/model/feeds';
import type { Post, PostAttachment } from '@/model/records';

export interface AttachmentProps {
  attachment: PostAttachment;
  /** Absent while the post is being written. */
  item?: Post;
  readOnly?: boolean;
  onEngage?: (type: EngagementTypes) => void;
}

/** A card that belongs to a post. */
export function Attachment(_props: AttachmentProps): ReactNode {
  return null;
}
