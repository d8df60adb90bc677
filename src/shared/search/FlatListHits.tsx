/*
 * Takes the hits of the surrounding search, filters and then sorts them, and hands them to
 * `HitList` as rows keyed by `objectID`. Loading, errors and further pages are left to `HitList`,
 * which reads the same search itself.
 */
import type { ComponentProps, ReactElement } from 'react';
import { I18n } from '@/localization';
import type { SearchResponse } from '@/platform/searchClient';
import { useAnnouncement } from '@/shared/announce';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body } from '@/shared/typography';
import { HitList } from './HitList';
import { useHits } from './SearchScope';

type HitOf<Hit> = SearchResponse<Hit>['hits'][number];

interface FlatListHitsProps<Hit>
  extends Pick<
    ComponentProps<typeof HitList>,
    'loadingComponent' | 'contentContainerStyle' | 'ListHeaderComponent'
  > {
  filterFunction?: (hit: HitOf<Hit>) => boolean;
  /**
   * Orders only the hits loaded so far, so a further page can put new rows between those already
   * shown.
   */
  sortFunction?: (a: HitOf<Hit>, b: HitOf<Hit>) => number;
  renderFlatlisItem: (row: { item: HitOf<Hit>; index: number }) => ReactElement | null;
  noResultsComponent?: ReactElement;
}

/** The hits of the surrounding search, optionally in another order. */
export function FlatListHits<Hit>({
  filterFunction,
  sortFunction,
  renderFlatlisItem,
  noResultsComponent,
  ...list
}: FlatListHitsProps<Hit>) {
  const hits = useHits<Hit>();
  // Without a filter this is the array from `useHits` itself, so sorting, which works in place,
  // gets a copy. A strict filter makes `HitList` load more: 4 rows left of 30 hits are fewer than
  // its 10 per screen.
  const filtered = filterFunction ? hits.filter(filterFunction) : hits;
  return (
    <HitList
      {...list}
      data={sortFunction ? [...filtered].sort(sortFunction) : filtered}
      keyExtractor={({ objectID }) => objectID}
      renderItem={renderFlatlisItem}
      empty={noResultsComponent ?? <NoResultsSearch />}
    />
  );
}

function NoResultsSearch() {
  const text = I18n.t('client.components.flatListHits.defaultNotFoundMessage');
  return <Message {...useAnnouncement(text)}>{text}</Message>;
}

const Message = styled(Body)((theme) => ({
  marginBottom: 0,
  padding: spacing(2),
  backgroundColor: theme.background,
}));
