import type { Point } from '../world/geometry';
import { type Spot, toPoint, toSpot } from '../world/grid';
import type { Box } from './clip';

/** Web Mercator projection: from 0 at the western and northern edge of the world to 1 at the others. */
export function toMercator({ latitude, longitude }: Point): readonly [x: number, y: number] {
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

export function fromMercator([x, y]: readonly [x: number, y: number]): Point {
  const latitude = (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI;
  return { latitude, longitude: (x - 0.5) * 360 };
}

/** A rectangular section of the map, in units of the drawing. */
export class Viewport {
  constructor(
    /** The position of the north-west corner. */
    private readonly corner: readonly [x: number, y: number],
    /** The width of the whole world, in units of the drawing. */
    private readonly scale: number,
    /** The section's width. */
    private readonly width: number,
    private readonly height: number,
  ) {}

  /** The visible area, plus a margin in units of the drawing. */
  bounds(margin: number): Box {
    const [x, y] = this.corner;
    const [west, north] = toSpot(fromMercator([x - margin / this.scale, y - margin / this.scale]));
    const [east, south] = toSpot(
      fromMercator([x + (this.width + margin) / this.scale, y + (this.height + margin) / this.scale]),
    );
    return [west, south, east, north];
  }

  project(spot: Spot): readonly [x: number, y: number] {
    const [x, y] = toMercator(toPoint(spot));
    return [(x - this.corner[0]) * this.scale, (y - this.corner[1]) * this.scale];
  }
}
