/*
 * The first test lets a ride of 40,000 positions grow by another 1,000, and checks how rarely the
 * simplified part is rebuilt and how closely it follows the road; the second checks that another
 * ride takes over nothing.
 */
import { metresBetween } from '@/model/distance';
import type { LocationFix } from '@/model/records';
import { drawRoute } from './liveRoute';

/** A winding road with a position every 30 metres. */
const fixAt = (index: number): LocationFix => ({
  coords: { latitude: 43 + Math.sin(index / 40) / 100, longitude: 14 + index * 0.0003 },
  timestamp: index * 2_000,
});

test('a new position redraws only a short part of a long ride, and no bend gets lost', () => {
  const fixes = Array.from({ length: 40_000 }, (_, index) => fixAt(index));
  let route = drawRoute(fixes);
  let redraws = 0;
  for (let index = fixes.length; index < 41_000; index++) {
    // The same array has to grow, since `drawRoute` starts from nothing when it gets another one.
    fixes.push(fixAt(index));
    const next = drawRoute(fixes, route);
    if (next.pastLine !== route.pastLine) redraws += 1;
    expect(next.count - next.pastCount).toBeLessThan(1_000);
    route = next;
  }
  // `pastCount` begins at 39,500 and moves on at 40,500 and at 41,000 positions, when 1,000 are
  // unsimplified.
  expect(redraws).toBe(2);
  expect(route.past.length).toBeLessThan(fixes.length / 3);

  // The line passes close to the positions that it leaves out.
  let end = 0;
  let detour = 0;
  for (const fix of fixes.slice(0, route.pastCount)) {
    if (route.past[end] === fix) end += 1;
    const [from, to] = [route.past[end - 1], route.past[end]];
    if (!from || !to) break;
    const over = metresBetween(from.coords, fix.coords) + metresBetween(fix.coords, to.coords);
    detour = Math.max(detour, over - metresBetween(from.coords, to.coords));
  }
  // Holds only if the simplified points are positions of the ride, in their order.
  expect(end).toBe(route.past.length);
  expect(detour).toBeLessThan(1);
  expect(route.past[0]).toBe(fixes[0]);
});

test('a new ride starts a new line', () => {
  const first = drawRoute([fixAt(0), fixAt(1)]);
  expect(drawRoute([fixAt(7)], first).freshLine).toEqual(drawRoute([fixAt(7)]).freshLine);
});
