import { useState } from 'react';
import { View } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { useRidingStyleChoice } from '@/shared/profile/useRidingStyleChoice';
import { useSearchScope } from '@/shared/search/SearchScope';
import { useIndexFacet } from '@/shared/search/useIndexFacet';
import { spacing } from '@/shared/theme/sizes';
import { RidingStylesRefinement } from './RidingStylesRefinement';

/** The ids of the chosen riding styles, in the order in which they were chosen. Never empty. */
export type RiderFilter = { readonly ridingStyles: readonly string[] };

interface RefinementsPanelProps {
  /** The attribute of the search index that holds the riding styles. */
  attribute: string;
  isVisible: boolean;
  refinements?: RiderFilter;
  onChange: (refinements?: RiderFilter) => void;
}

/** Filters the surrounding search by riding style. The filter stays active while the panel is hidden. */
export function RefinementsPanel({ attribute, isVisible, refinements, onChange }: RefinementsPanelProps) {
  const search = useSearchScope();
  const { styles } = useRidingStyleChoice();
  const facet = useIndexFacet(attribute, useConfig().SEARCH_RIDERS_INDEX);
  // Most riders never open the panel, and its many pills would delay the search's first screen.
  const [wasOpened, setWasOpened] = useState(isVisible);
  if (isVisible && !wasOpened) setWasOpened(true);

  const choose = (ridingStyles: readonly string[]) => {
    onChange(ridingStyles.length > 0 ? { ridingStyles } : undefined);
    search.refine(attribute, ridingStyles);
  };
  return (
    <View style={{ display: isVisible ? 'flex' : 'none', minHeight: 104, marginTop: spacing(2) }}>
      {wasOpened && (
        <RidingStylesRefinement
          availableRidingStyles={styles}
          facet={facet}
          selectedRidingStyles={refinements?.ridingStyles ?? []}
          isVisible={isVisible}
          onChange={choose}
        />
      )}
    </View>
  );
}
