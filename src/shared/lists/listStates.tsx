import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner, ThemedActivityIndicator } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import { useReloadOnReconnect } from '@/shared/hooks/useReloadOnReconnect';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';

/** After an error, a list that is scrolled to its end waits this long before it requests the next page again. */
const RETRY_PAUSE_MS = 3_000;

interface ListProgress {
  hasRows: boolean;
  isLoading: boolean;
  /** The error of the last request. */
  error?: unknown;
  /** Loads the next page, or retries the failed one. Does nothing when there is none, or while one is loading. */
  onLoad: () => void;
  /** Shown when the list is empty, instead of "Nothing to show". */
  empty?: ReactElement | null;
}

/** The loading, empty and error states of a list, as props that every list spreads, so that all look the same. */
export function useListStates({ hasRows, isLoading, error, onLoad, empty }: ListProgress) {
  const failedAt = useRef(0);
  useEffect(() => {
    if (error) failedAt.current = Date.now();
  }, [error]);
  function renderWithoutRows() {
    if (isLoading) return <CenteredSpinner />;
    if (error) return <ResponseError error={error} onReload={onLoad} />;
    return empty ?? <EmptyList text={I18n.t('client.newsFeedTab.emptyFeedMessage')} />;
  }
  return {
    ListEmptyComponent: hasRows ? null : renderWithoutRows(),
    ListFooterComponent:
      hasRows && (isLoading || error) ? (
        <ListFooter error={isLoading ? undefined : error} onReload={onLoad} />
      ) : null,
    /** Phones also call it when the list's length changes because of the empty state or the footer. */
    onEndReached() {
      const isPausing = error && Date.now() - failedAt.current < RETRY_PAUSE_MS;
      if (hasRows && !isPausing) onLoad();
    },
  };
}

interface FailureProps {
  error: unknown;
  onReload: () => void;
}

/**
 * The list's footer: a spinner while the next page loads, or its error. Forms show it instead of options that are
 * loading.
 */
export const ListFooter = ({ error, onReload }: FailureProps) => (
  <View style={styles.foot}>
    {error ? <NextPageError error={error} onReload={onReload} /> : <ThemedActivityIndicator />}
  </View>
);

/** Shown below the loaded rows when the next page failed to load. */
export function NextPageError({ error, onReload }: FailureProps) {
  const { textButtonPrimary } = useTheme();
  const { message, isRecoverable } = useResponseError()(error);
  useReloadOnReconnect(error, () => {
    if (isRecoverable) onReload();
  });
  return (
    <Touchable
      accessibilityRole={isRecoverable ? 'button' : undefined}
      disabled={!isRecoverable}
      style={styles.failure}
      onPress={() => {
        blockDoubleTap();
        onReload();
      }}
    >
      <Body align="center" mb={0}>
        {message}
      </Body>
      {isRecoverable && (
        <Body align="center" mb={0} style={{ color: textButtonPrimary }}>
          {I18n.t('client.components.responseErrors.reload')}
        </Body>
      )}
    </Touchable>
  );
}

/**
 * The style of a list's content. An empty state fills the screen, but rows don't: phones only ask for the next page when
 * the height of the content has changed.
 */
export const contentStyle = (hasRows: boolean) => (hasRows ? undefined : styles.fullHeight);

const styles = StyleSheet.create({
  fullHeight: { flexGrow: 1 },
  foot: { minHeight: spacing(10), justifyContent: 'center' },
  failure: { padding: spacing(2) },
});
