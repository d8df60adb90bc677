import { Linking } from 'react-native';
import { getInitialLink } from './links';

test.each([
  ['brumo://open?route=Club&clubId=1', true],
  ['https://links.example.com/?route=Club&clubId=1', true],
  // Reported by `branch` instead.
  ['https://brumo.app.link/abc?route=Club', false],
  ['brumo://open?link_click_id=1', false],
  // The answer of a Facebook sign-in: nobody may log it as an unknown link.
  ['fb000://authorize#access_token=secret', false],
])('%s is a link of ours: %s', async (url, isOurs) => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(url);
  expect(await getInitialLink()).toBe(isOurs ? url : null);
});
