/**
 * Generates the island: `npx tsx server/world/make && npx biome check --write server/world` writes `land.json` and
 * `heights.br`, in about two minutes. Afterwards, adapt `places.ts` and the demonstration riders' rides to the new
 * roads.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { encodePolyline } from '../../../src/model/polyline';
import { curve } from '../curve';
import { grid, type Spot, toPoint, toSpot } from '../grid';
import { heightAt, heightsFile, packHeights } from '../heights';
import { distance } from '../lines';
import { fractal } from '../noise';
import { simplify } from '../simplify';
import { type Town, towns } from '../towns';
import { plan, type Stop } from './plan';
import { lakeShores, rivers } from './rivers';
import { growStreets, resample } from './streets';
import { makeTerrain } from './terrain';
import { Ways } from './ways';

/** The minimum distance between a river and a street, in metres. */
const BANK = 35;

const terrain = makeTerrain();
const height = (spot: Spot) => heightAt(spot, terrain.heights);
/**
 * Ground below 2.5 metres already counts as water, which keeps roads and streets a little above
 * the shore. Lake cells count whatever their height.
 */
const isWater = (spot: Spot) => height(spot) < 2.5 || terrain.lakes[cellOf(spot)] !== 0;

const ways = new Ways(height, isWater);
/**
 * The order of `plan` matters: `ways` remembers what it has built, so a later road can follow an
 * earlier one and gets sections only where it leaves it. Bending comes after routing, because
 * `Ways` works with spots on its own grid.
 */
const roads = plan.map(([name, kind, ...stops]) => ({
  name,
  class: kind,
  sections: ways.build(stops.map(place), kind).map((section) => section.map(bendSlightly)),
}));
/**
 * These lines are what streets branch off from, so none start at a gravel road.
 */
const lines = roads
  .filter((road) => road.class !== 'gravel')
  .flatMap((road) => road.sections.map((section) => curve(section, 6)));

const waterways = rivers(terrain);

writeFileSync(heightsFile, packHeights(terrain.heights));
writeFileSync(
  join(__dirname, '../land.json'),
  `${JSON.stringify(
    {
      roads: roads.map((road) => ({ ...road, sections: road.sections.map(encode) })),
      rivers: waterways.map(({ line, width }) => ({ width, line: encode(line) })),
      lakes: lakeShores(terrain).map(encode),
      streets: Object.fromEntries(towns.map((town) => [town.id, streets(town).map(encode)])),
    },
    null,
    2,
  )}\n`,
);

function place(stop: Stop): Spot {
  if (typeof stop !== 'string') return [stop[0] * 1000, stop[1] * 1000];
  const town = towns.find(({ name }) => name === stop);
  if (!town) throw new Error(`There is no town ${stop}`);
  return toSpot(town);
}

/** Bends a straight road slightly. */
function bendSlightly([x, y]: Spot): Spot {
  // The shift, at most 90 metres along each axis, depends on the position alone. Spots that
  // several sections share therefore move together, and junctions stay joined.
  return [x + 90 * fractal(x / 1100, y / 1100, 91, 2), y + 90 * fractal(x / 1100, y / 1100, 95, 2)];
}

function streets(town: Town): Spot[][] {
  // The centre is bent like the roads, or it would drift away from those that stop there.
  const middle = bendSlightly(toSpot(town));
  // With 10,000 inhabitants this gives 150 + 9.5 * 100 = 1100 metres.
  const radius = 150 + 9.5 * Math.sqrt(town.population);
  const isNear = (spot: Spot) => distance(spot, middle) < radius;
  const through = lines.flatMap((line) => partsWhere(line, isNear));
  const banks = waterways.flatMap(({ line }) => resample(curve(line, 4), BANK)).filter(isNear);
  const isFree = (spot: Spot) => canBuild(spot) && banks.every((bank) => distance(bank, spot) > BANK);
  return growStreets(town.id, middle, radius, through, isFree).map((street) => simplify(street, 3));
}

function canBuild([x, y]: Spot): boolean {
  // Height differences across 100 metres in both directions give the gradient; 0.25 means 25
  // metres up on 100.
  const slope =
    Math.hypot(height([x + 50, y]) - height([x - 50, y]), height([x, y + 50]) - height([x, y - 50])) / 100;
  return slope < 0.25 && !isWater([x, y]);
}

/** The parts of a line that match. */
function partsWhere(line: readonly Spot[], matches: (spot: Spot) => boolean): Spot[][] {
  const parts: Spot[][] = [];
  let part: Spot[] = [];
  for (const spot of line) {
    // A part joins the result with its second spot and keeps growing there, since `parts` holds
    // the same array. Lone spots are dropped: no, yes, yes, yes, no, yes gives one part of three
    // spots.
    if (!matches(spot)) part = [];
    else if (part.push(spot) === 2) parts.push(part);
  }
  return parts;
}

function cellOf([x, y]: Spot): number {
  return Math.round(y / grid.cellSize) * grid.columns + Math.round(x / grid.cellSize);
}

function encode(line: readonly Spot[]): string {
  return encodePolyline(line.map(toPoint));
}
