/*
 * Puts the signed-out routes into a RouteStack under two themes, one for the app's components and
 * one for React Navigation. No initial route is passed on, so the stack starts at the table's
 * first entry, Landing.
 */
import { DarkTheme, ThemeProvider } from '@react-navigation/native';
import { I18n } from '@/localization';
import type { SignedOutParams } from '@/shared/navigation/routeParams';
import { DarkPremiumThemeProvider } from '@/shared/theme/premiumTheme';
import { RouteStack, type StackRoutes } from './RouteStack';
import * as screens from './signedOutScreens';

/**
 * Titles are functions, so each text is looked up when the stack works out a screen's options and
 * not when the module loads.
 */
const routes: StackRoutes<SignedOutParams> = {
  Landing: { screen: screens.Landing, options: { headerShown: false } },
  Login: { screen: screens.Login, title: () => I18n.t('client.auth.login.header') },
  RegisterEmail: { screen: screens.SignupEmail, title: () => I18n.t('client.auth.signup.header') },
  RegisterFacebook: { screen: screens.SignupFacebook, title: () => I18n.t('client.auth.signup.header') },
  ForgotPassword: { screen: screens.Forgot, title: () => I18n.t('client.auth.forgot.header') },
  Legal: { screen: screens.LegalScreen, title: () => I18n.t('client.legalPage.title') },
  Privacy: { screen: screens.PrivacyScreen, title: () => I18n.t('client.privacyPage.title') },
};

/** A transparent background: the page's loading logo stays visible until the first screen covers it. */
const transparentTheme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: 'transparent' } };

/** The signed-out screens. They are dark, whatever theme the last rider had set. */
export function SignedOutStack() {
  // RouteStack reads `dark` from the navigation theme, and the value taken over from DarkTheme
  // gives the status bar its light style.
  return (
    <DarkPremiumThemeProvider>
      <ThemeProvider value={transparentTheme}>
        <RouteStack routes={routes} />
      </ThemeProvider>
    </DarkPremiumThemeProvider>
  );
}
