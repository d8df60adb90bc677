import { View } from 'react-native';
import { ThemedSafeAreaView, ThemedScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

// The layout of the pages that are shown before a ride.

export const Page = styled(ThemedSafeAreaView)({ flex: 1, padding: spacing(2) });
export const Content = styled(ThemedScrollView)({ flex: 1 });
/** Buttons with large text wrap below each other. */
export const Buttons = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  alignSelf: 'stretch',
  justifyContent: 'space-around',
  paddingTop: spacing(2),
});
