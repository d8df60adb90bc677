import type * as Languages from './deviceLanguages';

const RTL_LANGUAGES = ['ar', 'fa', 'he', 'ur'];

/**
 * Not the package that phones use: it also determines each language's number format, which would delay the
 * first screen by a tenth of a second.
 */
export const getDeviceLanguages: typeof Languages.getDeviceLanguages = () =>
  navigator.languages.map((languageTag) => {
    const [languageCode = ''] = languageTag.split('-');
    return { languageTag, languageCode, isRTL: RTL_LANGUAGES.includes(languageCode) };
  });
