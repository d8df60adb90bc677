import { I18nManager } from 'react-native';
import { getDeviceLanguages } from './deviceLanguages';

interface Language {
  readonly languageTag: string;
  readonly isRTL: boolean;
}

/** The first language of the rider's device that is among the supported tags. */
export function findBestLanguage(supported: readonly string[]): Language | undefined {
  for (const { languageTag, languageCode, isRTL } of getDeviceLanguages()) {
    const tag =
      supported.find((candidate) => candidate === languageTag) ??
      supported.find((candidate) => candidate.split('-')[0] === languageCode);
    if (tag) return { languageTag: tag, isRTL };
  }
  return undefined;
}

/**
 * Sets the layout direction, whatever the device's own language. On phones this takes effect after a restart.
 */
export function forceTextDirection(isRTL: boolean): void {
  I18nManager.allowRTL(isRTL);
  I18nManager.forceRTL(isRTL);
}
