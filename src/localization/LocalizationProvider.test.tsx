import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setAcceptLanguage } from '@/api/acceptLanguage';
import { http } from '@/api/http';
import { logger } from '@/core/logger';
import { findBestLanguage } from '@/platform/locale';
import { transport } from '@/platform/transport';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { I18n } from '.';
import { InCurrentLanguage, LocalizationProvider, useLocalization } from './LocalizationProvider';

jest.mock('@/platform/locale');
// French is quick to come, Dutch takes a second.
jest.mock('./languages', () => {
  const { languages } = jest.requireActual('./languages');
  const fetched = (cancel: string, ms: number) => ({
    isRTL: false,
    language: () =>
      new Promise((done) =>
        setTimeout(done, ms, { texts: { client: { hyperlinks: { alertCancel: cancel } } } }),
      ),
  });
  return { languages: { ...languages, fr: fetched('Annuler', 0), nl: fetched('Annuleren', 1_000) } };
});

const STORED = 'locale:userLocale';
const FRENCH = '{"languageTag":"fr","isRTL":false}';
const device = jest.mocked(findBestLanguage);
const logEvent = jest.spyOn(usageAnalytics, 'logEvent');

function Screen() {
  const { setLocale } = useLocalization();
  return (
    <>
      {['en', 'nl', 'xx'].map((tag) => (
        <Text key={tag} onPress={() => setLocale(tag)}>
          {tag}
        </Text>
      ))}
      <Text onPress={() => setLocale('nl', () => false)}>nl later</Text>
      <InCurrentLanguage>
        <Button />
      </InCurrentLanguage>
    </>
  );
}

const Button = () => <Text>{I18n.t('client.hyperlinks.alertCancel')}</Text>;

async function start() {
  render(<Screen />, { wrapper: LocalizationProvider });
  await act(() => jest.advanceTimersByTimeAsync(1));
}

async function sentLanguage() {
  const sent = jest.spyOn(transport, 'send').mockResolvedValueOnce({ status: 200, headers: {}, text: '' });
  await http.get('/');
  return sent.mock.lastCall?.[0].headers.get('accept-language');
}

beforeEach(async () => {
  await AsyncStorage.clear();
  I18n.setLocale('en');
  setAcceptLanguage('');
  device.mockReset();
  logEvent.mockClear();
});

test('a device without a supported language starts in English', async () => {
  const error = jest.spyOn(logger, 'error').mockReturnValueOnce();
  await start();
  screen.getByText('Cancel');
  expect(error).toHaveBeenCalledTimes(1);
  expect(await AsyncStorage.getItem(STORED)).toBeNull();
  expect(await sentLanguage()).toBeNull();
});

test("the rider's choice comes before the device's language, and is sent to the server", async () => {
  await AsyncStorage.setItem(STORED, FRENCH);
  device.mockReturnValue({ languageTag: 'nl', isRTL: false });
  await start();
  screen.getByText('Annuler');
  expect(await sentLanguage()).toBe('fr');
  expect(logEvent.mock.calls).toEqual([['localization_saveLocale', { languageTag: 'fr', isRTL: false }]]);
});

test('the latest choice counts, even if the texts of an earlier one are loaded after it', async () => {
  await AsyncStorage.setItem(STORED, FRENCH);
  await start();
  for (const tag of ['nl', 'en', 'xx']) fireEvent.press(screen.getByText(tag));
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  screen.getByText('Cancel');
  fireEvent.press(screen.getByText('nl'));
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  screen.getByText('Annuleren');
  expect(await AsyncStorage.getItem(STORED)).toBe('{"languageTag":"nl","isRTL":false}');
});

test('a language that must not be shown yet is there at the next start', async () => {
  await AsyncStorage.setItem(STORED, FRENCH);
  await start();
  fireEvent.press(screen.getByText('nl later'));
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  screen.getByText('Annuler');
  screen.unmount();
  await start();
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  screen.getByText('Annuleren');
});
