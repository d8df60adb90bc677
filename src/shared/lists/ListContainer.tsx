import { memo, type ReactElement, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { LightView } from '@/platform/lightViews';
import type { VirtualListHandle, VirtualListProps } from '@/platform/VirtualList';
import { useToForeground } from '@/shared/hooks/useAppState';
import { useScrollToTop } from '@/shared/hooks/useScrollToTop';
import { useIsScreenFocused } from '@/shared/navigation/useIsScreenFocused';
import { styled } from '@/shared/theme/styled';
import { defaultKeyExtractor } from '@/store/domain/lists';
import { useAppSelector } from '@/store/hooks';
import { ApiListComponent } from './ApiListComponent';
import type { ListDataSource } from './dataSource';
import { toMultiCursor } from './multiCursor';
import { PreviewItemsButton } from './NewItemsButton';
import { useBuffer, useFilterOptimistic } from './shownKeys';
import { useListPages } from './useListPages';
import { usePurgeFeed } from './usePurgeFeed';

type ListViewProps<Item> = Pick<
  VirtualListProps<Item>,
  | 'inverted'
  | 'horizontal'
  | 'ListHeaderComponent'
  | 'viewabilityConfigCallbackPairs'
  | 'onEndReachedThreshold'
  | 'initialNumToRender'
  | 'windowSize'
  | 'keyboardShouldPersistTaps'
  | 'contentContainerStyle'
  | 'onScroll'
  | 'style'
>;

export interface ListContainerProps<Item> extends ListViewProps<Item>, ListDataSource {
  /** Shown when the list is empty, instead of "Nothing to show". */
  ListEmptyComponent?: ReactElement;
  /** Selects the items for these ids. Unchanged items have to keep their identity, or their rows render again. */
  getItems: (
    keys: readonly string[] | undefined,
    optimisticKeys: readonly string[],
    pinnedKeys: readonly string[] | undefined,
    lastRefreshedAt: number | null | undefined,
  ) => readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  keyExtractor?: (item: Item) => string;
  optimisticKeys?: readonly string[];
  active?: boolean;
  disableCache?: boolean;
  forceRefreshThresholdSecs?: number;
  canRefresh?: boolean;
  viewNewerTitle?: (count: number) => string;
  previousLimit?: number;
  bufferBtnText?: string;
  frequency?: number;
  /** The height at the top of the list that something else covers. */
  coveredHeight?: number;
}

/** A paginated list of records from the server. */
export function ListContainer<Item>({
  namespace,
  getItems,
  renderItem,
  keyExtractor = idOf as (item: Item) => string,
  optimisticKeys,
  active = true,
  disableCache = false,
  forceRefreshThresholdSecs = 1_800,
  canRefresh = true,
  viewNewerTitle = () => 'View Newer',
  previousLimit = 3,
  onLoadMore,
  fetchLatest,
  fetchUpdates,
  onFetchBuffer,
  onAddBuffer,
  onRemoveKeys,
  getPinnedItems,
  getExtraItems,
  onManualRefresh,
  anchor,
  onAnchorNotExists,
  ListEmptyComponent,
  ...view
}: ListContainerProps<Item>) {
  const feed = useAppSelector((state) => state.feed[namespace]);
  const isFocused = useIsScreenFocused();
  const isBack = useToForeground();
  const listRef = useRef<VirtualListHandle>(null);
  const scrollToTop = useScrollToTop(listRef);
  /** Waits for the next frame, in which the new items are rendered. */
  const scrollToTopAfterRender = () => void requestAnimationFrame(scrollToTop);

  const isActive = active && isFocused;
  const keys = feed?.keys;
  const isLoading = !feed?.lastUpdated || feed.loading;
  // Optimistic items are hidden until the first page has loaded, and stay visible while further pages load.
  const shownOptimistic = useFilterOptimistic(isLoading && !keys?.length ? undefined : optimisticKeys, keys);
  const buffer = useBuffer(feed?.bufferKeys, keys, shownOptimistic);
  const { pinnedKeys, lastRefreshedAt } = feed ?? {};
  // Memoised, because a new array would render all rows again.
  const items = useMemo(
    () => getItems(keys, shownOptimistic, pinnedKeys, lastRefreshedAt),
    [getItems, keys, shownOptimistic, pinnedKeys, lastRefreshedAt],
  );

  const pages = useListPages({
    namespace,
    onLoadMore,
    fetchLatest,
    fetchUpdates,
    onFetchBuffer,
    onAddBuffer,
    onRemoveKeys,
    getPinnedItems,
    getExtraItems,
    onManualRefresh,
    anchor,
    onAnchorNotExists,
    forceRefreshThresholdSecs,
    previousLimit,
    isEmpty: items.length === 0,
    listRef,
    scrollToTopAfterRender,
  });
  usePurgeFeed({ namespace, onRemoveKeys, disableCache });

  const activate = useEffectEvent(pages.activate);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each list
  useEffect(() => {
    if (isActive) activate();
  }, [isActive, namespace]);
  useEffect(() => {
    if (isActive && isBack) activate();
  }, [isActive, isBack]);
  // When an open list is reset, it has to load again.
  const isReset = feed?.lastUpdated === null;
  const reload = useEffectEvent(() => {
    if (!pages.isOpen()) activate();
  });
  useEffect(() => {
    if (isActive && isReset) reload();
  }, [isActive, isReset]);

  // In a thread the rider sees what they have just written, also if they had scrolled away from its end.
  const ownCount = optimisticKeys?.length ?? 0;
  const lastOwnCount = useRef(ownCount);
  const followOwn = useEffectEvent(() => {
    if (view.inverted && ownCount > lastOwnCount.current) scrollToTopAfterRender();
    lastOwnCount.current = ownCount;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new item
  useEffect(() => followOwn(), [ownCount]);

  const hasScrolledToAnchor = useRef(false);
  function scrollToAnchor(index: number) {
    if (hasScrolledToAnchor.current) return;
    hasScrolledToAnchor.current = true;
    listRef.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
  }

  const hasPrevious = feed && toMultiCursor(feed.cursors).hasPrevious();
  const firstConfirmed = hasPrevious ? items.findIndex((item) => !isUnconfirmed(item)) : undefined;
  const newerButton = hasPrevious ? (
    <Centred>
      <PreviewItemsButton onPress={pages.loadPrevious} disabled={feed?.loadingPrevious}>
        {feed?.loadingPrevious ? 'Loading' : viewNewerTitle(previousLimit)}
      </PreviewItemsButton>
    </Centred>
  ) : undefined;

  const canBuffer = onFetchBuffer && onAddBuffer && !isLoading && !pages.refreshing;
  return (
    <ApiListComponent
      {...view}
      empty={ListEmptyComponent}
      listRef={listRef}
      items={items}
      keyExtractor={keyExtractor}
      renderItem={({ item, index }) => (
        <Row
          item={item}
          index={index}
          renderItem={renderItem}
          onLayout={anchor && idOf(item) === anchor ? scrollToAnchor : undefined}
          below={index === firstConfirmed ? newerButton : undefined}
        />
      )}
      loading={isLoading}
      refreshing={pages.refreshing}
      onRefresh={canRefresh ? pages.refreshManually : undefined}
      error={feed?.error}
      onLoad={pages.load}
      onScrollToIndexFailed={(failure) =>
        logger.error(`failed to scroll to index, ${JSON.stringify(failure)}`)
      }
      isActive={isActive}
      fetchBuffer={pages.fetchBuffer}
      addBuffer={canBuffer ? pages.addBuffer : undefined}
      hasNewItems={buffer.length > 0}
      // Lists with a header are not restored to their scroll position: such a page opens at its top.
      name={disableCache || view.ListHeaderComponent ? undefined : namespace}
      feed={feed}
    />
  );
}

const idOf = (item: unknown) => defaultKeyExtractor(item as { readonly id?: string });

/** Whether the item was created on this device and the server has not confirmed it yet. */
const isUnconfirmed = (item: unknown) => Boolean((item as { readonly optimistic?: boolean }).optimistic);

interface RowProps<Item> {
  item: Item;
  index: number;
  renderItem: ListContainerProps<Item>['renderItem'];
  onLayout?: (index: number) => void;
  below?: ReactElement;
}

/** Memoised, so that a change of the list renders only the rows that it affects. */
const Row = memo(function Row<Item>({ item, index, renderItem, onLayout, below }: RowProps<Item>) {
  return (
    <LightView onLayout={onLayout && (() => onLayout(index))}>
      {renderItem({ item, index })}
      {below}
    </LightView>
  );
}) as <Item>(row: RowProps<Item>) => ReactElement;

const Centred = styled(View)({ alignItems: 'center' });
