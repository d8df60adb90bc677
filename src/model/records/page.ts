/** A time in milliseconds, as a number or a string. Empty when there are no further items in that direction. */
export type CursorTime = string | number | null;

/** Where a page of a list begins and ends, as the server sends it. */
export interface PageCursor {
  readonly before?: CursorTime;
  readonly after?: CursorTime;
  /** Whether there are newer items than those of the page. */
  readonly has_previous?: boolean | null;
  /** For a request of the items around a given one. */
  readonly anchor?: { readonly requested: boolean; readonly found: boolean };
}

/** The cursor of one of the sources that a feed combines. */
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
