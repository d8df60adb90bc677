import { Linking } from 'react-native';
import { getInitialLink } from './links';

test.each([
  ['brumo://open?route=Club&clubId=1', true],
  ['https://links.example.com/?route=Club&clubId=1', true],
  // Reported by `branch` instead.
  ['https://brumo.app.link/abc?route=Club', false],
  ['brumo://open?link_click_id=1', false],
  // The result of a Facebook sign-in, which must not be logged as an unknown link.
  ['fb000://authorize#access_token=secret', false],
])('%s is a deep link: %s', async (url, isDeepLink) => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(url);
  expect(await getInitialLink()).toBe(isDeepLink ? url : null);
});

test('a link is not lost that brings Brumo to the front after a launch in the background', async () => {
  await jest.isolateModulesAsync(async () => {
    const { appState } = require('./appState') as typeof import('./appState');
    jest.spyOn(appState, 'current').mockReturnValue('background');
    const system = require('react-native') as typeof import('react-native');
    jest.spyOn(system.Linking, 'getInitialURL').mockResolvedValue(null);
    const listen = jest.spyOn(system.Linking, 'addEventListener');
    const links = require('./links') as typeof import('./links');

    listen.mock.calls[0]?.[1]({ url: 'brumo://open?route=Club&clubId=1' });
    expect(await links.getInitialLink()).toBe('brumo://open?route=Club&clubId=1');
  });
});
