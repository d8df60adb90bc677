import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

/** A section of options below the text of a new post. */
export const Section = styled(View)({ marginTop: spacing(2), paddingHorizontal: spacing(2) });
