import { grid } from '../world/grid';
import { allHeights } from '../world/heights';
import { fractal } from '../world/noise';

const { cellSize, columns } = grid;

/** No vegetation below this height in metres, which keeps it off the water. */
const SHORE = 6;

/** Above 0 where there is forest: on slopes rather than in valleys, and below the tree line. */
export function forest(): Float64Array {
  const steepness = slopes((east, north) => Math.hypot(east, north));
  return mapLand((height, x, y, index) => {
    const climate = Math.min(1, height / 300) - Math.max(0, (height - 1300) / 250);
    return 0.9 * fractal(x / 4, y / 4, 81, 4) + 1.1 * (steepness[index] ?? 0) + 0.5 * climate - 0.55;
  });
}

/** Above 0 where there are fields, vineyards and olive groves. */
export function fields(): Float64Array {
  return mapLand(
    (height, x, y) => fractal(x / 1.6, y / 1.6, 85, 3) - 0.05 - Math.max(0, (height - 250) / 250),
  );
}

/** Hillshading with light from the north-west, relative to level ground. */
export function hillshade(): Float64Array {
  return slopes((east, north) => (1.6 * (east - north)) / Math.hypot(1, 2.2 * east, 2.2 * north));
}

/** Calls `value` with the slope of each grid cell to the east and to the north. */
function slopes(value: (east: number, north: number) => number): Float64Array {
  const heights = allHeights();
  const rise = (from: number, to: number) => ((heights[to] ?? 0) - (heights[from] ?? 0)) / (2 * cellSize);
  return mapLand((_height, _x, _y, index) =>
    value(rise(index - 1, index + 1), rise(index - columns, index + columns)),
  );
}

/** Calls `value` for each grid cell on land, with its position in kilometres. Sea and shore are skipped. */
function mapLand(value: (height: number, x: number, y: number, index: number) => number): Float64Array {
  const heights = allHeights();
  const values = new Float64Array(heights.length);
  for (let index = 0; index < values.length; index++) {
    const height = heights[index] ?? 0;
    if (height < SHORE) continue;
    const x = ((index % columns) * cellSize) / 1000;
    const y = (Math.floor(index / columns) * cellSize) / 1000;
    values[index] = value(height, x, y, index);
  }
  return values;
}
