import { Platform, Share } from 'react-native';
import { share } from './shareSheet';

test.each([
  ['ios', { title: 'Ride', message: 'Look', url: 'https://brumo.example/s/a' }],
  ['android', { title: 'Ride', message: 'Look https://brumo.example/s/a' }],
] as const)('on %s the link goes along', async (system, content) => {
  jest.replaceProperty(Platform, 'OS', system);
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  await share({ title: 'Ride', message: 'Look', url: 'https://brumo.example/s/a' });
  expect(sheet.mock.lastCall?.[0]).toEqual(content);
});

test.each([
  [{ action: Share.dismissedAction }, undefined],
  [{ action: Share.sharedAction }, { target: '' }],
  [
    { action: Share.sharedAction, activityType: 'com.apple.UIKit.activity.Mail' },
    { target: 'com.apple.UIKit.activity.Mail' },
  ],
])('a sheet that ends with %j gives %j', async (result, shared) => {
  jest.spyOn(Share, 'share').mockResolvedValue(result);
  expect(await share({ message: 'Look' })).toEqual(shared);
});
