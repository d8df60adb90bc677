import { Pressable, StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { holdTouches } from '@/platform/arrival';
import { useReload } from '@/shared/hooks/useReload';
import { useResponseError } from '@/shared/hooks/useResponseError';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { BodyLarge } from '@/shared/typography';

interface LoadErrorProps {
  message: string;
  /** Whether a press may help. */
  isReloadable?: boolean;
  onReload?: () => void;
}

/** Stands in place of what could not be loaded. */
function LoadError({ message, isReloadable, onReload }: LoadErrorProps) {
  return (
    <View style={styles.middle}>
      <Pressable
        accessibilityRole={isReloadable ? 'button' : undefined}
        disabled={!isReloadable}
        onPress={() => {
          holdTouches();
          onReload?.();
        }}
        style={({ pressed }) => [styles.block, pressed && { opacity: 0.7 }]}
      >
        {isReloadable && <Icon name={IconNames.Refresh} size={40} style={{ marginBottom: spacing(3) }} />}
        <BodyLarge align="center">{message}</BodyLarge>
        {isReloadable && (
          <BodyLarge align="center">{I18n.t('client.components.responseErrors.reload')}</BodyLarge>
        )}
      </Pressable>
    </View>
  );
}

export { LoadError as Error };

const styles = StyleSheet.create({
  // Keeps its height also below a list's header that fills the screen.
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  block: { alignItems: 'center', padding: spacing(2) },
});

interface ResponseErrorProps {
  /** What failed to load, as the rider calls it: "Post", "Event". */
  domain?: string;
  error: unknown;
  onReload?: () => void;
}

/** Tells why a request failed. Once there is a connection it is tried again by itself. */
export function ResponseError({ domain, error, onReload }: ResponseErrorProps) {
  const { message, isRecoverable } = useResponseError(domain)(error);
  useReload(error, () => {
    if (isRecoverable) onReload?.();
  });
  return <LoadError message={message} isReloadable={isRecoverable} onReload={onReload} />;
}
