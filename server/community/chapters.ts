/*
 * Lines the posts up into five stretches of the past that adjoin without gaps: each chapter begins
 * on the day where the one before it ends, so change both numbers together.
 */
import { earlier } from './content/posts/earlier';
import { lastWeek } from './content/posts/lastWeek';
import { longAgo } from './content/posts/longAgo';
import type { PostDraft } from './content/posts/post';
import { thisMonth } from './content/posts/thisMonth';
import { thisWeek } from './content/posts/thisWeek';

interface Chapter {
  /** Days before today. */
  readonly from: number;
  /**
   * Larger than `from`, as days count backwards.
   */
  readonly to: number;
  readonly posts: readonly PostDraft[];
}

/** All posts of the demonstration riders, the latest first. */
export const chapters: readonly Chapter[] = [
  { from: 0.04, to: 7, posts: thisWeek },
  { from: 7, to: 14, posts: lastWeek },
  { from: 14, to: 32, posts: thisMonth },
  { from: 32, to: 70, posts: earlier },
  { from: 70, to: 200, posts: longAgo },
];
