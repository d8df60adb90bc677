import { act } from '@testing-library/react-native';
import { AppNavigationContainer } from '@/navigation/AppNavigationContainer';
import { RootNavigator } from '@/navigation/RootNavigator';
import { TopLevelNavigation } from '@/shared/navigation/TopLevelNavigation';
import { renderInApp } from '../../test/render';
import { openLinkedScreen } from './openLinkedScreen';

// They would request data.
jest.mock('@/modules/Feed/FeedScreen', () => ({ FeedScreen: () => null }));
jest.mock('@/modules/Reports/ReportScreen', () => ({ ReportScreen: () => null }));

test('a link that comes during a report closes its form', async () => {
  const { store } = renderInApp(
    <AppNavigationContainer>
      <RootNavigator />
    </AppNavigationContainer>,
  );
  const current = () => TopLevelNavigation.getActiveRoute()?.name;
  await act(async () => TopLevelNavigation.navigate('Report', {}));
  await act(async () => openLinkedScreen(store, { name: 'Privacy', params: {} }));
  expect(current()).toBe('Privacy');
  await act(async () => void TopLevelNavigation.goBack());
  expect(current()).toBe('FeedStack');
});
