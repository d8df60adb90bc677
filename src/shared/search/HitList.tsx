import { useEffect, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useScrollToTop } from '@/shared/hooks/useScrollToTop';
import { useSearchScope, useSearchState } from './SearchScope';

/** Of as many rows at least the list fills a screen. */
const FEW_ROWS = 10;

interface HitListProps<Item> extends Omit<FlatListProps<Item>, 'data'> {
  /** The hits, or what was made of them. */
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  /** Whether the next page is loaded at the list's end. */
  isPaged?: boolean;
}

/** What the search around it has found. When that is something else, the list shows its beginning. */
export function HitList<Item>({ isPaged = true, ListEmptyComponent, ...list }: HitListProps<Item>) {
  const search = useSearchScope();
  const { hits, hasMore, found, moreError } = useSearchState((state) => state);
  const scroller = useRef<FlatList<Item>>(null);
  const scrollToTop = useScrollToTop(scroller, { animated: false });

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new answer
  useEffect(scrollToTop, [found]);

  const loadMore = () => void search.loadMore();
  const isIncomplete = isPaged && hasMore;
  // Where most hits are left out, nobody can scroll to the end.
  const needsMore = isIncomplete && list.data.length < FEW_ROWS;
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again after each page
  useEffect(() => {
    if (needsMore) void search.loadMore();
  }, [search, needsMore, hits]);

  const nextPage = moreError ? (
    <ResponseError error={moreError} onReload={loadMore} />
  ) : (
    <ActivityIndicatorWithMargin />
  );
  return (
    <FlatList
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onEndReached={isPaged ? loadMore : null}
      onEndReachedThreshold={1}
      windowSize={5}
      ListEmptyComponent={isIncomplete ? null : ListEmptyComponent}
      ListFooterComponent={isIncomplete ? nextPage : null}
      {...list}
    />
  );
}
