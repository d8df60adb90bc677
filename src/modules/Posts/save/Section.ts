import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** Options of a post, below what is written. */
export const Section = styled(View)({ marginTop: spacing(2), paddingHorizontal: spacing(2) });
