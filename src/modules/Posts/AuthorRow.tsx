import type { ReactNode } from 'react';
import type { Post, PostParent } from '@/model/records';

export interface AuthorRowProps {
  profileId: string;
  item: Post;
  readOnly?: boolean;
  isPinned?: boolean;
  openActionSheet?: () => void;
  parent?: PostParent | null;
}

/** Who wrote a post, where and when, and what can be done with it. */
export function AuthorRow(_props: AuthorRowProps): ReactNode {
  return null;
}
