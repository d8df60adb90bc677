import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { setCurrentUserId } from '@/core/currentUserId';
import { I18n } from '@/localization';
import { InCurrentLanguage } from '@/localization/LocalizationProvider';
import { Themes } from '@/model/entities';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { SignedOutStack } from '@/navigation/SignedOutStack';
import { DialogHost } from '@/platform/dialogs/DialogHost';
import { setDefaultNightMode } from '@/platform/nightMode';
import { NotificationBar } from '@/shared/notificationBar/NotificationBar';
import { WhitePortal } from '@/shared/portals/WhitePortal';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';
import { ToastHost } from '@/shared/toasts/ToastHost';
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

  // Before a rider's screens, which send their first requests as soon as they are drawn: these load meanwhile.
  useEffect(() => startUp(store), [store]);
  useEffect(() => setDefaultNightMode(theme === Themes.dark), [theme]);
  useEffect(() => {
    // The screens of the last rider are closed by now, and have sent what they still had to.
    if (!isAuthenticated) setCurrentUserId();
  }, [isAuthenticated]);

  return (
    <BrumoThemeProvider>
      <View style={styles.screen}>
        {/* The visitors' screens are dark in both themes. */}
        <StatusBar barStyle={hasRider && theme !== Themes.dark ? 'dark-content' : 'light-content'} />
        <DynamicLinks />
        <AppNavigationContainer themePreference={theme}>
          <Screens />
        </AppNavigationContainer>
        <WhitePortal name="root-level" />
        <NotificationBar />
        <ToastHost />
        <InCurrentLanguage>
          <Dialogs />
        </InCurrentLanguage>
      </View>
    </BrumoThemeProvider>
  );
}

/** The screens that fit the session. Until a rider's are loaded, what was there before stays to be seen. */
function Screens() {
  const hasRider = useAppSelector(isSignedIn);
  const [isReturning] = useState(hasRider);
  // React's own `lazy` would keep riders waiting for 300 ms at least.
  const [forRiders, setForRiders] = useState<typeof import('./forRiders')>();
  useEffect(() => {
    if (!hasRider) return;
    import('./forRiders').then(setForRiders, (error) =>
      setForRiders(() => {
        throw error;
      }),
    );
  }, [hasRider]);

  if (hasRider && forRiders) return <forRiders.SignedIn />;
  if (hasRider && isReturning) return null;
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
  };
  return <DialogHost theme={theme} texts={texts} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
