import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { logger } from '@/core/logger';
import { RowList, type RowListProps } from '@/platform/RowList';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { withoutRepeats } from '@/shared/utilities/withoutRepeats';
import { listStyles, OfferReload, Waiting } from './listStates';

export interface LocalStateListProps<Item> extends Partial<Omit<RowListProps<Item>, 'data' | 'ref'>> {
  fetchData: (
    cursor?: string,
  ) => Promise<{ readonly data: readonly Item[]; readonly nextCursor?: string | null }>;
  notFoundComponent: ReactElement;
  /** A new one loads the list anew. */
  listKey: string;
  keyExtractor: (item: Item) => string;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
}

/** A list that lives only as long as its screen. */
export const LocalStateList = <Item,>(list: LocalStateListProps<Item>) => (
  <Pages key={list.listKey} {...list} />
);

function Pages<Item>({ fetchData, notFoundComponent, listKey: _, ...list }: LocalStateListProps<Item>) {
  const [items, setItems] = useState<readonly Item[]>([]);
  const [nextCursor, setNextCursor] = useState<string | null>();
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);

  function load(cursor?: string) {
    fetchData(cursor)
      .then((page) => {
        setItems((shown) => withoutRepeats([...shown, ...page.data], list.keyExtractor));
        setNextCursor(page.nextCursor);
      })
      .catch((error) => {
        logger.error(error);
        setFailed(true);
      })
      .finally(() => setIsLoading(false));
  }
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  return (
    <RowList
      data={items}
      onEndReached={() => {
        if (isLoading || !nextCursor) return;
        setIsLoading(true);
        load(nextCursor);
      }}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={
        isLoading ? (
          <Waiting />
        ) : hasFailed ? (
          <OfferReload
            onReload={() => {
              setIsLoading(true);
              setFailed(false);
              load();
            }}
          >
            {notFoundComponent}
          </OfferReload>
        ) : (
          notFoundComponent
        )
      }
      ListFooterComponent={isLoading && items.length > 0 ? <ActivityIndicatorWithMargin /> : null}
      {...list}
      contentContainerStyle={[listStyles.content, list.contentContainerStyle]}
    />
  );
}
