import { logger } from '@/core/logger';
import type { SearchAnswer, SearchParams } from '@/platform/searchClient';
import { allOf } from './filters';
import { searchService } from './searchService';

/** By attribute: a hit has to have any of its values. */
export type Refinements = Readonly<Record<string, readonly string[]>>;

type Hit = SearchAnswer<object>['hits'][number];

export interface SearchState {
  /** Of all pages that were loaded. They stay while the next search runs, and when it fails. */
  readonly hits: readonly Hit[];
  readonly hasMore: boolean;
  /** What `hits` were found for; absent until there is an answer, and after a failure. */
  readonly found?: { readonly query: string; readonly refinements: Refinements };
  /** Of the last search. */
  readonly error?: Error;
  /** Of the last page after the first. */
  readonly moreError?: Error;
}

/**
 * A search that goes on while the rider types, filters and scrolls. Whatever changes at the same moment costs one request,
 * and answers that nobody asks for any more are dropped.
 */
export class Search {
  private state: SearchState = { hits: [], hasMore: false };
  private readonly listeners = new Set<() => void>();

  private index?: string;
  private query = '';
  private refinements: Refinements = {};
  private readonly settings = new Map<object, SearchParams>();

  private timer?: ReturnType<typeof setTimeout>;
  private isTyping = false;
  /** What is being answered, or was. */
  private question?: Question;

  readonly getState = (): SearchState => this.state;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Takes the index's full name. */
  open(index: string): void {
    this.index = index;
    this.plan();
  }

  close(): void {
    this.index = undefined;
    this.isTyping = false;
    clearTimeout(this.timer);
  }

  /** Adds parameters, until the returned function takes them back. */
  configure(params: SearchParams): () => void {
    const key = {};
    this.settings.set(key, params);
    this.plan();
    return () => {
      this.settings.delete(key);
      this.plan();
    };
  }

  /** `pause` is for a rider who types: so many milliseconds without a further letter. */
  setQuery(query: string, pause = 0): void {
    this.query = query;
    this.isTyping = false;
    this.plan(pause);
  }

  refine(attribute: string, values: readonly string[]): void {
    this.refinements = { ...this.refinements, [attribute]: values };
    this.plan();
  }

  clear(): void {
    this.refinements = {};
    this.setQuery('');
  }

  /** Asks once more what failed. */
  retry(): void {
    this.question = undefined;
    this.change({ error: undefined });
    this.plan();
  }

  async loadMore(): Promise<void> {
    const { question } = this;
    // Before the first page nobody knows whether there is a second.
    if (!question || question.page < 0 || question.isLoadingMore || !this.state.hasMore) return;
    question.isLoadingMore = true;
    if (this.state.moreError) this.change({ moreError: undefined });
    await this.ask(question, question.page + 1);
    question.isLoadingMore = false;
  }

  /** Lets everything that changes at this moment change first. A rider who types is waited for in any case. */
  private plan(pause = 0): void {
    if (this.isTyping) return;
    this.isTyping = pause > 0;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.isTyping = false;
      this.start();
    }, pause);
  }

  private start(): void {
    const { index, query, refinements } = this;
    if (index === undefined) return;
    const params = this.readParams();
    const key = JSON.stringify([index, query, params]);
    if (key === this.question?.key) return;
    this.question = { key, index, query, refinements, params, page: -1 };
    void this.ask(this.question, 0);
  }

  private async ask(question: Question, page: number): Promise<void> {
    const { index, query, refinements, params } = question;
    try {
      const answer = await searchService.search<object>(index, query, { ...params, page });
      if (question !== this.question) return;
      question.page = page;
      this.change({
        hits: page === 0 ? answer.hits : withFurther(this.state.hits, answer.hits),
        hasMore: page + 1 < answer.nbPages,
        found: page === 0 ? { query, refinements } : this.state.found,
        error: undefined,
        moreError: undefined,
      });
    } catch (error) {
      if (question !== this.question) return;
      logger.error(error);
      // What was loaded before stays.
      this.change(page === 0 ? { found: undefined, error: error as Error } : { moreError: error as Error });
    }
  }

  private readParams(): SearchParams {
    const settings = [...this.settings.values()];
    const filters = allOf(settings.map((params) => params.filters));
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
    this.state = { ...this.state, ...changes };
    for (const listener of this.listeners) listener();
  }
}

interface Question {
  readonly key: string;
  readonly index: string;
  readonly query: string;
  readonly refinements: Refinements;
  readonly params: SearchParams;
  /** The last page that came; -1 before the first. */
  page: number;
  isLoadingMore?: boolean;
}

/** When the index changes between two pages, the second may begin with what the first has ended with. */
function withFurther(hits: readonly Hit[], further: readonly Hit[]): readonly Hit[] {
  const known = new Set(hits.map(({ objectID }) => objectID));
  return [...hits, ...further.filter(({ objectID }) => !known.has(objectID))];
}
