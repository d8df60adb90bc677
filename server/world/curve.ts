/*
 * Makes a coarse line smooth by placing extra spots on a cubic between each two neighbours. Three
 * spots with 4 pieces become 9: the first, then 4 for each of the two gaps.
 */
import type { Spot } from './grid';

/** A smooth curve through all `spots` (centripetal Catmull–Rom), with `pieces` steps between two. */
export function curve(spots: readonly Spot[], pieces: number): Spot[] {
  const [first] = spots;
  if (!first) return [];
  const smoothed: Spot[] = [first];
  for (let index = 1; index < spots.length; index++) {
    const from = spots[index - 1] ?? first;
    const to = spots[index] ?? from;
    const before = spots[index - 2] ?? beyond(to, from);
    const after = spots[index + 1] ?? beyond(from, to);
    const [leavingX, leavingY] = heading(before, from, to);
    // Seen from the far end, this tangent points backwards, which is why `arriving` is added below
    // and not subtracted.
    const [arrivingX, arrivingY] = heading(after, to, from);
    for (let piece = 1; piece < pieces; piece++) {
      const share = piece / pieces;
      const end = share * share * (3 - 2 * share);
      const leaving = share * (1 - share) * (1 - share);
      const arriving = share * share * (1 - share);
      smoothed.push([
        from[0] + end * (to[0] - from[0]) + leaving * leavingX + arriving * arrivingX,
        from[1] + end * (to[1] - from[1]) + leaving * leavingY + arriving * arrivingY,
      ]);
    }
    smoothed.push(to);
  }
  return smoothed;
}

/**
 * Mirrors the first spot in the second, to stand in for the neighbour that an end of the line
 * lacks: [4, 0] in [0, 0] gives [-4, 0].
 */
const beyond = ([ax, ay]: Spot, [bx, by]: Spot): Spot => [2 * bx - ax, 2 * by - ay];

/** The tangent at `at`, coming from `behind`, scaled to the distance to `ahead`. */
function heading(behind: Spot, at: Spot, ahead: Spot): Spot {
  // Coinciding spots count as 1 apart, so the divisions below never divide by zero.
  const back = rootOfDistance(behind, at);
  const forth = rootOfDistance(at, ahead);
  const ratio = forth / back;
  const share = forth / (back + forth);
  return [
    ratio * (at[0] - behind[0]) - share * (ahead[0] - behind[0]) + ahead[0] - at[0],
    ratio * (at[1] - behind[1]) - share * (ahead[1] - behind[1]) + ahead[1] - at[1],
  ];
}

/** The root avoids loops in hairpins. */
const rootOfDistance = (a: Spot, b: Spot) => ((a[0] - b[0]) ** 2 + (a[1] - b[1]) ** 2) ** 0.25 || 1;
