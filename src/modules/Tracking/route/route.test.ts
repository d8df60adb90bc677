/** @localServices */
import { http } from '@/api/http';
import * as matching from '@/api/mapMatching';
import { configService } from '@/core/config/configService';
import { logger } from '@/core/logger';
import { decodePolyline } from '@/model/polyline';
import type { LocationFix } from '@/model/records';
import { cleanup } from './cleanup';
import { finishRoute } from './finishRoute';
import { genStaticImage } from './staticImage';

// Also undoes the changed image limit, so each case of the last table starts from the real
// configuration.
afterEach(() => jest.restoreAllMocks());

/** Four metres to the north. */
const STEP = 4.0001 / 111_194.93;

/**
 * A step is slightly longer than 4 m, so that a single one passes the minimum distance despite
 * rounding errors.
 */
const at = (seconds: number, steps: number): LocationFix => ({
  timestamp: seconds * 1_000,
  coords: { latitude: 43 + steps * STEP, longitude: 14, altitude: 7 },
});

// Seconds and steps of four metres, and the indices of the positions that remain.
test.each<[string, [number, number][], number[]]>([
  ['nothing', [], []],
  ['one position', [[0, 0]], [0]],
  [
    'a position that comes slightly too early',
    [
      [0, 0],
      [2.999, 9],
    ],
    [0],
  ],
  [
    'a position that is just late and far enough',
    [
      [0, 0],
      [3, 1],
    ],
    [0, 1],
  ],
  [
    'a standing bike',
    [
      [0, 0],
      [5, 0.1],
      [10, -0.1],
    ],
    [0],
  ],
  [
    'a slow drift that adds up',
    [
      [0, 0],
      [4, 0.4],
      [8, 0.8],
      [12, 1.2],
      [16, 1.6],
    ],
    [0, 3],
  ],
])('cleaning %s', (_, positions, remaining) => {
  const fixes = positions.map(([seconds, steps]) => at(seconds, steps));
  // Compares times, because cleaning rounds the coordinates. In the slow drift, 0.8 steps are 3.2
  // m and dropped, 1.2 steps are 4.8 m and kept; 1.6 steps are then only 1.6 m from the last kept
  // position.
  expect(cleanup(fixes).map(({ timestamp }) => timestamp)).toEqual(
    remaining.map((index) => fixes[index]?.timestamp),
  );
});

test('a ride is matched to roads, a hundred positions at a time; pieces that fail stay as they were recorded', async () => {
  // Along the main road of the island's main town.
  const town = { latitude: 43.1905, longitude: 14.5655 };
  // Positions are 5 s and 8 m apart, so cleaning keeps all 101 and they make two pieces, of 100
  // and 1.
  const fixes = Array.from({ length: 101 }, (_, index) => ({
    timestamp: index * 5_000,
    coords: { latitude: town.latitude + index * 2 * STEP, longitude: town.longitude, altitude: 7 },
  }));
  const request = jest.spyOn(matching, 'matchToRoads');
  const route = await finishRoute(fixes);
  // The second piece has a single position, which is returned without a request.
  expect(request.mock.calls.map(([positions]) => positions.length)).toEqual([100]);
  // Matched positions have only a latitude and a longitude, so the missing altitude proves that
  // the first piece was replaced.
  expect(route[0]?.coords).not.toHaveProperty('altitude');
  expect(route.at(-1)).toEqual(cleanup(fixes).at(-1));

  const logged = jest.spyOn(logger, 'error').mockImplementation(() => {});
  // Rejects only the next call, which is the single request of the second run.
  request.mockRejectedValueOnce(new Error('No connection'));
  expect(await finishRoute(fixes)).toEqual(cleanup(fixes));
  expect(logged).toHaveBeenCalled();
});

test('a long ride is matched with a few parallel requests, and only for as long as its rider has to wait', async () => {
  // Makes 50 pieces. At one request of 2 s for each, four at a time, they would take 26 s, well
  // beyond the limit of 12 s.
  const fixes = Array.from({ length: 5_000 }, (_, index) => at(index * 5, index * 2));
  let [pending, maxPending] = [0, 0];
  // Replaces the HTTP call below `matchToRoads`, so the test also covers that the abort signal
  // reaches the request.
  const request = jest.spyOn(http, 'get').mockImplementation(async (_, { signal } = {}) => {
    pending += 1;
    maxPending = Math.max(maxPending, pending);
    let end = () => {};
    await new Promise<void>((resolve) => {
      end = () => resolve();
      setTimeout(end, 2_000);
      signal?.addEventListener('abort', end);
    });
    signal?.removeEventListener('abort', end);
    pending -= 1;
    if (signal?.aborted) throw new Error('canceled');
    return { status: 200, data: {} };
  });
  // Has to come before `finishRoute`, whose timeout would otherwise run on the real clock.
  jest.useFakeTimers();
  const finished = finishRoute(fixes);
  await jest.advanceTimersByTimeAsync(13_000);
  expect(await finished).toEqual(cleanup(fixes));
  const requestCount = request.mock.calls.length;
  // Another minute would reveal requests that are still started or left open after the route was
  // returned.
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect([pending, request.mock.calls.length]).toEqual([0, requestCount]);
  expect(maxPending).toBeGreaterThan(1);
  expect(maxPending).toBeLessThan(7);
  request.mockRestore();
});

test('a piece of a ride without roads nearby stays as it was recorded', async () => {
  // Cleaned beforehand, since the result has rounded coordinates.
  const atSea = cleanup(Array.from({ length: 5 }, (_, index) => at(index * 5, index * 2)));
  const request = jest.spyOn(matching, 'matchToRoads').mockClear();
  expect(await finishRoute(atSea)).toEqual(atSea);
  // A failed request would also leave the piece unchanged. The empty list shows that the service
  // did answer.
  expect(await request.mock.results[0]?.value).toEqual([]);
});

test.each([
  [0, 7_800, 0],
  [1, 7_800, 1],
  [5, 7_800, 5],
  [20_000, 7_800, 1_250],
  [1, 50, 0],
  [43_200, 50, 0],
])('the map image of %d positions in %d characters shows %d of them', (positions, limit, shown) => {
  // 20,000 positions are halved to 10,000, 5,000 and 2,500. The first three counts are too many
  // even at two characters each, the address for 2,500 is still too long, and 1,250 fit. With a
  // limit of 50, not even one position fits and the address is empty.
  const config = { ...configService.unsafeConfig(), STATIC_IMAGE_MAX_LENGTH: limit };
  jest.spyOn(configService, 'unsafeConfig').mockReturnValue(config);
  const fixes = Array.from({ length: positions }, (_, index) => at(index, index * 3));
  const url = genStaticImage(fixes);
  expect(url.length).toBeLessThan(limit);
  const [, path = ''] = /path\+e6b839\((.*?)\)\/auto\/500x300@2x\?/.exec(url) ?? [];
  expect(decodePolyline(decodeURIComponent(path))).toHaveLength(shown);
});
