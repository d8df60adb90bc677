import { useEffect, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useSearchScope, useSearchState } from './SearchScope';

/** A list of hits that loads the next page at its end, and shows its beginning when something else was found. */
export function HitList<Hit extends { readonly objectID: string }>(
  props: Omit<FlatListProps<Hit>, 'data'> & { data: readonly Hit[] },
) {
  const search = useSearchScope();
  const { deepBackground } = useTheme();
  const list = useRef<FlatList<Hit>>(null);
  const found = useSearchState((state) => state.found);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new answer
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [found]);
  return (
    <FlatList
      ref={list}
      keyExtractor={({ objectID }) => objectID}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onEndReached={() => void search.loadMore()}
      style={{ flex: 1, backgroundColor: deepBackground }}
      {...props}
    />
  );
}
