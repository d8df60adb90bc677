import { useEffect, useLayoutEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { setCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import { InCurrentLanguage } from '@/localization/LocalizationProvider';
import { Themes } from '@/model/entities';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { SignedOutStack } from '@/navigation/SignedOutStack';
import { DialogHost } from '@/platform/dialogs/DialogHost';
import { setDefaultNightMode } from '@/platform/nightMode';
import { CenteredXY } from '@/shared/components/layout';
import { ThemedActivityIndicator } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { NotificationBar } from '@/shared/notificationBar/NotificationBar';
import { WhitePortal } from '@/shared/portals/WhitePortal';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { DynamicLinks } from './DynamicLinks';
import { isSignedIn } from './sessionGate';
import { startUp } from './startUp';

/** What runs around the screens for as long as the application does, and the choice between the two navigators. */
export function Boot() {
  const store = useAppStore();
  const hasRider = useAppSelector(isSignedIn);
  const isAuthenticated = useAppSelector(({ auth }) => auth.isAuthenticated);
  const theme = useAppSelector(({ settings }) => settings.theme);

  // Before any other effect: screens send their first requests in theirs.
  useLayoutEffect(() => startUp(store), [store]);
  useEffect(() => setDefaultNightMode(theme === Themes.dark), [theme]);
  useEffect(() => {
    // The screens of the last rider are closed by now, and have sent what they still had to.
    if (!isAuthenticated) setCurrentUserId();
  }, [isAuthenticated]);

  return (
    <BrumoThemeProvider>
      <ThemedBackground>
        {/* The visitors' screens are dark in both themes. */}
        <StatusBar barStyle={hasRider && theme !== Themes.dark ? 'dark-content' : 'light-content'} />
        <DynamicLinks />
        <AppNavigationContainer themePreference={theme}>
          {hasRider ? (
            <RidersScreens />
          ) : (
            <InCurrentLanguage>
              <SignedOutStack />
            </InCurrentLanguage>
          )}
        </AppNavigationContainer>
        <WhitePortal name="root-level" />
        <NotificationBar />
        <InCurrentLanguage>
          <Dialogs />
        </InCurrentLanguage>
      </ThemedBackground>
    </BrumoThemeProvider>
  );
}

/** Loads what riders need. React's own way to do so would keep them waiting for 300 ms at least. */
function RidersScreens() {
  const [loaded, setLoaded] = useState<typeof import('./forRiders')>();
  useEffect(() => {
    import('./forRiders').then(setLoaded, (error) =>
      setLoaded(() => {
        throw error;
      }),
    );
  }, []);
  return loaded ? <loaded.SignedIn /> : <Loading />;
}

/** Only a slow connection is worth a word. */
function Loading() {
  const [isSlow, setIsSlow] = useState(false);
  useTimeout(() => setIsSlow(true), 500);
  return (
    isSlow && (
      <CenteredXY>
        <ThemedActivityIndicator size="large" />
      </CenteredXY>
    )
  );
}

function Dialogs() {
  const theme = useAppSelector(({ settings }) => settings.theme);
  const texts = {
    ok: I18n.t('client.hyperlinks.alertAffirm'),
    cancel: I18n.t('client.hyperlinks.alertCancel'),
  };
  return <DialogHost theme={theme} texts={texts} />;
}
