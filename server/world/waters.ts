import { decodePolyline } from '../../src/model/polyline';
import { curve } from './curve';
import { parseDrawnLine, type Spot, toSpot } from './grid';
import { heightAt } from './heights';
import land from './land.json';

export interface River {
  readonly line: readonly Spot[];
  /** The width on the map, from 1 for a stream to 3. */
  readonly width: number;
}

export const rivers = (): River[] =>
  land.rivers.map(({ line, width }) => {
    const course = curve(decodePolyline(line).map(toSpot), 4);
    // Rivers are stored from their mouth upwards. The part in the sea is cut off.
    return { width, line: course.slice(course.findIndex((spot) => heightAt(spot) > -0.7)) };
  });

/** The shores of the lakes, closed. */
export const lakes = (): Spot[][] => land.lakes.map((shore) => decodePolyline(shore).map(toSpot));

/** The ways of the ferries, from quay to quay. */
export const ferries = (): Spot[][] => FERRIES.map((course) => curve(parseDrawnLine(course), 8));

const FERRIES = ['38.2,49.45 39.3,49.5 40.3,50.2 42.2,51.6 44.6,51.2 45.4,46.8 44.6,39.9 42,33 39.6,30.4'];
