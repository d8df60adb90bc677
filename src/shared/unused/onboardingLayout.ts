import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title1 } from '@/shared/typography';

export const Header = Title1;
export const Row = styled(View)({ paddingHorizontal: spacing(1) });
