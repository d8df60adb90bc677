/*
 * Starts the local services once, sends them HTTP requests and checks the answers of their Mapbox
 * part: style and tiles, static images, matching, and the demand for a token. Expected values come
 * from the same world data that the matching and drawing code reads, such as the roads and the
 * main town. The tests share one running instance, which is closed after the last of them.
 */
import { createRequire } from 'node:module';
import { encodePolyline } from '../../src/model/polyline';
import { startTestServices, type TestServices } from '../testServices';
import { distanceKm } from '../world/geometry';
import { route } from '../world/rides';
import { roads } from '../world/roads';
import { demonstrationTown } from '../world/towns';
import { toMercator } from './mercator';

interface Tile {
  readonly layers: Readonly<
    Record<
      string,
      { length: number; feature(index: number): { properties: object; loadGeometry(): unknown[][] } }
    >
  >;
}
// The reader for tiles is a dependency of the package that writes them.
const fromWriter = createRequire(require.resolve('vt-pbf'));
/**
 * Resolved from the location of vt-pbf, so these are the copies that vt-pbf itself would load,
 * even if they are not installed at the top level. Such a require has no types, hence the casts.
 */
const { VectorTile } = fromWriter('@mapbox/vector-tile') as { VectorTile: new (content: unknown) => Tile };
const Pbf = fromWriter('pbf') as new (content: Uint8Array) => unknown;

let running: TestServices;
beforeAll(async () => {
  running = await startTestServices();
});
afterAll(() => running.close());

const request = (path: string, token = '?access_token=local') =>
  fetch(`${running.services.origin}/api.mapbox.com/${path}${token}`);

test('a style leads to tiles that hold what it draws', async () => {
  const style = await (await request('styles/v1/brumo/dark')).json();
  // Without arguments this is tile 0/0 in the north-west corner of the world, far from any land.
  const fetchTile = async (x = 0, y = 0) => {
    const url = style.sources.solvena.tiles[0].replace('{z}', 14).replace('{x}', x).replace('{y}', y);
    return new VectorTile(new Pbf(new Uint8Array(await (await fetch(url)).arrayBuffer())));
  };
  // At zoom 14 the world is 16384 tiles wide, so a share of 0.54 falls into column 8847.
  const tile = await fetchTile(...toMercator(demonstrationTown).map((share) => Math.floor(share * 2 ** 14)));
  const drawn = new Set(style.layers.map((layer: { 'source-layer'?: string }) => layer['source-layer']));
  // A layer in the tile that no style layer draws would fail here. The reverse is allowed, as one
  // tile need not contain everything.
  expect([...drawn]).toEqual(expect.arrayContaining(Object.keys(tile.layers)));
  expect(tile.layers.towns?.feature(0).properties).toMatchObject({ name: 'Belvento' });
  expect(tile.layers.streets?.length).toBeGreaterThan(50);
  expect(tile.layers.roads?.feature(0).loadGeometry()[0]?.length).toBeGreaterThan(1);

  expect(Object.keys((await fetchTile()).layers)).toEqual(['sea']);
});

test('draws a ride with its start and its end', async () => {
  const ride = route(1, demonstrationTown, 60).filter((_, index) => index % 5 === 0);
  // An encoded polyline can contain a question mark, which would end the path of the URL if it
  // were not escaped.
  const overlay = `pin-s+7e9935(14.56,43.19),pin-s-embassy+B22524(14.57,43.2),path+e6b839(${encodeURIComponent(encodePolyline(ride))})`;
  const image = await request(`styles/v1/brumo/light/static/${overlay}/auto/500x300@2x`);
  expect(image.headers.get('content-type')).toBe('image/svg+xml');
  const drawing = await image.text();
  expect(drawing).toContain('width="1000" height="600" viewBox="0 0 500 300"');
  // The path is written as "M10 5l2.4 0", one "l" for each further point, so splitting at "l"
  // gives one part per point.
  const course = /d="M([^"]*)" fill="none" stroke="#e6b839"/.exec(drawing)?.[1]?.split('l') ?? [];
  expect(course).toHaveLength(ride.length);
  expect(drawing).toMatch(/#7e9935.*#B22524/);
  expect(drawing).not.toContain('NaN');
});

test('puts recorded positions back onto the road, and leaves those that were on none', async () => {
  const road = roads.find(({ name }) => name === 'SP 12')?.points.slice(40, 60) ?? [];
  // Moves each point about 12 m east and 11 m south, some 16 m in all, which is within the 40 m
  // that matching allows.
  const off = road.map(({ latitude, longitude }) => `${longitude + 0.00015},${latitude - 0.0001}`);
  const field = '14.6,43.21';
  const { matchings } = await (
    await request(`matching/v5/mapbox/cycling/${[...off, field].join(';')}`)
  ).json();
  const matched: [number, number][] = matchings[0].geometry.coordinates;
  expect(matched.at(-1)).toEqual([14.6, 43.21]);
  // The end points are left out: their shifted positions may snap to a place further inside the
  // section, and then the course does not reach them.
  for (const point of road.slice(1, -1)) {
    const away = matched.map(([longitude, latitude]) => distanceKm(point, { latitude, longitude }));
    expect(Math.min(...away)).toBeLessThan(0.01);
  }
  expect((await request('matching/v5/mapbox/cycling/14.6,43.2')).status).toBe(422);
});

test.each([
  'styles/v1/brumo/light',
  'v4/brumo.solvena/0/0/0.vector.pbf',
  'matching/v5/mapbox/cycling/1,1;2,2',
])('refuses %s without a token', async (path) => {
  expect((await request(path, '')).status).toBe(401);
});
