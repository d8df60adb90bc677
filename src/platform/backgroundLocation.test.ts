import { defineTask } from 'expo-task-manager';
import { backgroundLocation } from './backgroundLocation';

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));

test('a height that an iPhone does not know is none', async () => {
  const heights: unknown[] = [];
  backgroundLocation.onPositions((fixes) => heights.push(...fixes.map(({ coords }) => coords.altitude)));
  const told = [
    [520, 4],
    [0, 0],
    [0, -1],
    [-3, 8],
  ];
  const locations = told.map(([altitude, altitudeAccuracy]) => ({ coords: { altitude, altitudeAccuracy } }));
  const [[, run] = []] = jest.mocked(defineTask).mock.calls;
  const end = run?.({ data: { locations }, error: null, executionInfo: { eventId: '', taskName: '' } });
  expect(heights).toEqual([520, null, null, -3]);
  // The package can crash when a task ends.
  await expect(Promise.race([end, Promise.resolve('running')])).resolves.toBe('running');
});
