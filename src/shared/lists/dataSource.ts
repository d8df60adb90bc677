import type { CursorTime, FeedKeyCursor } from '@/model/records';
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

/** What a paginated list calls to get its items. */
export interface ListDataSource {
  /** The list's name in the feed slice, and the subscriber of its records. */
  namespace: string;
  onLoadMore: (request?: PageRequest) => Promise<Page>;
  fetchLatest?: (before: number | undefined) => Promise<Page>;
  fetchUpdates?: (keys: readonly string[]) => Promise<unknown>;
  onFetchBuffer?: (before: number | undefined) => Promise<Page>;
  onAddBuffer?: (entities: Readonly<Record<string, unknown>>) => void;
  /** Takes the list off its records, or off some of them: those that no other list holds go. */
  onRemoveKeys?: (namespace: string, keys?: readonly string[]) => void;
  getPinnedItems?: () => Promise<Page>;
  getExtraItems?: () => Promise<Page>;
  onManualRefresh?: () => void;
  anchor?: string;
  onAnchorNotExists?: () => void;
}
