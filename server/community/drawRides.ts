/**
 * Computes the demonstration riders' recorded rides: `npx tsx server/community/drawRides.ts` writes `rides.json`. Run
 * it when a ride is added or the roads have changed. It takes too long to run at every start.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { encodePolyline } from '../../src/model/polyline';
import { toSpot } from '../world/grid';
import { type RidePoint, route } from '../world/rides';
import { simplify } from '../world/simplify';
import { chapters } from './chapters';
import { idOf } from './ids';
import { startOfRide } from './makeRides';

/** The simplified line may deviate this far from the ridden one, in metres. */
const TOLERANCE = 12;

const rides = chapters
  .flatMap(({ posts }) => posts)
  .flatMap((draft) => {
    if (!draft.ride) return [];
    const { title, km } = draft.ride;
    const seed = Number.parseInt(idOf('ride', title).slice(0, 6), 16);
    return [[title, record(route(seed, startOfRide(draft), km), km)]];
  });

// One ride per line, which makes for readable diffs.
const lines = rides.map(([title, ride]) => `${JSON.stringify(title)}: ${JSON.stringify(ride)}`);
writeFileSync(join(__dirname, 'rides.json'), `{\n${lines.join(',\n')}\n}\n`);

function record(points: readonly RidePoint[], km: number) {
  const bySpot = new Map(points.map((point) => [toSpot(point), point]));
  const simplified = simplify([...bySpot.keys()], TOLERANCE).flatMap((spot) => bySpot.get(spot) ?? []);
  const speeds = points.map(({ speed }) => speed);
  const altitudes = points.map(({ altitude }) => altitude);
  const climbs = altitudes.map((altitude, index) =>
    Math.max(0, altitude - (altitudes[index - 1] ?? altitude)),
  );
  return {
    line: encodePolyline(simplified),
    altitudes: simplified.map(({ altitude }) => Math.round(altitude)),
    seconds: simplified.map(({ seconds }) => Math.round(seconds)),
    measurements: {
      avgSpeed: Number((sum(speeds) / speeds.length).toFixed(1)),
      maxSpeed: Number(Math.max(...speeds).toFixed(1)),
      distance: km * 1000,
      elevationGain: Math.round(sum(climbs)),
      maxElevation: Math.round(Math.max(...altitudes)),
    },
  };
}

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
