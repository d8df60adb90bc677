import type { ReactNode } from 'react';
import type { NamedFeeds } from '@/model/entities';

export interface FeedSelection {
  readonly selected: NamedFeeds;
  setSelected(feed: NamedFeeds): void;
}

/** Holds which home feed is shown, from sign-in until sign-out. */
export function FeedSelectionProvider(_: { children: ReactNode }): ReactNode {
  throw new Error('FeedSelectionProvider is still being built');
}

/** Empty outside of a provider. */
export function useFeedSelectionContext(): Partial<FeedSelection> {
  throw new Error('useFeedSelectionContext is still being built');
}
