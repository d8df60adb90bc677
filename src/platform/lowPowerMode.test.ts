/*
 * Checks that the hook's warning follows a change made while the application was in the
 * background.
 */
import { act, renderHook } from '@testing-library/react-native';
import { isLowPowerModeEnabledAsync } from 'expo-battery';
import { mockAppState } from '../../test/mockAppState';
import { useLowPowerMode } from './lowPowerMode';

jest.mock('expo-battery', () => ({
  // This listener never reports anything, so the new value can only come from asking again on
  // return.
  addLowPowerModeListener: () => ({ remove() {} }),
  isLowPowerModeEnabledAsync: jest.fn(async () => true),
}));

test('who comes back from the settings, where they have switched it off, is no longer warned', async () => {
  const setState = mockAppState();
  const { result } = renderHook(useLowPowerMode);
  // Gives the first answer time to reach the hook's state.
  await act(async () => {});
  expect(result.current).toBe(true);
  setState('background');
  jest.mocked(isLowPowerModeEnabledAsync).mockResolvedValue(false);
  setState('active');
  await act(async () => {});
  expect(result.current).toBe(false);
});
