import type { ReactNode } from 'react';
import type { Post } from '@/model/records';

/** A ride in a list of posts. */
export function FeedActivity(_props: { item: Post; inViewport?: boolean }): ReactNode {
  return null;
}
