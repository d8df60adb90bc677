/*
 * Hosts React Navigation for whichever navigator is passed in as children. The container hands its
 * ref to TopLevelNavigation, which also supplies the active screen's name and the action for
 * unhandled back presses. State changes flow through reportScreen to analytics and onNavigate, and
 * actions that no navigator handled end up as warnings in the log.
 */
import { DarkTheme, DefaultTheme, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { Themes } from '@/model/entities';
import { onUnhandledBackPress } from '@/platform/backButton';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { premiumThemeConfigs } from '@/shared/theme/premiumTheme';

const darkTheme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: premiumThemeConfigs.dark.deepBackground },
};
const lightTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: premiumThemeConfigs.light.deepBackground },
};

interface Props {
  themePreference?: Themes;
  /** Called whenever another screen is shown. */
  onNavigate?: () => void;
  /** The navigator for the current session. */
  children: ReactNode;
}

/** The navigation container around both the signed-in and the signed-out navigator. */
export function AppNavigationContainer({ themePreference, onNavigate, children }: Props) {
  const lastScreen = useRef<string>(undefined);

  const reportScreen = (state: NavigationState | undefined) => {
    const screen = state && TopLevelNavigation.getActiveRouteName(state);
    // A state change can leave the same screen active, for instance when only its params change.
    // Comparing with the last name keeps that from counting as another visit.
    if (screen && screen !== lastScreen.current) {
      Analytics.setCurrentScreen(screen);
      Analytics.logEvent(Prefixes.NAVIGATED).to(screen.toLowerCase()).send();
      onNavigate?.();
    }
    lastScreen.current = screen;
  };

  // The arrow hands the call's result to React as the effect's cleanup.
  useEffect(() => onUnhandledBackPress(TopLevelNavigation.goBack), []);

  return (
    <NavigationContainer
      ref={(handle) => TopLevelNavigation.setTopLevelNavigator(handle)}
      theme={themePreference === Themes.dark ? darkTheme : lightTheme}
      onStateChange={reportScreen}
      onUnhandledAction={({ type, payload }) => {
        // Actions such as GO_BACK carry no name, and the text then ends after the type.
        const name = payload && 'name' in payload ? payload.name : '';
        logger.tag('navigation').warn(`No screen for ${type} ${name}`);
      }}
      documentTitle={{ enabled: false }}
    >
      {children}
    </NavigationContainer>
  );
}
