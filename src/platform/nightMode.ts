import { Appearance, Platform } from 'react-native';

/** Makes what the system draws inside the application, such as its date picker, dark or light. */
export function setDefaultNightMode(isNight: boolean): void {
  // iOS gets the theme with each of its controls.
  if (Platform.OS === 'android') Appearance.setColorScheme(isNight ? 'dark' : 'light');
}
