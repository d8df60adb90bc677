import type { Spot } from './grid';

/** Removes spots as long as the line moves by less than `tolerance` (Douglas–Peucker). */
export function simplify(line: readonly Spot[], tolerance: number): Spot[] {
  const kept = new Uint8Array(line.length);
  kept[0] = kept[line.length - 1] = 1;
  const pending: [from: number, to: number][] = [[0, line.length - 1]];
  for (let part = pending.pop(); part; part = pending.pop()) {
    const [from, to] = part;
    let furthest = 0;
    let most = tolerance ** 2;
    for (let index = from + 1; index < to; index++) {
      const away = squaredDistance(line[index] as Spot, line[from] as Spot, line[to] as Spot);
      if (away > most) [furthest, most] = [index, away];
    }
    if (furthest === 0) continue;
    kept[furthest] = 1;
    pending.push([from, furthest], [furthest, to]);
  }
  return line.filter((_, index) => kept[index] === 1);
}

/**
 * The squared distance between a spot and a straight line from `a` to `b`. It avoids the arrays of `nearestOnLine`,
 * since maps call it very often.
 */
function squaredDistance(spot: Spot, a: Spot, b: Spot): number {
  const east = b[0] - a[0];
  const north = b[1] - a[1];
  const x = spot[0] - a[0];
  const y = spot[1] - a[1];
  const length = east * east + north * north;
  const along = length === 0 ? 0 : (x * east + y * north) / length;
  const share = Math.max(0, Math.min(1, along));
  return (x - share * east) ** 2 + (y - share * north) ** 2;
}
