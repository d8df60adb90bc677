import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { networkState } from './networkState';

test('a phone that has not checked its connection yet counts as connected, which is reported once', () => {
  let notify = (_state: NetInfoState) => {};
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    notify = listener;
    return () => {};
  });
  const reported: boolean[] = [];
  networkState.subscribe((isConnected) => reported.push(isConnected));
  for (const [type, isConnected] of [
    ['unknown', false],
    ['cellular', true],
    ['none', false],
    ['wifi', true],
  ] as const)
    notify({ type, isConnected } as NetInfoState);
  expect(reported).toEqual([true, false, true]);
});
