import type { NativeStackNavigationOptions, NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '@/localization';
import { Optional } from '@/shared/components/Optional';
import { Error as LoadError } from '@/shared/components/ResponseError';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { BackButton } from '@/shared/navigation/BackButton';

interface GuardedScreen {
  navigation: Pick<NativeStackNavigationProp<Record<string, undefined>>, 'canGoBack'>;
  options: NativeStackNavigationOptions;
  children: ReactElement;
}

/**
 * An error boundary around each screen, for a stack's `screenLayout`: a screen that fails shows an error, and the
 * others go on.
 */
export const guardScreen = ({ navigation, options, children }: GuardedScreen) => (
  <Optional
    instead={(again) => (
      <Apology hasWayBack={options.headerShown === false && navigation.canGoBack()} onAgain={again} />
    )}
  >
    {children}
  </Optional>
);

/** Shows a back button where the failed screen had drawn its own header. Otherwise the stack's header still has one. */
function Apology({ hasWayBack, onAgain }: { hasWayBack: boolean; onAgain: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <ThemedBackground style={{ paddingTop: hasWayBack ? top : 0 }}>
      {hasWayBack && (
        <View style={{ alignItems: 'flex-start' }}>
          <BackButton />
        </View>
      )}
      <LoadError message={I18n.t('client.errors.generic')} isReloadable onReload={onAgain} />
    </ThemedBackground>
  );
}
