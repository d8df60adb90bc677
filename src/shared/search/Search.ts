import { logger } from '@/core/logger';
import { createObservable } from '@/platform/observable';
import type { SearchParams, SearchResponse } from '@/platform/searchClient';
import { joinFilters } from './filters';
import { searchService } from './searchService';

/** The chosen values by attribute. A hit has to match one of them for each attribute. */
export type Refinements = Readonly<Record<string, readonly string[]>>;

type Hit = SearchResponse<object>['hits'][number];

export interface SearchState {
  /** The hits of all loaded pages. They stay while the next search runs, and when it fails. */
  readonly hits: readonly Hit[];
  readonly hasMore: boolean;
  /** The search that returned `hits`; undefined before the first response and after an error. */
  readonly lastSearch?: { readonly query: string; readonly refinements: Refinements };
  /** The error of the last search. */
  readonly error?: Error;
  /** The error of the last request for a further page. */
  readonly moreError?: Error;
}

/**
 * The state of a search while the rider types, filters and scrolls. Simultaneous changes are batched into one request,
 * and outdated responses are ignored.
 */
export class Search {
  private readonly state = createObservable<SearchState>({ hits: [], hasMore: false });

  private index?: string;
  private query = '';
  private refinements: Refinements = {};
  private readonly settings = new Map<object, SearchParams>();

  private timer?: ReturnType<typeof setTimeout>;
  private isTyping = false;
  /** The current or the last request. */
  private request?: SearchRequest;

  readonly getState = this.state.get;
  readonly subscribe = this.state.subscribe;

  /** `index` is the full name, with the prefix of the deployment. */
  open(index: string): void {
    this.index = index;
    this.schedule();
  }

  close(): void {
    this.index = undefined;
    this.isTyping = false;
    clearTimeout(this.timer);
  }

  /** Adds parameters. The returned function removes them. */
  configure(params: SearchParams): () => void {
    const key = {};
    this.settings.set(key, params);
    this.schedule();
    return () => {
      this.settings.delete(key);
      this.schedule();
    };
  }

  /** `debounceTime` is for queries that the rider is typing, in milliseconds. */
  setQuery(query: string, debounceTime = 0): void {
    this.query = query;
    this.isTyping = false;
    this.schedule(debounceTime);
  }

  refine(attribute: string, values: readonly string[]): void {
    this.refinements = { ...this.refinements, [attribute]: values };
    this.schedule();
  }

  clear(): void {
    this.refinements = {};
    this.setQuery('');
  }

  /** Retries a failed search. */
  retry(): void {
    this.request = undefined;
    this.change({ error: undefined });
    this.schedule();
  }

  async loadMore(): Promise<void> {
    const { request } = this;
    // Before the first page has loaded, there is no next one.
    if (!request || request.page < 0 || request.isLoadingMore || !this.getState().hasMore) return;
    request.isLoadingMore = true;
    if (this.getState().moreError) this.change({ moreError: undefined });
    await this.fetchPage(request, request.page + 1);
    request.isLoadingMore = false;
  }

  /**
   * Schedules a search, so that simultaneous changes send one request. The debounce of typing always runs to its end.
   */
  private schedule(debounceTime = 0): void {
    if (this.isTyping) return;
    this.isTyping = debounceTime > 0;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.isTyping = false;
      this.start();
    }, debounceTime);
  }

  private start(): void {
    const { index, query, refinements } = this;
    if (index === undefined) return;
    const params = this.readParams();
    const key = JSON.stringify([index, query, params]);
    if (key === this.request?.key) return;
    this.request = { key, index, query, refinements, params, page: -1 };
    void this.fetchPage(this.request, 0);
  }

  private async fetchPage(request: SearchRequest, page: number): Promise<void> {
    const { index, query, refinements, params } = request;
    try {
      const response = await searchService.search<object>(index, query, { ...params, page });
      if (request !== this.request) return;
      request.page = page;
      this.change({
        hits: page === 0 ? response.hits : appendPage(this.getState().hits, response.hits),
        hasMore: page + 1 < response.nbPages,
        lastSearch: page === 0 ? { query, refinements } : this.getState().lastSearch,
        error: undefined,
        moreError: undefined,
      });
    } catch (error) {
      if (request !== this.request) return;
      logger.error(error);
      // Keeps the hits that were loaded before.
      this.change(
        page === 0 ? { lastSearch: undefined, error: error as Error } : { moreError: error as Error },
      );
    }
  }

  private readParams(): SearchParams {
    const settings = [...this.settings.values()];
    const filters = joinFilters(settings.map((params) => params.filters));
    const facetFilters = Object.entries(this.refinements)
      .filter(([, values]) => values.length > 0)
      .map(([attribute, values]) => values.map((value) => `${attribute}:${value}`));
    return {
      ...Object.assign({}, ...settings),
      filters: filters || undefined,
      facetFilters: facetFilters.length > 0 ? facetFilters : undefined,
    };
  }

  private change(changes: Partial<SearchState>): void {
    this.state.set({ ...this.getState(), ...changes });
  }
}

interface SearchRequest {
  readonly key: string;
  readonly index: string;
  readonly query: string;
  readonly refinements: Refinements;
  readonly params: SearchParams;
  /** The last page that was loaded; -1 before the first. */
  page: number;
  isLoadingMore?: boolean;
}

/** Appends a page without duplicates: if the index has changed in the meantime, the pages may overlap. */
function appendPage(hits: readonly Hit[], page: readonly Hit[]): readonly Hit[] {
  const knownIds = new Set(hits.map(({ objectID }) => objectID));
  return [...hits, ...page.filter(({ objectID }) => !knownIds.has(objectID))];
}
