import type * as Languages from './deviceLanguages';

const WRITTEN_FROM_THE_RIGHT = ['ar', 'fa', 'he', 'ur'];

/** The package also asks how each language writes numbers, for which the first screen would wait a tenth of a second. */
export const getDeviceLanguages: typeof Languages.getDeviceLanguages = () =>
  navigator.languages.map((languageTag) => {
    const [languageCode = ''] = languageTag.split('-');
    return { languageTag, languageCode, isRTL: WRITTEN_FROM_THE_RIGHT.includes(languageCode) };
  });
