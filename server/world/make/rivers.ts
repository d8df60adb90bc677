import { contours } from '../contours';
import { curve } from '../curve';
import { at, grid, type Spot } from '../grid';
import { simplify } from '../simplify';
import type { River } from '../waters';
import type { Terrain } from './terrain';

const { cell, columns } = grid;

/** A river begins where this many square kilometres drain into one cell. */
const SOURCE = 5;
/** It is drawn wider from these areas on. */
const WIDER = [25, 100];

export function rivers({ drained, next, heights }: Terrain): River[] {
  const isRiver = (place: number) => at(drained, place) >= SOURCE && at(heights, place) > -1.5;
  const places = Array.from(drained.keys()).filter(isRiver);
  const above = new Map<number, number>();
  for (const place of places) {
    const below = at(next, place);
    const rival = above.get(below);
    if (below !== place && (rival === undefined || at(drained, rival) < at(drained, place)))
      above.set(below, place);
  }
  const spots = softCourse(places, next, above);
  const spotAt = (place: number) => spots.get(place) ?? spotOf(place);

  // Rivers are traced from their mouth, in the sea or a larger river, up to their source.
  const mouths = places.filter((place) => above.get(at(next, place)) !== place || !isRiver(at(next, place)));
  return mouths.flatMap((mouth) => {
    const sections: River[] = [];
    let line = [spotAt(at(next, mouth))];
    for (let place: number | undefined = mouth; place !== undefined; place = above.get(place)) {
      line.push(spotAt(place));
      const further = above.get(place);
      if (further !== undefined && width(at(drained, further)) === width(at(drained, place))) continue;
      if (line.length > 2) sections.push({ line: simplify(line, 15), width: width(at(drained, place)) });
      line = [spotAt(place)];
    }
    return sections;
  });
}

/** The smoothed shores of the lakes. */
export function lakeShores({ lakes }: Terrain): Spot[][] {
  const water = Float64Array.from(lakes, (lake) => (lake > 0 ? 1 : 0));
  const soft = (values: Float64Array) =>
    values.map((value, place) => {
      const around = [-1, 1, -columns, columns].reduce((sum, step) => sum + (values[place + step] ?? 0), 0);
      return 0.4 * value + 0.15 * around;
    });
  return contours(soft(soft(water)), 0.45).map((shore) =>
    simplify(curve([...shore, ...shore.slice(0, 1)], 4), 5),
  );
}

const width = (area: number) => 1 + WIDER.filter((limit) => area >= limit).length;

const spotOf = (place: number): Spot => [(place % columns) * cell, Math.floor(place / columns) * cell];

/** The smoothed courses of the rivers. */
function softCourse(
  places: readonly number[],
  next: Int32Array,
  above: Map<number, number>,
): Map<number, Spot> {
  let spots = new Map(places.map((place) => [place, spotOf(place)]));
  for (let round = 0; round < 3; round++) {
    spots = new Map(
      [...spots].map(([place, spot]) => {
        const [ax, ay] = spots.get(at(next, place)) ?? spot;
        const [bx, by] = spots.get(above.get(place) ?? place) ?? spot;
        return [place, [(ax + 2 * spot[0] + bx) / 4, (ay + 2 * spot[1] + by) / 4]];
      }),
    );
  }
  return spots;
}
