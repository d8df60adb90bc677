import { getDeviceId } from './deviceId';
import { keyValueStore } from './keyValueStore';

test('a phone without free space has an id all the same, and stores it once there is some', async () => {
  const storing = jest
    .spyOn(keyValueStore, 'set')
    .mockRejectedValueOnce(new Error('database or disk is full'));
  const id = await getDeviceId();
  expect(await getDeviceId()).toBe(id);
  expect(storing).toHaveBeenLastCalledWith('device:id', id);
  expect(await keyValueStore.get('device:id')).toBe(id);
});
