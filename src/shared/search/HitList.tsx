import { type ReactElement, useEffect, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { useScrollToTop } from '@/shared/hooks/useScrollToTop';
import { contentStyle, useListStates } from '@/shared/lists/listStates';
import { useSearchScope, useSearchState } from './SearchScope';

/** The number of rows that fill a screen. */
const ROWS_PER_SCREEN = 10;

interface HitListProps<Item>
  extends Omit<FlatListProps<Item>, 'data' | 'ListEmptyComponent' | 'ListFooterComponent' | 'onEndReached'> {
  /** The hits, or items made from them. */
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  /** Shown when nothing was found. */
  empty?: ReactElement;
  /** Shown in place of the rows, while something else that they need is loading. */
  loadingComponent?: ReactElement;
  /** Another search whose results are in the same list. Such a list has no further pages. */
  additionalSearch?: { readonly loading: boolean; readonly error?: unknown; readonly retry: () => void };
}

/**
 * The results of the surrounding search. Scrolls to the top when the rider has searched anew. A list whose header has
 * the search box stands alone, so that the box stays while the list waits or shows an error; others may stand in a
 * `ConnectedSearch`.
 */
export function HitList<Item>({
  data,
  empty,
  loadingComponent,
  additionalSearch,
  ...list
}: HitListProps<Item>) {
  const search = useSearchScope();
  const { hits, hasMore, lastSearch, error, moreError } = useSearchState((state) => state);
  const isReady = lastSearch !== undefined && !loadingComponent;
  const rows = isReady ? data : [];
  const scroller = useRef<FlatList<Item>>(null);
  const scrollToTop = useScrollToTop(scroller, { animated: false });

  // Not for other new results: the rider may be reading when the phone has found its position.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new query and filter
  useEffect(scrollToTop, [lastSearch?.query, lastSearch?.refinements]);

  const loadMore = () => void search.loadMore();
  const isIncomplete = !additionalSearch && hasMore;
  // If most hits are filtered out, the rider can't scroll to the end to load more.
  const needsMore = isReady && isIncomplete && rows.length < ROWS_PER_SCREEN;
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks again after each page
  useEffect(() => {
    if (needsMore) void search.loadMore();
  }, [search, needsMore, hits]);

  function progress() {
    if (error) return { isLoading: false, error, onLoad: () => search.retry() };
    if (additionalSearch) {
      const { loading: isLoading, error, retry } = additionalSearch;
      return { isLoading, error, onLoad: () => error && retry() };
    }
    return { isLoading: !lastSearch || (isIncomplete && !moreError), error: moreError, onLoad: loadMore };
  }
  const hasRows = rows.length > 0;
  const states = useListStates({ hasRows, ...progress(), empty });
  return (
    <FlatList
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onEndReachedThreshold={1}
      windowSize={5}
      {...list}
      data={rows}
      {...states}
      {...(loadingComponent && { ListEmptyComponent: loadingComponent })}
      contentContainerStyle={[contentStyle(hasRows), list.contentContainerStyle]}
    />
  );
}
