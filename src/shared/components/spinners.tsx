import { ActivityIndicator, type ActivityIndicatorProps, type RefreshControlProps } from 'react-native';
import { I18n } from '@/localization';
import { RefreshControl } from '@/platform/RefreshControl';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { PageMiddle } from './layout';

/** The label of spinners for screen readers. */
export const loadingText = () => I18n.t('client.events.map.refreshBtnLoading');

export function ThemedActivityIndicator(props: ActivityIndicatorProps) {
  return <ActivityIndicator color={useTheme().textDefault} accessibilityLabel={loadingText()} {...props} />;
}

/** A spinner in the middle of a page, or of a list that has no rows yet. */
export const CenteredSpinner = () => (
  <PageMiddle>
    <ThemedActivityIndicator />
  </PageMiddle>
);

export const ActivityIndicatorWithMargin = styled(ThemedActivityIndicator)({ marginVertical: spacing(2) });

/**
 * Pull-to-refresh: the `refreshControl` of a list or a `ScrollView`. Browsers don't support a list's own `onRefresh`.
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
