/*
 * Changes the language in a mounted app, with the real providers and `RootNavigator`, and checks
 * which screen is in front afterwards. The feed and the profile are mocked, while the language
 * screen and the navigation run as they are.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { InCurrentLanguage, LocalizationProvider } from '@/localization/LocalizationProvider';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { renderInApp } from '../../test/render';
import { AppNavigationContainer } from './AppNavigationContainer';
import { RootNavigator } from './RootNavigator';

/**
 * The text depends on focus: a feed that is mounted beneath another screen reads `The feed,
 * paused`, and the exact match at the end of the test fails for it.
 */
const MockFeed = () => <Text>{useIsFocused() ? 'The feed' : 'The feed, paused'}</Text>;
// The real screens would request data.
jest.mock('@/modules/Feed/FeedScreen', () => ({ FeedScreen: () => <MockFeed /> }));
jest.mock('@/modules/Profile/page/Profile', () => ({ Profile: () => null }));

const open = (name: string, params?: object) =>
  act(async () => {
    TopLevelNavigation.navigate(name, params);
    await jest.advanceTimersByTimeAsync(1_000);
  });

test('after a change of language the feed is in front, whatever was before', async () => {
  renderInApp(
    <LocalizationProvider>
      <AppNavigationContainer>
        <InCurrentLanguage>
          <RootNavigator viewedTutorial />
        </InCurrentLanguage>
      </AppNavigationContainer>
    </LocalizationProvider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  // Leaves the feed's tab and then covers the tabs, so that the feed cannot be in front at the end
  // merely because it was there before.
  await open('Main', { screen: 'MyProfile' });
  await open('LanguagesStg');
  fireEvent.press(screen.getByLabelText('Choose a language, English'));
  fireEvent(screen.getByLabelText('Choose a language'), 'valueChange', 'de');
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  screen.getByText('The feed');
  expect(TopLevelNavigation.getActiveRoute()?.name).toBe('FeedStack');
});
