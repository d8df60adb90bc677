import { setImmediate } from 'node:timers/promises';
import { fromGeojsonVt } from 'vt-pbf';
import type { Spot } from '../world/grid';
import { demonstrationTown } from '../world/towns';
import { type Box, clipLine, clipOutline, overlaps } from './clip';
import { type LayerName, layer, layerNames, type MapFeature } from './layers';
import { toMercator, Viewport } from './mercator';

/** The width of a tile in its own units, and the margin around it, which avoids seams in broad lines. */
const EXTENT = 4096;
const MARGIN = 96;

/** The minimum zoom of these layers. All others are in every tile. */
const FIRST_ZOOM: Partial<Record<LayerName, number>> = { fields: 10, houses: 14, streets: 10, places: 9 };
export const MAX_ZOOM = 14;

/** The number of cached tiles: about 20 MB, enough for several riders. */
const MAX_CACHED = 600;
const cache = new Map<string, Buffer>();

/** Returns a vector tile. Outside of the island it contains only the sea. */
export function tile(zoom: number, x: number, y: number): Buffer {
  const key = `${zoom}/${x}/${y}`;
  let content = cache.get(key);
  if (content === undefined) {
    content = makeTile(zoom, x, y);
    if (cache.size === MAX_CACHED) cache.clear();
    cache.set(key, content);
  }
  return content;
}

/**
 * Prepares the tiles that the map shows first, around the main town. It pauses between them, so that the services
 * still respond to requests.
 */
export async function prepareFirstMap(): Promise<void> {
  for (const name of layerNames) {
    layer(name);
    await setImmediate();
  }
  const zoom = 10;
  const [column = 0, row = 0] = toMercator(demonstrationTown).map((share) => Math.floor(share * 2 ** zoom));
  for (const x of [column - 1, column, column + 1]) {
    for (const y of [row - 1, row, row + 1]) {
      tile(zoom, x, y);
      await setImmediate();
    }
  }
}

/** The sea: a polygon that fills the tile, below everything else. */
const SEA = {
  type: 3 as const,
  geometry: [
    [
      [-MARGIN, -MARGIN],
      [EXTENT + MARGIN, -MARGIN],
      [EXTENT + MARGIN, EXTENT + MARGIN],
      [-MARGIN, EXTENT + MARGIN],
      [-MARGIN, -MARGIN],
    ],
  ],
  tags: {},
};

function makeTile(zoom: number, x: number, y: number): Buffer {
  const viewport = new Viewport([x / 2 ** zoom, y / 2 ** zoom], EXTENT * 2 ** zoom, EXTENT, EXTENT);
  const bounds = viewport.bounds(MARGIN);
  const layers: Record<string, { features: ReturnType<typeof toTileFeature>[] }> = {
    sea: { features: [SEA] },
  };
  for (const name of layerNames) {
    if (zoom < (FIRST_ZOOM[name] ?? 0)) continue;
    const features = layer(name, toleranceAt(zoom))
      .filter(({ box }) => overlaps(box, bounds))
      .map((feature) => toTileFeature(feature, bounds, viewport))
      .filter(({ geometry }) => geometry.length > 0);
    if (features.length > 0) layers[name] = { features };
  }
  return Buffer.from(fromGeojsonVt(layers, { version: 2, extent: EXTENT }));
}

/** The tolerance for simplifying lines: half a pixel, in metres. At the closest zoom nothing is simplified. */
export const toleranceAt = (zoom: number): number => (zoom < MAX_ZOOM ? 28_000 / 2 ** zoom : 0);

function toTileFeature({ shape, lines, properties }: MapFeature, bounds: Box, viewport: Viewport) {
  const projectLine = (line: readonly Spot[]) => line.map((spot) => viewport.project(spot).map(Math.round));
  if (shape === 'point') return { type: 1 as const, geometry: projectLine(lines[0] ?? []), tags: properties };
  if (shape === 'line') {
    return {
      type: 2 as const,
      geometry: lines.flatMap((line) => clipLine(line, bounds)).map(projectLine),
      tags: properties,
    };
  }
  const rings = lines.map((line) => clipOutline(line, bounds)).filter(({ length }) => length > 2);
  // The tile format needs the opposite direction, and closed rings.
  const geometry = rings.map((ring) => projectLine([...ring, ...ring.slice(0, 1)]).reverse());
  return { type: 3 as const, geometry, tags: properties };
}
