import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { networkState } from './networkState';

test('a phone that has not looked for its connection yet counts as connected, and is told as such once', () => {
  let tell = (_state: NetInfoState) => {};
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
  const heard: boolean[] = [];
  networkState.subscribe((isConnected) => heard.push(isConnected));
  for (const [type, isConnected] of [
    ['unknown', false],
    ['cellular', true],
    ['none', false],
    ['wifi', true],
  ] as const)
    tell({ type, isConnected } as NetInfoState);
  expect(heard).toEqual([true, false, true]);
});
