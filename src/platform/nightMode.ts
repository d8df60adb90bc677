import { Appearance, Platform } from 'react-native';

/** Sets the theme of system controls inside the application, such as the date picker. */
export function setDefaultNightMode(isNight: boolean): void {
  // On iOS each control gets its theme as a prop.
  if (Platform.OS === 'android') Appearance.setColorScheme(isNight ? 'dark' : 'light');
}
