import type { ReactElement } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { I18n } from '@/localization';
import type { SearchAnswer } from '@/platform/searchClient';
import { useAnnounced } from '@/shared/announce';
import { EmptyStateMainText } from '@/shared/components/EmptyStateMainText';
import { spacing } from '@/shared/theme/sizes';
import { HitList } from './HitList';
import { useHits } from './SearchScope';

type HitOf<Hit> = SearchAnswer<Hit>['hits'][number];

interface FlatListHitsProps<Hit> {
  filterFunction?: (hit: HitOf<Hit>) => boolean;
  sortFunction?: (a: HitOf<Hit>, b: HitOf<Hit>) => number;
  renderFlatlisItem: (row: { item: HitOf<Hit>; index: number }) => ReactElement | null;
  noResultsComponent?: ReactElement;
  contentContainerStyle?: StyleProp<ViewStyle>;
  ListHeaderComponent?: ReactElement;
}

/** The hits of the search around it, in its order or in another. */
export function FlatListHits<Hit>({
  filterFunction,
  sortFunction,
  renderFlatlisItem,
  noResultsComponent = <NoResultsSearch />,
  ...list
}: FlatListHitsProps<Hit>) {
  const hits = useHits<Hit>();
  const kept = filterFunction ? hits.filter(filterFunction) : hits;
  return (
    <HitList
      {...list}
      data={sortFunction ? [...kept].sort(sortFunction) : kept}
      keyExtractor={({ objectID }) => objectID}
      renderItem={renderFlatlisItem}
      ListEmptyComponent={noResultsComponent}
    />
  );
}

export function NoResultsSearch() {
  const text = I18n.t('client.components.flatListHits.defaultNotFoundMessage');
  return (
    <View {...useAnnounced(text)} style={{ paddingTop: spacing(5), paddingHorizontal: spacing(2) }}>
      <EmptyStateMainText centered mainText={text} />
    </View>
  );
}
