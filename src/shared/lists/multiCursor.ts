import { configService } from '@/core/config/configService';
import type { CursorTime, FeedKeyCursor } from '@/model/records';
import { DAY } from '@/shared/utilities/numbers';
import type { FeedCursors } from '@/store/domain/feed';

/** The source of new posts in a combined feed. */
const NEW_POSTS = 'global:new';

/** The parameters that request the next page. */
type AfterOptions =
  | { readonly after: CursorTime | undefined }
  | { readonly cursor: readonly Pick<FeedKeyCursor, 'feedKey' | 'after' | 'limit'>[] };

/** The cursors of a list: one for a simple list, or one for each source of a combined feed. */
export interface MultiCursor {
  readonly cursors: FeedCursors;
  readonly multi: boolean;
  /** The time of the newest item. */
  toBefore(): number | undefined;
  /** The time of the oldest item. */
  toAfter(): number | undefined;
  hasBefore(): boolean;
  hasAfter(): boolean;
  hasPrevious(): true | undefined;
  toAfterApiOptions(): AfterOptions;
}

export function toMultiCursor(cursors: FeedCursors): MultiCursor {
  const sources = isList(cursors) ? cursors : undefined;
  const entries: readonly Pick<FeedKeyCursor, 'before' | 'after' | 'hasPrevious'>[] = sources ?? [
    cursors as FeedKeyCursor,
  ];
  const times = (end: 'before' | 'after') =>
    entries.flatMap(({ [end]: time }) => (time ? [Number(time)] : []));
  const [befores, afters] = [times('before'), times('after')];
  return {
    cursors,
    multi: Boolean(sources),
    toBefore: () => (befores.length > 0 ? Math.max(...befores) : undefined),
    toAfter: () => (afters.length > 0 ? Math.min(...afters) : undefined),
    hasBefore: () => befores.length > 0,
    hasAfter: () => afters.length > 0,
    hasPrevious: () => entries.some(({ hasPrevious }) => hasPrevious) || undefined,
    toAfterApiOptions: () =>
      sources ? { cursor: sources.filter(isDue(sources)).map(toParameter) } : { after: entries[0]?.after },
  };
}

const isList = (cursors: FeedCursors): cursors is readonly FeedKeyCursor[] => Array.isArray(cursors);

const toParameter = ({ after, feedKey, limit }: FeedKeyCursor) => ({ after, feedKey, limit });

/**
 * Skips sources whose next page is much older than that of the new posts, until the new posts have reached that time.
 */
function isDue(sources: readonly FeedKeyCursor[]): (source: FeedKeyCursor) => boolean {
  const newest = sources.find(({ feedKey }) => feedKey === NEW_POSTS)?.after;
  if (!newest) return () => true;
  const oldest = Number(newest) - DAY * configService.unsafeConfig().COMBINED_FEED_DELTA_MAX_DAYS;
  return ({ feedKey, after }) => feedKey === NEW_POSTS || !after || Number(after) >= oldest;
}
