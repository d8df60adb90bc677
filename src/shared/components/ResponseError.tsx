import { Pressable, StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { useReloadOnReconnect } from '@/shared/hooks/useReloadOnReconnect';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { BodyLarge } from '@/shared/typography';
import { EmptyPicture, emptyStyles } from './EmptyState';

interface LoadErrorProps {
  message: string;
  /** Whether reloading may help. */
  isReloadable?: boolean;
  onReload?: () => void;
}

/** Shown instead of content that could not be loaded. */
function LoadError({ message, isReloadable, onReload }: LoadErrorProps) {
  const { textButtonPrimary } = useTheme();
  return (
    <View style={emptyStyles.centered}>
      <Pressable
        accessibilityRole={isReloadable ? 'button' : undefined}
        disabled={!isReloadable}
        onPress={() => {
          blockDoubleTap();
          onReload?.();
        }}
        style={({ pressed }) => [styles.block, pressed && { opacity: 0.7 }]}
      >
        <EmptyPicture icon={isReloadable ? IconNames.Refresh : IconNames.Warning} />
        <BodyLarge align="center" mb={0} style={emptyStyles.text}>
          {message}
        </BodyLarge>
        {isReloadable && (
          <BodyLarge align="center" mb={0} style={{ color: textButtonPrimary }}>
            {I18n.t('client.components.responseErrors.reload')}
          </BodyLarge>
        )}
      </Pressable>
    </View>
  );
}

export { LoadError as Error };

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: spacing(2) },
});

interface ResponseErrorProps {
  /** What failed to load, as the rider calls it: "Post", "Event". */
  domain?: string;
  error: unknown;
  onReload?: () => void;
}

/** Says why a request failed. Retries it when the connection is back. */
export function ResponseError({ domain, error, onReload }: ResponseErrorProps) {
  const { message, isRecoverable } = useResponseError(domain)(error);
  useReloadOnReconnect(error, () => {
    if (isRecoverable) onReload?.();
  });
  return <LoadError message={message} isReloadable={isRecoverable} onReload={onReload} />;
}
