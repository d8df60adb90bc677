import { Linking } from 'react-native';

/** Opens the system's settings for Brumo, such as its permissions. Rejects where that isn't possible. */
export const openSettings = (): Promise<void> => Linking.openSettings();

/** Opens one of Android's settings pages. */
export const openAndroidSettings = (
  page: 'BATTERY_SAVER_SETTINGS' | 'IGNORE_BATTERY_OPTIMIZATION_SETTINGS',
): Promise<void> => Linking.sendIntent(`android.settings.${page}`);
