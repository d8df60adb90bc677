import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  RefreshControl,
  type RefreshControlProps,
} from 'react-native';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';

export function ThemedActivityIndicator(props: ActivityIndicatorProps) {
  return <ActivityIndicator color={useTheme().textDefault} {...props} />;
}

export const ActivityIndicatorWithMargin = styled(ThemedActivityIndicator)({ marginVertical: spacing(2) });

export function ThemedRefreshControl(props: RefreshControlProps) {
  const { textDefault } = useTheme();
  return <RefreshControl tintColor={textDefault} colors={[textDefault]} {...props} />;
}
