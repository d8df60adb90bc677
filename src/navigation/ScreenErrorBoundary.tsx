import type { NativeStackNavigationOptions, NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { Error as LoadError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { BackButton } from '@/shared/navigation/BackButton';

interface ScreenLayoutProps {
  navigation: Pick<NativeStackNavigationProp<Record<string, undefined>>, 'canGoBack'>;
  options: NativeStackNavigationOptions;
  children: ReactElement;
}

/**
 * An error boundary around each screen, for a stack's `screenLayout`: a screen that fails shows an error, and the
 * others go on.
 */
export const withErrorBoundary = ({ navigation, options, children }: ScreenLayoutProps) => (
  <LocalErrorBoundary
    fallback={(retry) => (
      <Apology hasBackButton={options.headerShown === false && navigation.canGoBack()} onRetry={retry} />
    )}
  >
    {children}
  </LocalErrorBoundary>
);

/** Shows a back button where the failed screen had drawn its own header. Otherwise the stack's header still has one. */
function Apology({ hasBackButton, onRetry }: { hasBackButton: boolean; onRetry: () => void }) {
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
