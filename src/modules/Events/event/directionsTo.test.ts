/*
 * Checks the destination in the directions link for a place with an id, with a name, with only a
 * point, and with nothing to go by.
 */
import type { Location } from '@/model/records';
import { directionsTo } from './directionsTo';

/**
 * Longitude comes first here but second in the link, hence '59.25,10.5' below.
 */
const location = { type: 'Point', coordinates: [10.5, 59.25] } as const;
test.each<[string, Location, string | undefined]>([
  [
    'a place that Google knows',
    { googlePlaceId: 'a&b', humanized: 'Pass', location },
    'a%26b&destination_place_id=a%26b',
  ],
  ['a name', { humanized: 'Café & Grill #1', location }, 'Caf%C3%A9%20%26%20Grill%20%231'],
  ['a point on the map', { location }, '59.25,10.5'],
  ['nowhere', { humanized: '' }, undefined],
])('directions to %s', (_, place, destination) => {
  expect(directionsTo(place)?.split('&destination=')[1] ?? undefined).toBe(destination);
});
