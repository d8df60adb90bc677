/*
 * Grows a street network outwards from the roads through a town. Storing a street also queues
 * starting points for side streets along it; the main loop takes the one nearest to the centre,
 * walks from there until something stops it, and stores the result, which queues further starts.
 * The stored streets are at once the result and the obstacles for later ones, so the through roads
 * have to be added first.
 */
import { Random } from '../../pictures/random';
import type { Spot } from '../grid';
import { direction, distance } from '../lines';
import { Queue } from '../queue';

const STEP = 15;
/** Streets closer than this to another one end there. */
const JOIN = 20;
/** The minimum distance between parallel streets, which leaves room for houses. */
const ROOM = 40;
const SHORTEST = 60;

interface Start {
  readonly spot: Spot;
  readonly heading: number;
  readonly parent: number;
}

/**
 * Generates a town's streets along the roads that pass through it. Side streets branch off on both sides,
 * recursively, and get sparser towards `radius`.
 */
export function growStreets(
  seed: string,
  middle: Spot,
  radius: number,
  roads: readonly (readonly Spot[])[],
  canBuild: (spot: Spot) => boolean,
): Spot[][] {
  const random = new Random(seed);
  const streets: Spot[][] = [];
  const starts: Start[] = [];
  const queue = new Queue();

  const addStreet = (street: Spot[]) => {
    const parent = streets.push(street) - 1;
    let since = random.between(20, 70);
    for (const [index, spot] of street.entries()) {
      const before = street[index - 1];
      const after = street[index + 1];
      if (!before || !after) continue;
      since += distance(before, spot);
      const outside = distance(spot, middle) / radius;
      // The gap is 55 to 75 metres in the centre and 115 to 135 at the edge, drawn anew at each
      // spot.
      if (since < random.between(55, 75) + 60 * outside) continue;
      since = 0;
      for (const side of [-1, 1]) {
        if (!random.chance(0.95 - 0.4 * outside)) continue;
        const heading = direction(before, after) + side * (Math.PI / 2 + random.between(-0.15, 0.15));
        queue.add(starts.push({ spot, heading, parent }) - 1, distance(spot, middle));
      }
    }
  };

  for (const road of roads) addStreet(resample(road, STEP));
  while (queue.size > 0) {
    const start = starts[queue.pop()];
    const street = start ? grow(start) : [];
    // Counts spots, so a street needs at least five of them: 5 * 15 = 75, while 4 * 15 = 60 is not
    // enough.
    if (street.length * STEP > SHORTEST) addStreet(street);
  }
  return streets;

  function grow({ spot, heading: first, parent }: Start): Spot[] {
    const street = [spot];
    const length = random.between(120, 650);
    const bend = random.between(-0.03, 0.03);
    let heading = first;
    for (let done = 0; done < length; done += STEP) {
      heading += bend + random.between(-0.04, 0.04);
      const [x, y] = street.at(-1) ?? spot;
      const next: Spot = [x + STEP * Math.cos(heading), y + STEP * Math.sin(heading)];
      if (!canBuild(next) || distance(next, middle) > radius) break;
      // The first three steps ignore the parent street. The start lies on it, so the new street
      // would otherwise join it again at once.
      const near = nearestStreet(next, street.length < 4 ? parent : -1);
      if (near && distance(near, next) < JOIN) return [...street, near];
      // A street within about 53 degrees of the heading may come closer than `ROOM`, since this
      // one is about to meet it. One to the side would run alongside, so growth stops there.
      const isAhead = near && Math.cos(direction(next, near) - heading) > 0.6;
      if (near && distance(near, next) < ROOM && !isAhead) return street.length < 5 ? [] : street;
      street.push(next);
    }
    return street;
  }

  function nearestStreet(spot: Spot, except: number): Spot | undefined {
    let best: Spot | undefined;
    // Starting at `ROOM` means that streets farther away are not reported at all.
    let least = ROOM;
    for (const [index, street] of streets.entries()) {
      if (index === except) continue;
      for (const other of street) {
        const away = distance(spot, other);
        if (away < least) [best, least] = [other, away];
      }
    }
    return best;
  }
}

/** Resamples a line to a spot about every `step` metres. */
export function resample(line: readonly Spot[], step: number): Spot[] {
  return line.flatMap((spot, index) => {
    const before = line[index - 1];
    if (!before) return [spot];
    // Pieces are equal and end at the original spot, so corners survive: 100 metres at a step of
    // 35 become three pieces of 33.3. A repeated spot still gives one piece.
    const pieces = Math.max(1, Math.round(distance(before, spot) / step));
    return Array.from({ length: pieces }, (_, piece): Spot => {
      const share = (piece + 1) / pieces;
      return [before[0] + (spot[0] - before[0]) * share, before[1] + (spot[1] - before[1]) * share];
    });
  });
}
