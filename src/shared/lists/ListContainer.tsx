import { NavigationContext } from '@react-navigation/native';
import { memo, type ReactElement, use, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { logger } from '@/core/logger';
import { LightView } from '@/platform/lightViews';
import type { VirtualListHandle, VirtualListProps } from '@/platform/VirtualList';
import { useToForeground } from '@/shared/hooks/useAppState';
import { useScrollToTop } from '@/shared/hooks/useScrollToTop';
import { useIsInFront } from '@/shared/navigation/useIsInFront';
import { styled } from '@/shared/theme/styled';
import { defaultKeyExtractor } from '@/store/domain/lists';
import { useAppSelector } from '@/store/hooks';
import { ApiListComponent } from './ApiListComponent';
import type { ListDataSource } from './dataSource';
import { toMultiCursor } from './multiCursor';
import { PreviewItemsButton } from './NewItemsButton';
import { useBuffer, useFilterOptimistic } from './shownKeys';
import { useListPages } from './useListPages';
import { useNewAbove } from './useNewAbove';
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
  /** Stands in place of rows when there are none: an `EmptyState`. */
  ListEmptyComponent?: ReactElement;
  /** Makes rows of ids. Rows of records that stayed the same have to stay the same, too. */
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
  /** Stands in place of the first rows while they load. */
  waiting?: ReactElement;
  /** How much of the list's head lies behind something else. */
  coveredHeight?: number;
}

/** A list of records that the server gives in pages. */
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
  const isFocused = useIsInFront(use(NavigationContext));
  const isBack = useToForeground();
  const listRef = useRef<VirtualListHandle>(null);
  const scrollToTop = useScrollToTop(listRef);
  /** Once the list is drawn with what was just put into it. */
  const glideToTop = () => void requestAnimationFrame(scrollToTop);

  const isActive = active && isFocused;
  const keys = feed?.keys;
  const isLoading = !feed?.lastUpdated || feed.loading;
  // What this device has just made waits for the first page. It stays where it is while further ones load.
  const shownOptimistic = useFilterOptimistic(isLoading && !keys?.length ? undefined : optimisticKeys, keys);
  const buffer = useBuffer(feed?.bufferKeys, keys, shownOptimistic);
  const { pinnedKeys, lastRefreshedAt } = feed ?? {};
  // The same ones as long as what they are made of stays the same: the list would draw others anew.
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
    glideToTop,
  });
  usePurgeFeed({ namespace, onRemoveKeys, disableCache });

  const activate = useEffectEvent(pages.activate);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list is another one.
  useEffect(() => {
    if (isActive) activate();
  }, [isActive, namespace]);
  useEffect(() => {
    if (isActive && isBack) activate();
  }, [isActive, isBack]);
  // Whoever resets a list that is open wants it anew.
  const isReset = feed?.lastUpdated === null;
  const loadAnew = useEffectEvent(() => {
    if (!pages.isOpen()) activate();
  });
  useEffect(() => {
    if (isActive && isReset) loadAnew();
  }, [isActive, isReset]);

  // The rider's own new entry is the first one: that is where it is looked for.
  const isOwn = (item: Item) => isUnconfirmed(item) || shownOptimistic.includes(idOf(item) ?? '');
  const newestOwn = items[0] && isOwn(items[0]) ? idOf(items[0]) : undefined;
  const shownOwn = useRef(newestOwn);
  const showOwn = useEffectEvent(() => {
    if (newestOwn && newestOwn !== shownOwn.current) glideToTop();
    shownOwn.current = newestOwn;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new entry
  useEffect(() => {
    if (isActive) showOwn();
  }, [isActive, newestOwn]);

  // What came above the place where the rider reads is offered like what waits.
  const [hasNewAbove, noteSeen] = useNewAbove(items, keyExtractor);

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
      onRefresh={canRefresh ? pages.refreshByHand : undefined}
      error={feed?.error}
      onLoad={pages.load}
      onScrollToIndexFailed={(failure) =>
        logger.error(`failed to scroll to index, ${JSON.stringify(failure)}`)
      }
      isActive={isActive}
      fetchBuffer={pages.fetchBuffer}
      addBuffer={canBuffer ? (buffer.length > 0 ? pages.addBuffer : scrollToTop) : undefined}
      hasNewItems={buffer.length > 0 || hasNewAbove}
      onStartReached={noteSeen}
      // A page that begins with somebody's picture and name is opened there.
      name={disableCache || view.ListHeaderComponent ? undefined : namespace}
      feed={feed}
    />
  );
}

const idOf = (item: unknown) => defaultKeyExtractor(item as { readonly id?: string });

/** Made on this device, and not yet known from the server. */
const isUnconfirmed = (item: unknown) => Boolean((item as { readonly optimistic?: boolean }).optimistic);

interface RowProps<Item> {
  item: Item;
  index: number;
  renderItem: ListContainerProps<Item>['renderItem'];
  onLayout?: (index: number) => void;
  below?: ReactElement;
}

/** Drawn anew only when something of its own changes. */
const Row = memo(function Row<Item>({ item, index, renderItem, onLayout, below }: RowProps<Item>) {
  return (
    <LightView onLayout={onLayout && (() => onLayout(index))}>
      {renderItem({ item, index })}
      {below}
    </LightView>
  );
}) as <Item>(row: RowProps<Item>) => ReactElement;

const Centred = styled(View)({ alignItems: 'center' });
