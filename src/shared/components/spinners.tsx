import { ActivityIndicator, type ActivityIndicatorProps, type RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';

export function ThemedActivityIndicator(props: ActivityIndicatorProps) {
  return <ActivityIndicator color={useTheme().textDefault} {...props} />;
}

export const ActivityIndicatorWithMargin = styled(ThemedActivityIndicator)({ marginVertical: spacing(2) });

/**
 * Lets the rider pull a list down to have it loaded anew: the `refreshControl` of a list or a `ScrollView`. Browsers
 * don't know a list's own `onRefresh`.
 */
export function ThemedRefreshControl(props: RefreshControlProps) {
  const { textDefault, background } = useTheme();
  return (
    <RefreshControl
      tintColor={textDefault}
      colors={[textDefault]}
      progressBackgroundColor={background}
      {...props}
    />
  );
}
