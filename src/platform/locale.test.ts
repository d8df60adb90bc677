/*
 * Checks which supported language is chosen for the languages of a simulated device, in their
 * order.
 */
import * as Localization from 'expo-localization';
import { findBestLanguage } from './locale';

jest.mock('expo-localization');

const device = (...tags: string[]) =>
  jest.mocked(Localization.getLocales).mockReturnValue(
    tags.map((languageTag) => ({
      languageTag,
      languageCode: languageTag.split('-')[0],
      textDirection: languageTag.startsWith('ar') ? 'rtl' : 'ltr',
    })) as ReturnType<typeof Localization.getLocales>,
  );

// No device tag is supported exactly, so the language code decides: "ja" finds nothing and is
// passed over, "pt-BR" gets "pt".
test.each([
  [['de-AT', 'en-GB'], { languageTag: 'de', isRTL: false }],
  [['ja-JP', 'pt-BR'], { languageTag: 'pt', isRTL: false }],
  [['ar-EG'], { languageTag: 'ar', isRTL: true }],
  [['ja-JP'], undefined],
])('a device in %j gets %j', (tags, best) => {
  device(...tags);
  expect(findBestLanguage(['ar', 'de', 'en', 'pt'])).toEqual(best);
});
