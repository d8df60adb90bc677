import { View } from 'react-native';
import { ThemedSafeAreaView, ThemedScrollView } from '@/shared/components/themedContainers';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

// What a rider has to read before a ride is made of these.

export const Page = styled(ThemedSafeAreaView)({ flex: 1, padding: spacing(2) });
export const Words = styled(ThemedScrollView)({ flex: 1 });
/** Large words stand below each other. */
export const Answers = styled(View)({
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  alignSelf: 'stretch',
  justifyContent: 'space-around',
  paddingTop: spacing(2),
});
