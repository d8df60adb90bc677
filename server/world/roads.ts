import { decodePolyline } from '../../src/model/polyline';
import { curve } from './curve';
import type { Point } from './geometry';
import { toPoint, toSpot } from './grid';
import { heightAt } from './heights';
import land from './land.json';

/** `main` joins the larger towns, `country` the others, `pass` climbs over the mountains, `gravel` has no tarmac. */
export type RoadClass = 'main' | 'country' | 'pass' | 'gravel';

export interface RoadPoint extends Point {
  /** Metres above the sea. */
  readonly altitude: number;
}

interface Road {
  /** As on its signs: "SS 3". Several roads share a name where one follows another for a while. */
  readonly name: string;
  readonly class: RoadClass;
  /** Roads meet where they share a point. */
  readonly points: readonly RoadPoint[];
}

/** The number of interpolated steps between two stored points, for smooth bends. */
const PIECES = 4;

export const roads: readonly Road[] = land.roads.flatMap(({ name, class: kind, sections }) =>
  sections.map((section) => ({
    name,
    class: kind as RoadClass,
    points: curve(decodePolyline(section).map(toSpot), PIECES).map((spot) => {
      const { latitude, longitude } = toPoint(spot);
      return { latitude, longitude, altitude: Math.max(2, heightAt(spot)) };
    }),
  })),
);
