/*
 * Starts the local services once and sends them real HTTP requests for geocoding, place details
 * and autocomplete, then compares the answers with the demonstration world. The tests only read,
 * so they share one server, which is closed at the end. Each goes through `request`, which adds
 * the key without which the services refuse to answer.
 */
import { startTestServices, type TestServices } from '../testServices';
import { demonstrationTown } from '../world/towns';
import type { GoogleResult } from './results';

/**
 * Merges the answers of three endpoints. An answer has at most one of the three result fields, so
 * a test may read only the field that belongs to its endpoint.
 */
interface GoogleResponse {
  readonly status: string;
  readonly results: readonly GoogleResult[];
  readonly result: GoogleResult;
  readonly predictions: readonly { place_id: string; description: string }[];
}

let running: TestServices;
beforeAll(async () => {
  running = await startTestServices();
});
afterAll(() => running.close());

/**
 * The host name is the first part of the path on the local server. `query` is spread after the
 * default key, so a test can replace it: `key: ''` gives REQUEST_DENIED.
 */
async function request(path: string, query: Readonly<Record<string, string>>): Promise<GoogleResponse> {
  const address = `${running.services.origin}/maps.googleapis.com/maps/api/${path}/json`;
  return (
    await fetch(`${address}?${new URLSearchParams({ key: 'local', ...query })}`)
  ).json() as Promise<GoogleResponse>;
}

test('the town around a rider, and the house under a pin, lead to the same places again', async () => {
  const { latitude, longitude } = demonstrationTown;
  const latlng = `${latitude + 0.0008},${longitude}`;
  const towns = await request('geocode', { latlng, result_type: 'locality|administrative_area_level_3' });
  expect(towns.results).toMatchObject([{ place_id: demonstrationTown.id, name: 'Belvento' }]);

  // Without a type filter, the house comes before its town in the results.
  const [house] = (await request('geocode', { latlng })).results;
  const types = house?.address_components.flatMap((component) => component.types);
  expect(types).toEqual(
    expect.arrayContaining(['street_number', 'route', 'locality', 'postal_code', 'country']),
  );
  expect((await request('place/details', { placeid: house?.place_id ?? '' })).result).toEqual(house);
  expect((await request('geocode', { address: house?.formatted_address ?? '' })).results).toEqual([house]);
});

// The third value is the first suggestion, and `undefined` expects none: "12" has no words left
// once its digits are removed.
test.each([
  ['vrsi', '(cities)', 'Vršina, Solvena, Italy'], // without accents and end
  ['PORTO SAB', '(cities)', 'Porto Sabino, Solvena, Italy'],
  ['belv', 'geocode', 'Belvento, Solvena, Italy'],
  ['felsj', 'establishment|geocode', 'Felsjoch, Felsau, Solvena, Italy'],
  ['officina val', 'establishment', 'Officina Valvola, Belvento, Solvena, Italy'],
  ['via dei mulini 12 belv', 'geocode', 'Via dei Mulini 12, Belvento, Solvena, Italy'],
  ['officina val', '(cities)', undefined],
  ['12', '', undefined],
])('"%s" among %s suggests %s', async (input, types, first) => {
  const { predictions } = await request('place/autocomplete', { input, types });
  expect(predictions[0]?.description).toBe(first);
});

test('suggests a street once, though a large town has several of its name', async () => {
  const { predictions } = await request('place/autocomplete', { input: 'via mer' });
  expect(new Set(predictions.map(({ description }) => description)).size).toBe(predictions.length);
});

// "here" becomes NaN and counts as a missing point. An empty list gives NOT_FOUND for details, but
// ZERO_RESULTS elsewhere.
test.each([
  ['geocode', { latlng: '45.1,13.6' }, 'ZERO_RESULTS'], // far out at sea
  ['geocode', { latlng: 'here' }, 'INVALID_REQUEST'],
  ['geocode', { latlng: '43.19,14.56', key: '' }, 'REQUEST_DENIED'],
  ['place/details', { placeid: 'nowhere' }, 'NOT_FOUND'],
  ['place/autocomplete', { input: 'xyzzy' }, 'ZERO_RESULTS'],
])('%s of %j gives %s', async (path, query, status) => {
  expect((await request(path, query)).status).toBe(status);
});
