import type { ReactNode } from 'react';

/** Shows above a screen that a ride is being recorded. */
export function ActiveActivityHeader({ children }: { children: ReactNode }) {
  return children;
}
