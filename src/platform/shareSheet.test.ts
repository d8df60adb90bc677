import { Platform, Share } from 'react-native';
import { share } from './shareSheet';

test.each([
  ['ios', { title: 'Ride', message: 'Look', url: 'https://brumo.example/s/a' }],
  ['android', { title: 'Ride', message: 'Look https://brumo.example/s/a' }],
] as const)('on %s the link goes along', async (system, content) => {
  jest.replaceProperty(Platform, 'OS', system);
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.dismissedAction });
  expect(await share({ title: 'Ride', message: 'Look', url: 'https://brumo.example/s/a' })).toBe('dismissed');
  expect(sheet.mock.lastCall?.[0]).toEqual(content);
});
