import { createContext, type ReactNode, useContext, useState } from 'react';
import { NamedFeeds } from '@/model/entities';
import { useAppStore } from '@/store/hooks';

interface FeedSelection {
  readonly selected: NamedFeeds;
  setSelected(feed: NamedFeeds): void;
}

const FeedSelectionContext = createContext<Partial<FeedSelection>>({});

/** Holds the selected home feed. It starts with the rider's preferred one; another choice lasts until sign-out. */
export function FeedSelectionProvider({ children }: { children: ReactNode }) {
  const store = useAppStore();
  const [selected, setSelected] = useState(
    () => store.getState().settings.preferredFeed?.feed ?? NamedFeeds.COMBINED,
  );
  return <FeedSelectionContext value={{ selected, setSelected }}>{children}</FeedSelectionContext>;
}

/** Empty outside of a provider. */
export const useFeedSelectionContext = (): Partial<FeedSelection> => useContext(FeedSelectionContext);
