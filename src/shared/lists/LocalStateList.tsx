import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import type { PaginatedResponse } from '@/model/records';
import { RowList, type RowListProps } from '@/platform/RowList';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withoutRepeats } from '@/shared/utilities/withoutRepeats';
import { withoutGaps } from '@/store/fillGaps';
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

/** A page as the server sends it, for `fetchData`. */
export function toLocalPage<Item>({ data = [], cursors }: PaginatedResponse<Item>) {
  const next = cursors && 'after' in cursors && cursors.after;
  return { data, nextCursor: next ? `${next}` : null };
}

function Pages<Item>({ fetchData, notFoundComponent, listKey: _, ...list }: LocalStateListProps<Item>) {
  const [items, setItems] = useState<readonly Item[]>([]);
  const [nextCursor, setNextCursor] = useState<string | null>();
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);

  function load() {
    fetchData(nextCursor ?? undefined)
      .then((page) => {
        // Nobody can be led to what has no key.
        const usable = withoutGaps(page.data).filter((item) => list.keyExtractor(item));
        setItems((shown) => withoutRepeats([...shown, ...usable], list.keyExtractor));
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

  function loadNext() {
    setIsLoading(true);
    setFailed(false);
    load();
  }
  const offerReload = (insteadOf?: ReactElement) => (
    <OfferReload onReload={loadNext}>{insteadOf}</OfferReload>
  );
  const hasItems = items.length > 0;
  return (
    <RowList
      data={items}
      onEndReached={() => {
        if (!isLoading && nextCursor) loadNext();
      }}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={
        isLoading ? <Waiting /> : hasFailed ? offerReload(notFoundComponent) : notFoundComponent
      }
      ListFooterComponent={
        hasItems && (isLoading || hasFailed) ? (
          <Footer>{isLoading ? <ThemedActivityIndicator /> : offerReload()}</Footer>
        ) : null
      }
      {...list}
      contentContainerStyle={[listStyles.content, list.contentContainerStyle]}
    />
  );
}

/** Keeps its height when loading fails: on phones a list whose length changes asks for more again. */
const Footer = styled(View)({ height: spacing(10), justifyContent: 'center' });
