import { Linking } from 'react-native';

/** Opens what the system lets riders set for Brumo, such as permissions. Rejects where that is not possible. */
export const openSettings = (): Promise<void> => Linking.openSettings();

/** One of Android's own pages. */
export const openAndroidSettings = (
  page: 'BATTERY_SAVER_SETTINGS' | 'IGNORE_BATTERY_OPTIMIZATION_SETTINGS',
): Promise<void> => Linking.sendIntent(`android.settings.${page}`);
