import { getLocales } from 'expo-localization';

interface DeviceLanguage {
  /** As in "pt-BR". */
  readonly languageTag: string;
  /** As in "pt". */
  readonly languageCode: string | null;
  readonly isRTL: boolean;
}

/** The languages that the rider set on the device, the first choice first. */
export const getDeviceLanguages = (): readonly DeviceLanguage[] =>
  getLocales().map(({ languageTag, languageCode, textDirection }) => ({
    languageTag,
    languageCode,
    isRTL: textDirection === 'rtl',
  }));
