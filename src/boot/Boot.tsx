import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { InCurrentLanguage } from '@/localization/LocalizationProvider';
import { Themes } from '@/model/entities';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { lazyScreens } from '@/navigation/lazyScreens';
import { SignedOutStack } from '@/navigation/SignedOutStack';
import { prepareSignIn } from '@/platform/authentication';
import { DialogHost } from '@/platform/dialogs/DialogHost';
import { DoubleTapShield, useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { lateTaps } from '@/platform/lateTaps';
import { ModalStage } from '@/platform/modals/ModalStage';
import { NavigationButtons } from '@/platform/NavigationButtons';
import { setDefaultNightMode } from '@/platform/nightMode';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { DynamicLinks } from './DynamicLinks';
import { isSignedIn } from './isSignedIn';
import { NotificationBar } from './NotificationBar';
import { startUp } from './startUp';
import { ToastHost } from './ToastHost';

/**
 * The root component: what runs for as long as the application does, and the choice between signed-in and signed-out
 * screens.
 */
export function Boot() {
  const store = useAppStore();
  const isRiderSignedIn = useAppSelector(isSignedIn);
  const theme = useAppSelector(({ settings }) => settings.theme);

  // Starts before the signed-in screens, which are still loading and send requests as soon as they are mounted.
  useEffect(() => startUp(store), [store]);
  useEffect(() => setDefaultNightMode(theme === Themes.dark), [theme]);

  return (
    <BrumoThemeProvider>
      <View style={styles.screen} {...lateTaps}>
        {/* The signed-out screens are dark in both themes. */}
        <NavigationButtons areOnDark={!isRiderSignedIn || theme === Themes.dark} />
        <LocalErrorBoundary>
          <DynamicLinks />
        </LocalErrorBoundary>
        <ModalStage>
          <AppNavigationContainer
            themePreference={theme}
            onNavigate={isRiderSignedIn ? undefined : preloadSignedIn}
          >
            <Screens />
          </AppNavigationContainer>
          <InCurrentLanguage>
            <Dialogs />
          </InCurrentLanguage>
        </ModalStage>
        <LocalErrorBoundary>
          <NotificationBar />
        </LocalErrorBoundary>
        <LocalErrorBoundary>
          <ToastHost />
        </LocalErrorBoundary>
        <DoubleTapShield />
      </View>
    </BrumoThemeProvider>
  );
}

const signedInBundle = lazyScreens(() => import('./SignedIn'));
const SignedIn = signedInBundle.screen('SignedIn');

/** Preloads what is needed after the sign-in, while the visitor fills in the form. */
function preloadSignedIn(): void {
  for (const loading of [signedInBundle.load(), prepareSignIn()]) loading.catch(logger.info);
}

/** The screens for the current session. The signed-out screens stay visible until those of the rider are loaded. */
function Screens() {
  const isRiderSignedIn = useAppSelector(isSignedIn);
  const [wasSignedInAtStart] = useState(isRiderSignedIn);
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    if (!isRiderSignedIn) return;
    const show = () => setReady(true);
    // If loading fails, the screens themselves show the error.
    signedInBundle.load().then(show, show);
  }, [isRiderSignedIn]);

  const isSignedInShown = isRiderSignedIn && isReady;
  useDoubleTapGuard(isSignedInShown);

  if (isSignedInShown) return <SignedIn />;
  if (isRiderSignedIn && wasSignedInAtStart) return null;
  return (
    <InCurrentLanguage>
      <SignedOutStack />
    </InCurrentLanguage>
  );
}

function Dialogs() {
  const theme = useAppSelector(({ settings }) => settings.theme);
  const texts = {
    ok: I18n.t('client.hyperlinks.alertAffirm'),
    cancel: I18n.t('client.hyperlinks.alertCancel'),
    copyLink: I18n.t('client.components.shareSheet.copyLink'),
    copied: I18n.t('client.components.shareSheet.copied'),
    email: I18n.t('client.components.shareSheet.email'),
    textMessage: I18n.t('client.components.shareSheet.textMessage'),
  };
  return <DialogHost theme={theme} texts={texts} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
