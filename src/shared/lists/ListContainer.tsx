import type { ReactElement, ReactNode } from 'react';
import type { FlatListProps } from 'react-native';
import type { CursorTime, FeedKeyCursor } from '@/store/domain/feed';
import type { KeyedPage } from '@/store/domain/lists';

/** What the server is asked for. The list adds what it knows; the caller adds the page size. */
export interface PageRequest {
  readonly limit?: number;
  /** Items older than this. */
  readonly after?: CursorTime;
  /** Items newer than this. */
  readonly before?: CursorTime;
  /** Instead of `after`, for a feed that is drawn from several sources. */
  readonly cursor?: readonly Pick<FeedKeyCursor, 'feedKey' | 'after' | 'limit'>[];
  /** The item whose surroundings are the first page. */
  readonly anchor?: string;
  readonly order?: 'asc';
  readonly passthrough?: boolean;
}

type Page = KeyedPage<unknown> | null | undefined;

type ListViewProps<Item> = Pick<
  FlatListProps<Item>,
  | 'inverted'
  | 'horizontal'
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'onViewableItemsChanged'
  | 'viewabilityConfig'
  | 'onEndReachedThreshold'
  | 'initialNumToRender'
  | 'windowSize'
  | 'keyboardShouldPersistTaps'
  | 'contentContainerStyle'
  | 'onScroll'
  | 'style'
>;

export interface ListContainerProps<Item> extends ListViewProps<Item> {
  /** The list's name in the feed slice, and the subscriber of its records. */
  namespace: string;
  /** Makes rows of ids. Rows of records that stayed the same have to stay the same, too. */
  getItems: (
    keys: readonly string[] | undefined,
    optimisticKeys: readonly string[],
    pinnedKeys: readonly string[] | undefined,
    lastRefreshedAt: number | null | undefined,
  ) => readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  keyExtractor?: (item: Item) => string;
  onLoadMore: (request?: PageRequest) => Promise<Page>;
  fetchLatest?: (before: number | undefined) => Promise<Page>;
  fetchUpdates?: (keys: readonly string[]) => Promise<unknown>;
  onFetchBuffer?: (before: number | undefined) => Promise<Page>;
  onAddBuffer?: (entities: Readonly<Record<string, unknown>>) => void;
  onRemoveKeys?: (value: string | readonly string[]) => void;
  getPinnedItems?: () => Promise<Page>;
  getExtraItems?: () => Promise<Page>;
  optimisticKeys?: readonly string[];
  onManualRefresh?: () => void;
  active?: boolean;
  disableCache?: boolean;
  forceRefreshThresholdSecs?: number;
  canRefresh?: boolean;
  anchor?: string;
  onAnchorNotExists?: () => void;
  viewNewerTitle?: (count: number) => string;
  previousLimit?: number;
  bufferBtnText?: string;
  frequency?: number;
}

/** A list of records that the server gives in pages. */
export function ListContainer<Item>(_props: ListContainerProps<Item>): ReactNode {
  return null;
}
