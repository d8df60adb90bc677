/*
 * Turns short lists of journal entries into rides and compares status, stretches, positions and
 * distance with expected values. Each table row passes through `insertEntry`, `replay` and
 * `applyAutoPause`, with times given in minutes, so no real clock takes part. The last test calls
 * `replay` directly and checks duration and distance against sums worked out by hand.
 */
import type { LocationFix } from '@/model/records';
import { getDuration, getMetrics } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import { applyAutoPause, insertEntry, type RideEntry, replay } from './ride';

/**
 * An automatic pause falls due three minutes after the latest position or start: with the last
 * position at minute 2, the stretch ends at 5.
 */
const MINUTE = 60_000;
const on = (minute: number): RideEntry => ({ started: minute * MINUTE, riderId: 'ada' });
const off = (minute: number): RideEntry => ({ paused: minute * MINUTE });
/** A minute of riding covers a hundredth of a degree. */
const at = (minute: number): LocationFix => ({
  timestamp: minute * MINUTE,
  coords: { latitude: 43 + minute / 100, longitude: 14 },
});

const { NONE, TRACKING, PAUSED, AUTO_PAUSED } = TrackingStatus;

// The entries, the minute at which the ride is read, and then its status, stretches and positions.
test.each<[string, RideEntry[], number, TrackingStatus, string, number[]]>([
  ['nothing', [], 9, NONE, '', []],
  ['positions without a ride', [at(1), at(2)], 9, NONE, '', []],
  ['a ride', [on(0), at(1), at(2)], 3, TRACKING, '0-', [1, 2]],
  ['three minutes without a position', [on(0), at(1), at(2)], 5, TRACKING, '0-', [1, 2]],
  ['a little more', [on(0), at(1), at(2)], 5.1, AUTO_PAUSED, '0-5 auto', [1, 2]],
  ['a whole night', [on(0), at(1), at(2)], 600, AUTO_PAUSED, '0-5 auto', [1, 2]],
  ['no position at all', [on(0)], 4, AUTO_PAUSED, '0-3 auto', []],
  [
    'riding on after an automatic pause',
    [on(0), at(1), at(9), at(10)],
    10,
    TRACKING,
    '0-4 auto, 9-',
    [1, 9, 10],
  ],
  [
    'two automatic pauses',
    [on(0), at(1), at(9), at(20)],
    30,
    AUTO_PAUSED,
    '0-4 auto, 9-12 auto, 20-23 auto',
    [1, 9, 20],
  ],
  ['a pause', [on(0), at(1), off(2)], 60, PAUSED, '0-2 manual', [1]],
  ['a pause during an automatic pause', [on(0), at(1), off(7)], 8, PAUSED, '0-4 auto, 7-7 manual', [1]],
  ['a second pause', [on(0), at(1), off(2), off(3)], 8, PAUSED, '0-2 manual', [1]],
  ['a pause without a ride', [off(1)], 2, NONE, '', []],
  ['a position during a pause', [on(0), at(1), off(2), at(3)], 4, PAUSED, '0-2 manual', [1]],
  [
    'riding on after a pause',
    [on(0), at(1), off(2), on(60), at(61)],
    62,
    TRACKING,
    '0-2 manual, 60-',
    [1, 61],
  ],
  ['a second start', [on(0), at(1), on(2)], 3, TRACKING, '0-', [1]],
  ['the same position twice', [on(0), at(1), at(1)], 3, TRACKING, '0-', [1]],
  ['positions in any order', [on(0), at(1), at(9), at(4), at(6)], 9, TRACKING, '0-', [1, 4, 6, 9]],
  ['a position that comes after the pause', [on(0), at(1), off(3), at(2)], 9, PAUSED, '0-3 manual', [1, 2]],
  ['a position from before the start', [on(5), at(4), at(6)], 7, TRACKING, '5-', [4, 6]],
])('%s', (_, journal, now, status, stretches, positions) => {
  const entries: RideEntry[] = [];
  // Entries go in as they arrive. A position for minute 2 that follows a pause at 3 is moved
  // before it; otherwise `replay` would drop it as part of the pause.
  for (const entry of journal) insertEntry(entries, entry);
  // `replay` only gets as far as the last entry, so a later automatic pause needs the time of
  // reading. At exactly minute 5 the ride still runs; at 5.1 it has paused, as of 5.
  const ride = applyAutoPause(replay(entries), now * MINUTE);
  expect(ride.status).toBe(status);
  expect(
    ride.timings
      .map(({ start, end, end_reason = '' }) =>
        `${start / MINUTE}-${end === undefined ? '' : end / MINUTE} ${end_reason}`.trim(),
      )
      .join(', '),
  ).toBe(stretches);
  expect(ride.fixes.map(({ timestamp }) => timestamp / MINUTE)).toEqual(positions);
  // The live figures have to match those of the finished ride.
  expect(ride.distance).toBeCloseTo(getMetrics(ride.fixes, ride.timings).distance, 6);
});

test('pauses count neither for the duration nor for the distance', () => {
  // Without `insertEntry`, these have to be listed in order. The stretches are 0-2, 60-64 and
  // 70-71.
  const ride = replay([on(0), at(0), at(2), off(2), on(60), at(60), at(61), at(70), at(71), off(71)]);
  // The 4 includes the three minutes of waiting after the position at 61, which add time but no
  // distance.
  expect(getDuration(ride.timings)).toBe((2 + 4 + 1) * MINUTE);
  const metresPerMinute = 1_111.95;
  expect(ride.distance / metresPerMinute).toBeCloseTo(2 + 1 + 1, 3);
});
