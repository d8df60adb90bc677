/** @localServices */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { configService } from '@/core/config/configService';
import { secureStore } from '@/platform/secureStore';
import { localServices } from '../../../test/localServices';
import { HolidayProvider, useHolidayContext } from './HolidayProvider';

jest.mock('@/platform/remoteConfig', () => jest.requireActual('@/platform/remoteConfig.web'));

/**
 * Shows the icon's name as text, so the tests can both read the mode and press it.
 */
function Bell() {
  const { bellIcon, toggle } = useHolidayContext();
  return <Text onPress={toggle}>{bellIcon}</Text>;
}

async function start() {
  render(<Bell />, { wrapper: HolidayProvider });
  // Waits for the configuration that the provider also awaits before it restores the choice.
  await act(() => configService.getResolvedConfig());
}

test('the choice comes back at the next start, but only while the holiday mode is offered', async () => {
  const offer = async (value: string) => {
    await localServices.request('POST ../local/config', { key: 'HOLIDAY_TOGGLE_ENABLED', value });
    // Loads the changed value before the next start reads it.
    await configService.forceFreshConfig();
  };

  await start();
  fireEvent.press(screen.getByText('Bell'));
  screen.getByText('Snowflake');
  // The state is lost with the provider, so the next snowflake must come from the store.
  screen.unmount();

  await offer('true');
  await start();
  screen.getByText('Snowflake');
  screen.unmount();

  await offer('false');
  await start();
  screen.getByText('Bell');
  // Withdrawing the offer hides the choice but doesn't delete it.
  expect(await secureStore.get('holidaySetting')).toBe('holidays');
});
