import type { Spot } from '../world/grid';
import { isInside } from '../world/lines';
import { boxAround, overlaps } from './clip';

/** A polygon: its counterclockwise outline, then clockwise ones for its holes. */
type Area = readonly (readonly Spot[])[];

/** Assigns each hole to the smallest polygon around it. */
export function toAreas(outlines: readonly (readonly Spot[])[]): Area[] {
  const found = outlines
    .map((line) => ({ line, size: size(line), box: boxAround(line), holes: [] as (readonly Spot[])[] }))
    .sort((a, b) => Math.abs(a.size) - Math.abs(b.size));
  const areas = found.filter((area) => area.size > 0);
  for (const hole of found) {
    const [first] = hole.line;
    if (hole.size >= 0 || !first) continue;
    areas
      .find((area) => area.size > -hole.size && overlaps(area.box, hole.box) && isInside(first, area.line))
      ?.holes.push(hole.line);
  }
  return areas.map(({ line, holes }) => [line, ...holes]);
}

/** The signed area in square metres, negative for holes. */
function size(outline: readonly Spot[]): number {
  let sum = 0;
  let before = outline.at(-1);
  for (const spot of outline) {
    if (before) sum += before[0] * spot[1] - spot[0] * before[1];
    before = spot;
  }
  return sum / 2;
}
