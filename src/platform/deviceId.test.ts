/*
 * Checks which id wins, a stored one before the system's, and that a failed write neither rejects
 * nor changes the id.
 */
import { getDeviceId } from './deviceId';
import * as deviceInfo from './deviceInfo';
import { keyValueStore } from './keyValueStore';

afterEach(() => jest.restoreAllMocks());

test.each([
  ["the system's own id", null, 'system'],
  ['an id that sessions are already bound to', 'stored', 'stored'],
])('%s identifies the device', async (_, stored, id) => {
  jest.spyOn(deviceInfo, 'getSystemDeviceId').mockResolvedValue('system');
  jest.spyOn(keyValueStore, 'get').mockResolvedValueOnce(stored);
  // The module remembers its id, so each case loads a new copy, which `doMock` gives the objects
  // spied on above.
  await jest.isolateModulesAsync(async () => {
    jest.doMock('./deviceInfo', () => deviceInfo);
    jest.doMock('./keyValueStore', () => ({ keyValueStore }));
    expect(await (require('./deviceId') as typeof import('./deviceId')).getDeviceId()).toBe(id);
  });
});

test('a phone without free space has an id all the same, and stores it once there is some', async () => {
  const storing = jest
    .spyOn(keyValueStore, 'set')
    .mockRejectedValueOnce(new Error('database or disk is full'));
  // The refused write clears the remembered promise but keeps the created id, so the second call
  // stores the same one.
  const id = await getDeviceId();
  expect(await getDeviceId()).toBe(id);
  expect(storing).toHaveBeenLastCalledWith('device:id', id);
  expect(await keyValueStore.get('device:id')).toBe(id);
});
