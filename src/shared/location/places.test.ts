import type { Location } from '@/model/records';
import { formatHumanizedLocation, getGMPlaceShortName, getUsersGeoFromProfile } from './places';

const geometry = { location: { lat: 43, lng: 14 } };
const town = { place_id: 'town', formatted_address: 'Norwick, Eastshire', geometry };

test('a place needs a name, coordinates and an id', () => {
  const complete = (humanized: string): Location => ({
    location: { type: 'Point', coordinates: [14, 43] },
    humanized,
    googlePlaceId: 'town',
    remoteResource: town,
  });
  const cases: [Location | undefined, Location | undefined][] = [
    [{ humanized: 'Home', remoteResource: town }, complete('Home')],
    [{ humanized: '', remoteResource: town }, complete('Norwick, Eastshire')],
    [{ humanized: 'Home', remoteResource: { ...town, place_id: undefined } }, undefined],
    [{ humanized: 'Home', remoteResource: { ...town, geometry: undefined } }, undefined],
    [{ humanized: '', remoteResource: {} }, undefined],
    [undefined, undefined],
  ];
  for (const [place, expected] of cases) expect(getUsersGeoFromProfile(place)).toEqual(expected);
});

test.each([
  [{ street_number: '7', route: 'Mill Lane' }, 'Mill Lane 7, Norwick', '7 Mill Lane'],
  [{ street_number: '7' }, 'Norwick', 'Norwick'],
  [{}, undefined, ''],
])('the short address of %j', (parts, formatted_address, shown) => {
  const address_components = Object.entries(parts).map(([type, long_name]) => ({ long_name, types: [type] }));
  expect(getGMPlaceShortName({ address_components, formatted_address })).toBe(shown);
});

test.each([
  ['Norwick', 'Norwick'],
  ['Norwick, Eastshire', 'Norwick, Eastshire'],
  ['Norwick, Eastshire, United Kingdom', 'Norwick, Eastshire'],
])('%s', (text, shown) => expect(formatHumanizedLocation(text)).toBe(shown));
