import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { withAlpha } from '@/shared/theme/withAlpha';

/** Holds a place or a hashtag in the search results. */
export const Row = styled(View)({ paddingTop: spacing(2), paddingHorizontal: spacing(2) });

/** Stands between two rows. */
export const Line = styled(View)((theme) => ({
  marginHorizontal: spacing(2),
  borderBottomWidth: 1,
  borderColor: withAlpha(theme.border, '40'),
}));
