import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { EmptyState } from '@/shared/components/EmptyState';
import { ResponseError } from '@/shared/components/ResponseError';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { Touchable } from '@/shared/components/Touchable';
import { useReload } from '@/shared/hooks/useReload';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';

/** After a failure, a list that is scrolled to its end rests so long before it asks for its next page again. */
const REST_MS = 3_000;

interface ListProgress {
  hasRows: boolean;
  isLoading: boolean;
  /** Why the last page could not be loaded. */
  error?: unknown;
  /** Loads the next page, or once more the one that failed. Does nothing when there is none, or while one is loading. */
  onLoad: () => void;
  /** Stands in place of rows when there are none: an `EmptyState`. */
  empty?: ReactElement | null;
  /** Stands in place of the first rows while they load. */
  waiting?: ReactElement;
}

/** What a list shows besides its rows. Every list spreads these into its inputs, so that all say the same. */
export function useListStates({ hasRows, isLoading, error, onLoad, empty, waiting }: ListProgress) {
  const failedAt = useRef(0);
  useEffect(() => {
    if (error) failedAt.current = Date.now();
  }, [error]);
  const instead = isLoading ? (
    (waiting ?? <Waiting />)
  ) : error ? (
    <ResponseError error={error} onReload={onLoad} />
  ) : (
    (empty ?? <NothingToShow />)
  );
  return {
    ListEmptyComponent: hasRows ? null : instead,
    ListFooterComponent:
      hasRows && (isLoading || error) ? (
        <ListFoot error={isLoading ? undefined : error} onReload={onLoad} />
      ) : null,
    /** Phones call it whenever the list's length changes, also by what stands there in place of rows or of a page. */
    onEndReached() {
      const isResting = error && Date.now() - failedAt.current < REST_MS;
      if (hasRows && !isResting) onLoad();
    },
  };
}

/** Stands in the middle of a list that has nothing yet. */
export const Waiting = () => (
  <View style={listStyles.middle}>
    <ThemedActivityIndicator />
  </View>
);

const NothingToShow = () => (
  <EmptyState icon={IconNames.Home} text={I18n.t('client.newsFeedTab.emptyFeedMessage')} />
);

interface FailureProps {
  error: unknown;
  onReload: () => void;
}

/**
 * Stands below the last row while the next page loads, and when it could not be loaded; and in a form in place of what there
 * is to choose from.
 */
export const ListFoot = ({ error, onReload }: FailureProps) => (
  <View style={styles.foot}>
    {error ? <FurtherFailed error={error} onReload={onReload} /> : <ThemedActivityIndicator />}
  </View>
);

/** Stands below the rows that are there when others could not be loaded. */
export function FurtherFailed({ error, onReload }: FailureProps) {
  const { textButtonPrimary } = useTheme();
  const { message, isRecoverable } = useResponseError()(error);
  useReload(error, () => {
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

export const listStyles = StyleSheet.create({
  /** Fills the screen also without rows. */
  content: { flexGrow: 1 },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(2),
    padding: spacing(4),
  },
});

const styles = StyleSheet.create({
  foot: { minHeight: spacing(10), justifyContent: 'center' },
  failure: { padding: spacing(2) },
});
