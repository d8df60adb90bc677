import type { Point } from '../world/geometry';
import { type Spot, toPoint, toSpot } from '../world/grid';
import type { Box } from './cut';

/** The world as web maps draw it: from 0 at its western and northern edge to 1 at the others. */
export function toMap({ latitude, longitude }: Point): readonly [x: number, y: number] {
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

export function fromMap([x, y]: readonly [x: number, y: number]): Point {
  const latitude = (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI;
  return { latitude, longitude: (x - 0.5) * 360 };
}

/** A rectangular piece of the map as it is drawn. */
export class Sheet {
  constructor(
    /** Of the north-west corner. */
    private readonly corner: readonly [x: number, y: number],
    /** Units of the drawing for the whole world. */
    private readonly scale: number,
    /** Of the piece, in the same units. */
    private readonly width: number,
    private readonly height: number,
  ) {}

  /** The ground that the sheet shows, with `margin` units around it. */
  ground(margin: number): Box {
    const [x, y] = this.corner;
    const [west, north] = toSpot(fromMap([x - margin / this.scale, y - margin / this.scale]));
    const [east, south] = toSpot(
      fromMap([x + (this.width + margin) / this.scale, y + (this.height + margin) / this.scale]),
    );
    return [west, south, east, north];
  }

  place(spot: Spot): readonly [x: number, y: number] {
    const [x, y] = toMap(toPoint(spot));
    return [(x - this.corner[0]) * this.scale, (y - this.corner[1]) * this.scale];
  }
}
