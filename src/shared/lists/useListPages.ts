import { type RefObject, useState } from 'react';
import { logger } from '@/core/logger';
import type { PageCursor, PageCursors } from '@/model/records';
import type { VirtualListHandle } from '@/platform/VirtualList';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { actionCreators as feedActions, mergeCursorsByKey } from '@/store/domain/feed';
import { concat, unique } from '@/store/domain/keyLists';
import { type KeyedPage, minDelay } from '@/store/domain/lists';
import { useAppStore } from '@/store/hooks';
import type { ListDataSource, PageRequest } from './dataSource';
import { toMultiCursor } from './multiCursor';

/** A list that was opened again so soon after is not asked for changes. */
const FRESH_MS = 30_000;
/** How long the sign of a refresh is to be seen at least. */
const REFRESH_MS = 200;

/** The newest load of each list: one from before the list was forgotten has no say about it any longer. */
const newestLoads = new Map<string, symbol>();

interface Inputs extends ListDataSource {
  forceRefreshThresholdSecs: number;
  previousLimit: number;
  isEmpty: boolean;
  listRef: RefObject<VirtualListHandle | null>;
  glideToTop: () => void;
}

/** Brings the pages of a list from its caller's functions into the feed slice. */
export function useListPages(list: Inputs) {
  const { namespace } = list;
  const store = useAppStore();
  const notificationBar = useNotificationBar();
  const [refreshed, setRefreshed] = useState<string>();
  const refreshing = refreshed === namespace;

  /** As it is now, which may be later than the drawing that this function belongs to. */
  const current = () => store.getState().feed[namespace];
  /** False for a list that was never activated, and for one that was forgotten. */
  const isOpen = () => Boolean(current()?.lastUpdated);
  const cursorsNow = () => toMultiCursor(current()?.cursors ?? {});

  /**
   * Tells later whether the list goes on from where it does now. A page that was asked for before the list was loaded
   * anew would leave a gap in it.
   */
  function watchList(): () => boolean {
    const asked = current();
    const last = asked?.keys.at(-1);
    return () => {
      const now = current();
      return now?.lastRefreshedAt === asked?.lastRefreshedAt && (!last || now?.keys.at(-1) === last);
    };
  }

  const isBusy = () => refreshing || Boolean(current()?.loading);
  /** What stands in a list may have come in another way than by its first page. */
  const lacksFirstPage = () => list.isEmpty || Boolean(current()?.error && !current()?.keys.length);

  /** Called each time the list comes to the front. */
  function activate() {
    const lastUpdated = current()?.lastUpdated ?? 0;
    const now = Date.now();
    void fetchPinnedItems();
    void fetchExtraItems();
    if (lacksFirstPage()) {
      // A page that is already on its way is the list's own.
      if (!isBusy()) store.dispatch(feedActions.setLastRefreshed({ namespace, value: now }));
      void loadMore({ anchor: list.anchor });
    } else if (now - lastUpdated > list.forceRefreshThresholdSecs * 1_000) {
      void refresh();
    } else {
      if (now - lastUpdated > FRESH_MS) {
        void ask(
          () => list.fetchUpdates?.(current()?.keys ?? []),
          () => {},
        );
      }
      void fetchLatestItems();
    }
    store.dispatch(feedActions.setLastUpdated({ namespace, value: now }));
  }

  /**
   * Hands on the answer to a question. When the question fails, the list keeps what it shows. When the list was left and
   * forgotten meanwhile, the records that came for it are forgotten, too.
   */
  async function ask<Answer>(
    question: () => Promise<Answer> | undefined,
    take: (answer?: Answer) => unknown,
    onFailure?: (error: unknown) => void,
  ) {
    try {
      const answer = await question();
      if (isOpen()) await take(answer);
      else list.onRemoveKeys?.(namespace);
    } catch (error) {
      logger.error(error);
      onFailure?.(error);
    }
  }

  async function loadMore(options: PageRequest = {}): Promise<void> {
    if (isBusy()) return;
    const isSameList = watchList();
    const load = Symbol(namespace);
    newestLoads.set(namespace, load);
    store.dispatch(feedActions.setLoading(namespace, true));
    let failure: unknown;
    await ask(
      () => list.onLoadMore({ ...cursorsNow().toAfterApiOptions(), ...options }),
      (page) => {
        if (newestLoads.get(namespace) !== load || !isSameList()) return;
        if (isAnchorMissing(page?.cursors)) list.onAnchorNotExists?.();
        store.dispatch(feedActions.appendKeys(namespace, page?.keys ?? [], page?.cursors ?? { after: null }));
      },
      (error) => {
        failure = error;
      },
    );
    if (newestLoads.get(namespace) === load)
      store.dispatch(feedActions.setLoading(namespace, false, failure));
  }

  /** Puts other items in the place of those that the list has, and forgets what it doesn't show any longer. */
  function replaceKeys(change: ReturnType<typeof feedActions.setKeys | typeof feedActions.setBuffer>): void {
    const before = current()?.keys ?? [];
    store.dispatch(change);
    const now = current();
    const gone = unique(before, [...(now?.keys ?? []), ...(now?.pinnedKeys ?? [])]);
    if (gone.length > 0) list.onRemoveKeys?.(namespace, gone);
  }

  function loadNextPage(): void {
    if (cursorsNow().hasAfter()) void loadMore({ passthrough: true });
  }

  /** Asks for the next page, or once more for the first one when that could not be had. */
  const load = () => (lacksFirstPage() ? activate() : loadNextPage());

  /** Brings the newer items that lie next to a list which was opened in its middle. */
  async function loadPrevious(): Promise<void> {
    if (current()?.loading || current()?.loadingPrevious || refreshing) return;
    store.dispatch(feedActions.setLoadingPrevious(namespace, true));
    await ask(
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
   * For a list that is loaded anew by itself: the rider may be reading further down than the page reaches. Without anything
   * in common there would be a gap between the two.
   */
  function setPageAboveOlder(page: KeyedPage<unknown>) {
    const { keys = [], cursors = {} } = current() ?? {};
    const end = 1 + Math.max(-1, ...page.keys.map((key) => keys.indexOf(key)));
    if (end === 0 || end === keys.length) return setPage(page);
    return feedActions.setKeys(
      namespace,
      concat(page.keys, keys.slice(end)),
      mergeCursorsByKey(cursors, page.cursors, ['before']),
    );
  }

  /** `since` is when the rider asked for it. */
  const refresh = (since?: number) =>
    ask(
      () => list.onLoadMore(),
      (page) => {
        if (page) replaceKeys(since ? setPage(page) : setPageAboveOlder(page));
        // Not earlier: what was made on this device before then would be gone until the page is here.
        if (page && since) store.dispatch(feedActions.setLastRefreshed({ namespace, value: since }));
        return fetchExtraItems();
      },
      (error) => {
        const { keys, loading } = current() ?? {};
        if (!keys?.length && !loading) store.dispatch(feedActions.setLoading(namespace, false, error));
        // The rows that stay say nothing of it.
        else if (since) notificationBar.error(error);
      },
    );

  async function refreshByHand(): Promise<void> {
    setRefreshed(namespace);
    list.listRef.current?.stayAtStart();
    list.onManualRefresh?.();
    await minDelay(Promise.all([refresh(Date.now()), fetchPinnedItems(), fetchExtraItems()]), REFRESH_MS);
    setRefreshed(undefined);
  }

  const fetchLatestItems = () =>
    ask(
      () => list.fetchLatest?.(cursorsNow().toBefore()),
      (page) => {
        if (!page?.keys.length) return;
        if (joinsList(page.cursors)) {
          store.dispatch(feedActions.prependKeys(namespace, page.keys, page.cursors));
        } else if (list.onFetchBuffer) {
          // The rider may be reading: they wait like all newer ones.
          store.dispatch(feedActions.updateBuffer(namespace, page));
        } else {
          replaceKeys(setPage(page));
          list.listRef.current?.scrollToOffset({ offset: 0, animated: false });
        }
      },
    );

  const fetchPinnedItems = () =>
    ask(
      () => list.getPinnedItems?.(),
      (page) => page && store.dispatch(feedActions.updatePinnedKeys(namespace, page.keys)),
    );

  const fetchExtraItems = () =>
    ask(
      () => list.getExtraItems?.(),
      (page) => page && store.dispatch(feedActions.interlaceKeys(namespace, page.keys)),
    );

  /** Asks for all that is newer than the list, also for what waits already: the answer takes its place. */
  const fetchBuffer = async () => {
    // Its first page could not be had: it is asked for again.
    if (lacksFirstPage()) return void load();
    await ask(
      () => list.onFetchBuffer?.(cursorsNow().toBefore()),
      (page) => page?.keys.length && store.dispatch(feedActions.updateBuffer(namespace, page)),
    );
  };

  /** Shows the newer items that wait. */
  function addBuffer(): void {
    const feed = current();
    if (!feed) return;
    list.onAddBuffer?.(feed.bufferEntities);
    if (toMultiCursor(feed.bufferCursors).hasAfter()) {
      // There are more between them and the list: they take its place.
      replaceKeys(feedActions.setBuffer(namespace));
    } else {
      store.dispatch(feedActions.addBuffer(namespace));
    }
    list.glideToTop();
  }

  return {
    refreshing,
    isOpen,
    activate,
    load,
    loadPrevious,
    refreshByHand,
    fetchBuffer,
    addBuffer,
  };
}

const isAnchorMissing = (cursors: PageCursors | undefined) =>
  cursors && 'anchor' in cursors && cursors.anchor?.requested && cursors.anchor.found === false;

/** Whether newer items reach down to the list: else the server says where to go on between the two. */
const joinsList = (cursors: PageCursors | undefined): boolean =>
  !cursors || Array.isArray(cursors) || !(cursors as PageCursor).after;
