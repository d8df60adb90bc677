/** A time in milliseconds, as a number or as its text. Empty means that there is nothing further that way. */
export type CursorTime = string | number | null;

/** Where a page of a list begins and ends, as the server tells it. */
export interface PageCursor {
  readonly before?: CursorTime;
  readonly after?: CursorTime;
  /** Whether there are newer items than those of the page. */
  readonly has_previous?: boolean | null;
  /** Of a request for the surroundings of one item. */
  readonly anchor?: { readonly requested: boolean; readonly found: boolean };
}

/** The same for one of the sources from which a feed is drawn. */
export interface FeedKeyCursor {
  readonly feedKey: string;
  readonly before?: CursorTime;
  readonly after?: CursorTime;
  readonly hasPrevious?: boolean;
  /** The source's page size. */
  readonly limit?: number;
}

export type PageCursors = PageCursor | readonly FeedKeyCursor[];

/** A page of a list as the server sends it. */
export interface PaginatedResponse<T> {
  readonly data?: readonly T[];
  readonly cursors?: PageCursors;
}
