import { View } from 'react-native';
import { useRidingStyleChoice } from '@/shared/profile/useRidingStyleChoice';
import { useSearchScope } from '@/shared/search/SearchScope';
import { spacing } from '@/shared/theme/sizes';
import { RidingStylesRefinement } from './RidingStylesRefinement';

/** The ids of the riding styles that were chosen, in that order. There is at least one. */
export type RiderFilter = { readonly ridingStyles: readonly string[] };

interface RefinementsPanelProps {
  /** Where riders have their riding styles. */
  attribute: string;
  isVisible: boolean;
  refinements?: RiderFilter;
  onChange: (refinements?: RiderFilter) => void;
}

/** Filters the search around it by riding style, also while it is hidden. */
export function RefinementsPanel({ attribute, isVisible, refinements, onChange }: RefinementsPanelProps) {
  const search = useSearchScope();
  const { styles } = useRidingStyleChoice();

  const choose = (ridingStyles: readonly string[]) => {
    onChange(ridingStyles.length > 0 ? { ridingStyles } : undefined);
    search.refine(attribute, ridingStyles);
  };
  return (
    <View style={{ display: isVisible ? 'flex' : 'none', minHeight: 104, marginTop: spacing(1) }}>
      <RidingStylesRefinement
        availableRidingStyles={styles}
        selectedRidingStyles={refinements?.ridingStyles ?? []}
        isVisible={isVisible}
        onChange={choose}
      />
    </View>
  );
}
