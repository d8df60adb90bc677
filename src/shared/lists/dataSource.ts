import type { CursorTime, FeedKeyCursor } from '@/model/records';
import type { KeyedPage } from '@/store/domain/lists';

/** The parameters for a page. The list fills them in; the caller adds the page size. */
export interface PageRequest {
  readonly limit?: number;
  /** Items older than this. */
  readonly after?: CursorTime;
  /** Items newer than this. */
  readonly before?: CursorTime;
  /** Replaces `after` in feeds that combine several sources. */
  readonly cursor?: readonly Pick<FeedKeyCursor, 'feedKey' | 'after' | 'limit'>[];
  /** The item around which the first page is loaded. */
  readonly anchor?: string;
  readonly order?: 'asc';
  readonly passthrough?: boolean;
}

type Page = KeyedPage<unknown> | null | undefined;

/** What a paginated list calls to get its items. */
export interface ListDataSource {
  /** The list's name in the feed slice. Also registers it as a user of its records in the entity store. */
  namespace: string;
  onLoadMore: (request?: PageRequest) => Promise<Page>;
  fetchLatest?: (before: number | undefined) => Promise<Page>;
  fetchUpdates?: (keys: readonly string[]) => Promise<unknown>;
  onFetchBuffer?: (before: number | undefined) => Promise<Page>;
  onAddBuffer?: (entities: Readonly<Record<string, unknown>>) => void;
  /** Releases the list's records, or some of them. Those that no other list uses are removed from the store. */
  onRemoveKeys?: (namespace: string, keys?: readonly string[]) => void;
  getPinnedItems?: () => Promise<Page>;
  getExtraItems?: () => Promise<Page>;
  onManualRefresh?: () => void;
  anchor?: string;
  onAnchorNotExists?: () => void;
}
