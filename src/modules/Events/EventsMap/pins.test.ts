/*
 * Tests pins from the stored events up to the choice of one by a tap. Events pass through the real
 * filter before they are placed, so the view and the clock below decide which of them get a pin.
 */
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import type { MapBounds } from '@/platform/map/types';
import { createEntityMap } from '@/store/domain/entityMap';
import { findOpenEventsAround } from './openEvents';
import { choosePin, pinUnderPuck, placePins } from './pins';

const NOW = 1_000;
/**
 * The north-east corner comes first. Expanded by its own size of 2 degrees per side, it reaches
 * from 11 to 17 in longitude, hence 16.9 and 17.1 below.
 */
const VIEW: MapBounds = [
  [15, 44],
  [13, 42],
];

/**
 * `changes` is spread last, so it can override the defaults of an open event.
 */
const event = (id: string, coordinates: readonly number[], changes: Partial<Event> = {}) =>
  [
    id,
    { id, status: EventStatus.ACTIVE, endDate: NOW + 1, location: { location: { coordinates } }, ...changes },
  ] as [string, Event];

const pinsOf = (zoom: number, ...events: [string, Event][]) =>
  placePins(findOpenEventsAround(createEntityMap(events), VIEW, NOW), zoom);

test('only events near by that riders can still join have a pin', () => {
  const pins = pinsOf(
    10,
    event('open', [14, 43]),
    event('around the view', [16.9, 43]),
    event('far away', [17.1, 43]),
    event('over', [14, 43], { endDate: NOW }),
    event('cancelled', [14, 43], { status: EventStatus.CANCELLED }),
    event('nowhere', [0, 43]),
    event('without a place', [], { location: {} }),
  );
  expect(pins.map(({ id }) => id)).toEqual(['open', 'around the view']);
});

// The factor is (|zoom - 10| + 1)², so 9 at zooms 8 and 12: 0.002 * 9 = 0.018, and 0.002 / 9.
test.each([
  [8, 0.018],
  [10, 0.002],
  [12, 0.002 / 9],
])('at zoom %d the pins of one place are %d degrees around it', (zoom, radius) => {
  const pins = pinsOf(
    zoom,
    event('a', [14, 43]),
    event('b', [14, 43]),
    event('else', [15, 43]),
    event('c', [14, 43]),
  );
  // 'a' stays, while 'b' and 'c' get the angles π and 2π, thus -radius and +radius. The input
  // order is kept, with 'else' in between.
  const offsets = pins.map(({ position: [longitude, latitude] }) => [longitude - 14, latitude - 43]);
  const close = (offset: number) => [expect.closeTo(offset, 8), expect.closeTo(0, 8)];
  expect(offsets).toEqual([close(0), close(-radius), close(1), close(radius)]);
});

test('a tap chooses the nearest pin, and further taps the others at its place', () => {
  const pins = pinsOf(10, event('a', [14, 43]), event('b', [14, 43]), event('c', [14.1, 43]));
  const chosen: (string | undefined)[] = [];
  // 'b' lies at 14.002 and is nearest to 14.04. At 13.9 'a' is nearest, but the selection moves on
  // from the previous pin. 'c' is alone at its place and follows itself.
  for (const longitude of [14.04, 13.9, 13.9, 14.06, 14.06])
    chosen.push(choosePin(pins, [longitude, 43], chosen.at(-1))?.id);
  expect(chosen).toEqual(['b', 'a', 'b', 'c', 'c']);
  expect(choosePin([], [14, 43], undefined)).toBeUndefined();
});

// The limits are 0.03 at zoom 10, 0.27 at 8 and 0.03 / 16 = 0.001875 at 13.
test.each([
  [10, 0.029, true],
  [10, 0.031, false],
  [8, 0.26, true],
  [13, 0.0019, false],
])('at zoom %d the puck covers a pin %d degrees away: %p', (zoom, distance, isCovered) => {
  const pins = pinsOf(zoom, event('a', [14, 43]));
  expect(Boolean(pinUnderPuck(pins, { longitude: 14, latitude: 43 + distance }, zoom))).toBe(isCovered);
});
