import { defineTask } from 'expo-task-manager';
import { backgroundLocation } from './backgroundLocation';

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));

test('an altitude that an iPhone does not know is null', async () => {
  const altitudes: unknown[] = [];
  backgroundLocation.onPositions((fixes) => altitudes.push(...fixes.map(({ coords }) => coords.altitude)));
  const reported = [
    [520, 4],
    [0, 0],
    [0, -1],
    [-3, 8],
  ];
  const locations = reported.map(([altitude, altitudeAccuracy]) => ({
    coords: { altitude, altitudeAccuracy },
  }));
  const [[, run] = []] = jest.mocked(defineTask).mock.calls;
  const end = run?.({ data: { locations }, error: null, executionInfo: { eventId: '', taskName: '' } });
  expect(altitudes).toEqual([520, null, null, -3]);
  // The package can crash when a task ends.
  await expect(Promise.race([end, Promise.resolve('running')])).resolves.toBe('running');
});
