/*
 * Sets no direction, so children stack vertically, React Native's default.
 */
import { View } from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

export const Row = styled(View)({ paddingHorizontal: spacing(1) });
