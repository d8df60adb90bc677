import type { NativeStackNavigationOptions, NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { Error as LoadError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { BackButton } from '@/shared/navigation/BackButton';

export interface ScreenLayoutProps {
  navigation: Pick<NativeStackNavigationProp<Record<string, undefined>>, 'canGoBack'>;
  options: NativeStackNavigationOptions;
  /** Whether there is a header above the screen. By default the stack's options say so. */
  hasHeader?: boolean;
  children: ReactElement;
}

/**
 * An error boundary around each screen, for a stack's `screenLayout`: a screen that fails shows an error, and the
 * others keep working.
 */
export const withErrorBoundary = ({
  navigation,
  options,
  hasHeader = options.headerShown !== false,
  children,
}: ScreenLayoutProps) => (
  // React Native removes views that only arrange others. Without this one, a `zIndex` within the screen would also lift
  // a view above the header.
  <View collapsable={false} style={styles.screen}>
    <LocalErrorBoundary
      fallback={(retry) => (
        <ScreenError hasBackButton={!hasHeader && navigation.canGoBack()} onRetry={retry} />
      )}
    >
      {children}
    </LocalErrorBoundary>
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });

/** Shows a back button where the failed screen rendered its own header. Otherwise the stack's header still has one. */
function ScreenError({ hasBackButton, onRetry }: { hasBackButton: boolean; onRetry: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <ThemedBackground style={{ paddingTop: hasBackButton ? top : 0 }}>
      {hasBackButton && (
        <View style={{ alignItems: 'flex-start' }}>
          <BackButton />
        </View>
      )}
      <LoadError message={I18n.t('client.errors.generic')} isReloadable onReload={onRetry} />
    </ThemedBackground>
  );
}
