import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { logger } from '@/core/logger';
import type { PaginatedResponse } from '@/model/records';
import { VirtualList, type VirtualListProps } from '@/platform/VirtualList';
import { uniqueBy } from '@/shared/utilities/uniqueBy';
import { withoutNulls } from '@/store/replaceNulls';
import { contentStyle, useListStates } from './listStates';

interface LocalStateListProps<Item> extends Partial<Omit<VirtualListProps<Item>, 'data' | 'ref'>> {
  fetchData: (
    cursor?: string,
  ) => Promise<{ readonly data: readonly Item[]; readonly nextCursor?: string | null }>;
  /** Shown when the list is empty: an `EmptyList`. */
  notFoundComponent: ReactElement;
  /** The list reloads when this changes. */
  listKey: string;
  keyExtractor: (item: Item) => string;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
}

/** A paginated list that keeps its items in component state and not in the store. */
export const LocalStateList = <Item,>(list: LocalStateListProps<Item>) => (
  <Pages key={list.listKey} {...list} />
);

/** Converts a page from the server into what `fetchData` returns. */
export function toLocalPage<Item>({ data = [], cursors }: PaginatedResponse<Item>) {
  const next = cursors && 'after' in cursors && cursors.after;
  return { data, nextCursor: next ? `${next}` : null };
}

function Pages<Item>({ fetchData, notFoundComponent, listKey: _, ...list }: LocalStateListProps<Item>) {
  // The compiler doesn't support functions that call themselves.
  'use no memo';

  const [items, setItems] = useState<readonly Item[]>([]);
  const [nextCursor, setNextCursor] = useState<string | null>();
  const [isLoading, setIsLoading] = useState(true);
  const [error, setError] = useState<unknown>();

  async function loadPage(cursor = nextCursor): Promise<void> {
    const page = await fetchData(cursor ?? undefined);
    // Items without a key can't be opened.
    const usable = withoutNulls(page.data).filter((item) => list.keyExtractor(item));
    setItems((shown) => uniqueBy([...shown, ...usable], list.keyExtractor));
    setNextCursor(page.nextCursor);
    // A page may be empty although more follow: the server removes blocked riders from finished pages.
    const isComplete = usable.length > 0 || !page.nextCursor || page.nextCursor === cursor;
    if (!isComplete) await loadPage(page.nextCursor);
  }

  function load() {
    loadPage()
      .catch((failure) => {
        logger.error(failure);
        setError(failure);
      })
      .finally(() => setIsLoading(false));
  }
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  function loadNext() {
    if (isLoading || !(nextCursor || error)) return;
    setIsLoading(true);
    setError(undefined);
    load();
  }
  const hasRows = items.length > 0;
  const states = useListStates({
    hasRows,
    isLoading,
    error,
    onLoad: loadNext,
    empty: notFoundComponent,
  });
  return (
    <VirtualList
      data={items}
      onEndReachedThreshold={0.5}
      {...list}
      {...states}
      contentContainerStyle={[contentStyle(hasRows), list.contentContainerStyle]}
    />
  );
}
