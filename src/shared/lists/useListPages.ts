import { type RefObject, useState } from 'react';
import { logger } from '@/core/logger';
import type { PageCursor, PageCursors } from '@/model/records';
import type { VirtualListHandle } from '@/platform/VirtualList';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { actionCreators as feedActions, mergeCursorsByKey } from '@/store/domain/feed';
import { concat, unique } from '@/store/domain/keyLists';
import type { KeyedPage } from '@/store/domain/lists';
import { useAppStore } from '@/store/hooks';
import { minDelay } from '@/store/minDelay';
import type { ListDataSource, PageRequest } from './dataSource';
import { toMultiCursor } from './multiCursor';

/** A list that is reopened within this time doesn't fetch updates of its items. */
const FRESH_MS = 30_000;
/** The minimum time for which the refresh spinner is shown. */
const REFRESH_MS = 200;

/** The latest request of each list. Responses to earlier ones, from before the list was purged, are ignored. */
const latestLoads = new Map<string, symbol>();

interface Inputs extends ListDataSource {
  forceRefreshThresholdSecs: number;
  previousLimit: number;
  isEmpty: boolean;
  listRef: RefObject<VirtualListHandle | null>;
  scrollToTopAfterRender: () => void;
}

/** Loads the pages of a list into the feed slice. */
export function useListPages(list: Inputs) {
  // The compiler doesn't support functions that call later ones. They would differ for each render anyway, as `list`
  // does.
  'use no memo';

  const { namespace } = list;
  const store = useAppStore();
  const notificationBar = useNotificationBar();
  const [refreshingList, setRefreshingList] = useState<string>();
  const refreshing = refreshingList === namespace;

  /** The current state, which may be newer than that of the render in which this function was created. */
  const current = () => store.getState().feed[namespace];
  /** False for a list that was never activated, and for one that was purged. */
  const isOpen = () => Boolean(current()?.lastUpdated);
  const cursorsNow = () => toMultiCursor(current()?.cursors ?? {});

  /**
   * Returns a function that tells whether the list still ends where it does now. If the list was reloaded while a page
   * was being fetched, appending that page would leave a gap.
   */
  function watchListEnd(): () => boolean {
    const before = current();
    const last = before?.keys.at(-1);
    return () => {
      const now = current();
      return now?.lastRefreshedAt === before?.lastRefreshedAt && (!last || now?.keys.at(-1) === last);
    };
  }

  const isBusy = () => refreshing || Boolean(current()?.loading);
  /** A list may have items although its first page never loaded, for instance optimistic ones. */
  const lacksFirstPage = () => list.isEmpty || Boolean(current()?.error && !current()?.keys.length);

  /** Called each time the list gets the focus. */
  function activate() {
    const lastUpdated = current()?.lastUpdated ?? 0;
    const now = Date.now();
    void fetchPinnedItems();
    void fetchExtraItems();
    if (lacksFirstPage()) {
      // Not while a page is loading, which already belongs to this list.
      if (!isBusy()) store.dispatch(feedActions.setLastRefreshed({ namespace, value: now }));
      void loadMore({ anchor: list.anchor });
    } else {
      // Also when the list is refreshed: its older items stay, and may have changed.
      if (now - lastUpdated > FRESH_MS) {
        void request(
          () => list.fetchUpdates?.(current()?.keys ?? []),
          () => {},
        );
      }
      const isOutdated = now - lastUpdated > list.forceRefreshThresholdSecs * 1_000;
      void (isOutdated ? refresh() : fetchLatestItems());
    }
    store.dispatch(feedActions.setLastUpdated({ namespace, value: now }));
  }

  /**
   * Sends a request and passes on its result. If it fails, the list keeps its items. If the list was purged in the
   * meantime, the records that arrived for it are released.
   */
  async function request<Result>(
    send: () => Promise<Result> | undefined,
    onResult: (result?: Result) => unknown,
    onError?: (error: unknown) => void,
  ) {
    try {
      const result = await send();
      if (isOpen()) await onResult(result);
      else list.onRemoveKeys?.(namespace);
    } catch (error) {
      logger.error(error);
      onError?.(error);
    }
  }

  async function loadMore(options: PageRequest = {}): Promise<void> {
    if (isBusy()) return;
    const isEndUnchanged = watchListEnd();
    const thisLoad = Symbol(namespace);
    latestLoads.set(namespace, thisLoad);
    store.dispatch(feedActions.setLoading(namespace, true));
    let failure: unknown;
    await request(
      () => list.onLoadMore({ ...cursorsNow().toAfterApiOptions(), ...options }),
      (page) => {
        if (latestLoads.get(namespace) !== thisLoad || !isEndUnchanged()) return;
        if (isAnchorMissing(page?.cursors)) list.onAnchorNotExists?.();
        store.dispatch(feedActions.appendKeys(namespace, page?.keys ?? [], page?.cursors ?? { after: null }));
      },
      (error) => {
        failure = error;
      },
    );
    if (latestLoads.get(namespace) === thisLoad)
      store.dispatch(feedActions.setLoading(namespace, false, failure));
  }

  /** Replaces the list's items, and releases the records that it no longer shows. */
  function replaceKeys(
    change: ReturnType<(typeof feedActions)['setKeys' | 'setBuffer' | 'updateBuffer']>,
  ): void {
    const before = current()?.keys ?? [];
    store.dispatch(change);
    const now = current();
    const removed = unique(before, [...(now?.keys ?? []), ...(now?.pinnedKeys ?? [])]);
    if (removed.length > 0) list.onRemoveKeys?.(namespace, removed);
  }

  function loadNextPage(): void {
    if (cursorsNow().hasAfter()) void loadMore({ passthrough: true });
  }

  /** Loads the next page, or the first one if that has failed. */
  const load = () => (lacksFirstPage() ? activate() : loadNextPage());

  /** Loads the next newer items in a list that was opened in its middle. */
  async function loadPrevious(): Promise<void> {
    if (current()?.loading || current()?.loadingPrevious || refreshing) return;
    store.dispatch(feedActions.setLoadingPrevious(namespace, true));
    await request(
      () => list.onLoadMore({ after: cursorsNow().toBefore(), order: 'asc', limit: list.previousLimit }),
      (page) => {
        const cursors = page?.cursors ?? { before: null, has_previous: null };
        store.dispatch(feedActions.prependKeys(namespace, page?.keys ?? [], cursors));
      },
      notificationBar.error,
    );
    store.dispatch(feedActions.setLoadingPrevious(namespace, false));
  }

  const setPage = ({ keys, cursors = {} }: KeyedPage<unknown>) =>
    feedActions.setKeys(namespace, keys, cursors);

  /**
   * For automatic refreshes: keeps the older items, since the rider may be reading below the first page. If the page
   * and the list have no item in common, that would leave a gap, and the page is buffered like all newer items. Lists
   * without a buffer are replaced.
   */
  function setPageAndKeepOlder(page: KeyedPage<unknown>) {
    const { keys = [], cursors = {} } = current() ?? {};
    const lastCommon = Math.max(-1, ...page.keys.map((key) => keys.indexOf(key)));
    if (lastCommon < 0 && keys.length > 0 && page.keys.length > 0 && list.onFetchBuffer)
      return feedActions.updateBuffer(namespace, page);
    const older = keys.slice(lastCommon + 1);
    if (lastCommon < 0 || older.length === 0) return setPage(page);
    return feedActions.setKeys(
      namespace,
      concat(page.keys, older),
      mergeCursorsByKey(cursors, page.cursors, ['before']),
    );
  }

  /** `since` is the time at which the rider pulled to refresh; undefined for automatic refreshes. */
  const refresh = (since?: number) =>
    request(
      () => list.onLoadMore(),
      (page) => {
        // A rider who has left the list and come back did not wait for the refresh: they are reading.
        const isAwaited = since && list.listRef.current;
        if (page) replaceKeys(isAwaited ? setPage(page) : setPageAndKeepOlder(page));
        // Only after the response: this hides older optimistic items, which would be missing until the page is there.
        if (page && isAwaited) store.dispatch(feedActions.setLastRefreshed({ namespace, value: since }));
        return fetchExtraItems();
      },
      (error) => {
        const { keys, loading } = current() ?? {};
        if (!keys?.length && !loading) store.dispatch(feedActions.setLoading(namespace, false, error));
        // The list keeps its rows and so shows no error itself.
        else if (since) notificationBar.error(error);
      },
    );

  async function refreshManually(): Promise<void> {
    setRefreshingList(namespace);
    list.listRef.current?.stayAtStart();
    list.onManualRefresh?.();
    await minDelay(Promise.all([refresh(Date.now()), fetchPinnedItems(), fetchExtraItems()]), REFRESH_MS);
    setRefreshingList(undefined);
  }

  const fetchLatestItems = () =>
    request(
      () => list.fetchLatest?.(cursorsNow().toBefore()),
      (page) => {
        // A refresh may have been faster, and have brought these items already, below newer ones.
        const missing = unique(page?.keys, current()?.keys);
        if (!page || missing.length === 0) return;
        if (connectsToList(page.cursors)) {
          store.dispatch(feedActions.prependKeys(namespace, missing, page.cursors));
        } else if (list.onFetchBuffer) {
          // The rider may be reading, so the items are buffered like all newer ones.
          store.dispatch(feedActions.updateBuffer(namespace, page));
        } else {
          replaceKeys(setPage(page));
          list.listRef.current?.scrollToOffset({ offset: 0, animated: false });
        }
      },
    );

  const fetchPinnedItems = () =>
    request(
      () => list.getPinnedItems?.(),
      (page) => page && store.dispatch(feedActions.updatePinnedKeys(namespace, page.keys)),
    );

  const fetchExtraItems = () =>
    request(
      () => list.getExtraItems?.(),
      (page) => page && store.dispatch(feedActions.interlaceKeys(namespace, page.keys)),
    );

  /** Fetches everything newer than the list, including what is buffered already: the response replaces the buffer. */
  const fetchBuffer = async () => {
    // The first page failed to load: retry that instead.
    if (lacksFirstPage()) return void load();
    await request(
      () => list.onFetchBuffer?.(cursorsNow().toBefore()),
      (page) => page?.keys.length && store.dispatch(feedActions.updateBuffer(namespace, page)),
    );
  };

  /** Moves the buffered items into the list. */
  function addBuffer(): void {
    const feed = current();
    if (!feed) return;
    list.onAddBuffer?.(feed.bufferEntities);
    if (toMultiCursor(feed.bufferCursors).hasAfter()) {
      // More items lie between the buffer and the list, so the buffer replaces the list.
      replaceKeys(feedActions.setBuffer(namespace));
    } else {
      store.dispatch(feedActions.addBuffer(namespace));
    }
    list.scrollToTopAfterRender();
  }

  return {
    refreshing,
    isOpen,
    activate,
    load,
    loadPrevious,
    refreshManually,
    fetchBuffer,
    addBuffer,
  };
}

const isAnchorMissing = (cursors: PageCursors | undefined) =>
  cursors && 'anchor' in cursors && cursors.anchor?.requested && cursors.anchor.found === false;

/**
 * Whether newer items connect to the list without a gap. If not, the server sends a cursor for the items in between.
 */
const connectsToList = (cursors: PageCursors | undefined): boolean =>
  !cursors || Array.isArray(cursors) || !(cursors as PageCursor).after;
