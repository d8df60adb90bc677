/*
 * Draws a static map as one SVG string. The view is either given or fitted around the pins and
 * paths; from it come a scale, a corner and a viewport, which projects everything that follows.
 * The order of the parts is the stacking order: sea, map layers, rides, town names, and pins on
 * top. Map layers are clipped to slightly more than the visible area, while rides and pins are
 * written in full.
 */
import { lighter } from '../pictures/colour';
import { n } from '../pictures/svg';
import type { Point } from '../world/geometry';
import { type Spot, toSpot } from '../world/grid';
import { demonstrationTown } from '../world/towns';
import { type Box, clipLine, clipOutline, overlaps } from './clip';
import { type Paint, paints, valueAt } from './drawing';
import { layer } from './layers';
import { fromMercator, toMercator, Viewport } from './mercator';
import type { Path, Pin } from './overlays';
import { type Theme, type ThemeName, themes } from './themes';
import { toleranceAt } from './tiles';

interface ImageRequest {
  readonly theme: ThemeName;
  readonly pins: readonly Pin[];
  readonly paths: readonly Path[];
  /** Without a view, the image shows all pins and paths. */
  readonly view?: View | undefined;
  readonly width: number;
  readonly height: number;
  /** The pixel ratio. */
  readonly density: number;
}

export interface View {
  readonly centre: Point;
  readonly zoom: number;
}

/** Pixels across the whole world at zoom 0. */
const WORLD = 512;
/** The margin around the overlays, mostly for the height of the pins. */
const MARGIN = { x: 30, y: 42 };
/**
 * Limits only the fitted view. A single point has no extent, so its scale is infinite and this is
 * the zoom it gets.
 */
const MAX_ZOOM = 15;

/** Draws a static map with a ride or some pins on it. */
export function drawImage({ theme: name, pins, paths, view, width, height, density }: ImageRequest): string {
  const theme = themes[name];
  const points = [...pins.map(({ point }) => point), ...paths.flatMap((path) => path.points)];
  const { centre, zoom } = view ?? viewOf(points, width, height);
  const scale = WORLD * 2 ** zoom;
  const [x, y] = toMercator(centre);
  // The corner is a share of the world, as Mercator positions are, so half the image is divided by
  // the scale first.
  const corner = [x - width / 2 / scale, y - height / 2 / scale] as const;
  const viewport = new Viewport(corner, scale, width, height);
  // The margin of 20 units keeps the cut edges of clipped lines and areas outside the picture.
  const bounds = viewport.bounds(20);
  const project = (point: Point) => viewport.project(toSpot(point));
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width * density}" height="${height * density}" viewBox="0 0 ${width} ${height}">`,
    `<rect width="${width}" height="${height}" fill="${theme.sea}"/>`,
    ...paints(theme).map((paint) => draw(paint, zoom, bounds, viewport)),
    ...paths.map((path) => {
      const course = trace(path.points.map(project));
      const line = (colour: string, breadth: number) =>
        `<path d="${course}" fill="none" stroke="${colour}" stroke-width="${breadth}" stroke-linejoin="round" stroke-linecap="round"/>`;
      // The edge comes first and is 2 units wider, so 1 unit of it shows on each side of the ride.
      return line(theme.rideEdge, path.width + 2) + line(path.colour, path.width);
    }),
    ...townNames(theme, zoom, bounds, viewport),
    ...pins.map((pin) => drawPin(pin, project(pin.point))),
    '</svg>',
  ].join('');
}

/** The closest view that shows all points. */
function viewOf(points: readonly Point[], width: number, height: number): View {
  const places = (points.length > 0 ? points : [demonstrationTown]).map(toMercator);
  const [west, east] = range(places.map(([x]) => x));
  const [north, south] = range(places.map(([, y]) => y));
  // The tighter direction decides. In an image of 500 by 300, 440 by 216 units remain inside the
  // margins. Points that span 0.001 by 0.0004 of the world allow scales of 440000 and 540000; the
  // smaller one gives a zoom of log2(440000 / 512), about 9.75.
  const scale = Math.min((width - 2 * MARGIN.x) / (east - west), (height - 2 * MARGIN.y) / (south - north));
  const centre = fromMercator([(west + east) / 2, (north + south) / 2]);
  return { centre, zoom: Math.min(MAX_ZOOM, Math.log2(scale / WORLD)) };
}

const range = (values: readonly number[]) => [Math.min(...values), Math.max(...values)] as const;

function draw(paint: Paint, zoom: number, bounds: Box, viewport: Viewport): string {
  const { only, colour, width, opacity, dash } = paint;
  if (zoom < (paint.from ?? 0)) return '';
  // Zoom 9.75 rounds to level 9 here and a tolerance of about 55 m. From zoom 14.5 on the level is
  // 14, where nothing is simplified.
  const outlines = layer(paint.layer, toleranceAt(Math.round(zoom - 1)))
    .filter(({ box, properties }) => overlaps(box, bounds) && (!only || properties[only[0]] === only[1]))
    .flatMap(({ lines }) => lines);
  // A paint with a width draws lines, one without fills areas. Clipping can cut a line into
  // several pieces, while an outline remains one ring, closed with "z".
  const isLine = width !== undefined;
  const course = outlines
    .flatMap((line) => (isLine ? clipLine(line, bounds) : [clipOutline(line, bounds)]))
    .filter(({ length }) => length > 1)
    .map((line) => trace(line.map((spot) => viewport.project(spot))) + (isLine ? '' : 'z'))
    .join('');
  if (course === '') return '';
  const opacityAttribute = opacity ? ` opacity="${n(valueAt(opacity, zoom), 2)}"` : '';
  if (!isLine) return `<path d="${course}" fill="${colour}"${opacityAttribute}/>`;
  const breadth = valueAt(width, zoom);
  // Dashes are multiples of the line width, as in a Mapbox style, but SVG expects units: [2, 1] at
  // a width of 3 becomes 6 and 3.
  const dashes = dash ? ` stroke-dasharray="${dash.map((part) => n(part * breadth)).join(' ')}"` : '';
  return `<path d="${course}" fill="none" stroke="${colour}" stroke-width="${n(breadth)}" stroke-linejoin="round"${dashes}${opacityAttribute}/>`;
}

/** The labels of the largest visible towns, as far as they fit. */
function townNames(theme: Theme, zoom: number, bounds: Box, viewport: Viewport): string[] {
  // Positions of the labels placed so far. Towns that come first in the layer win: after one at
  // (100, 100), a town at (180, 110) gets no label, but one at (195, 110) does.
  const labelled: Spot[] = [];
  return layer('towns')
    .filter(({ box }) => overlaps(box, bounds))
    .flatMap(({ lines, properties }) => {
      const [x, y] = viewport.project(lines[0]?.[0] ?? [0, 0]);
      if (labelled.some(([otherX, otherY]) => Math.abs(otherX - x) < 90 && Math.abs(otherY - y) < 20))
        return [];
      labelled.push([x, y]);
      const size = Number(properties.population) > 5000 || zoom > 11 ? 13 : 11;
      return `<text x="${n(x)}" y="${n(y + 15)}" text-anchor="middle" font-family="Overpass,Helvetica,Arial,sans-serif" font-size="${size}" fill="${theme.text}" stroke="${theme.halo}" stroke-width="3" stroke-linejoin="round" paint-order="stroke">${properties.name}</text>`;
    });
}

/** Draws a pin with its tip at this position. */
function drawPin({ colour, isLarge, symbol }: Pin, [x, y]: Spot): string {
  // Both pictures are centred on the pin's head, 20 units above the tip. The head ends 29 units
  // above the tip, or 40.6 on a large pin, which the vertical margin of a fitted view has to
  // cover.
  const picture =
    symbol === 'embassy'
      ? '<path d="M-3 -15v-9M-3 -23.5h7l-2 2.5 2 2.5h-7" fill="none" stroke="#fff" stroke-width="1.6"/>'
      : '<circle cy="-20" r="3.6" fill="#fff"/>';
  return (
    `<g transform="translate(${n(x)} ${n(y)})${isLarge ? ' scale(1.4)' : ''}">` +
    '<ellipse rx="4.5" ry="1.8" fill="#000" opacity=".3"/>' +
    `<path d="M0 0C-2 -6 -9 -11 -9 -20a9 9 0 0 1 18 0C9 -11 2 -6 0 0z" fill="${colour}" stroke="${lighter(colour, 0.75)}" stroke-width="1.2"/>${picture}</g>`
  );
}

/** An SVG path with relative coordinates, which are shorter. */
function trace(places: readonly Spot[]): string {
  // Positions are rounded to tenths before the differences are taken, so rounding errors do not
  // add up along a ride. Points (10.04, 5) and (12.36, 5) become "M10 5l2.4 0".
  let [beforeX, beforeY] = [0, 0];
  return places
    .map((place, index) => {
      const [x, y] = place.map((value) => Math.round(value * 10)) as [number, number];
      const step = `${index === 0 ? 'M' : 'l'}${(x - beforeX) / 10} ${(y - beforeY) / 10}`;
      [beforeX, beforeY] = [x, y];
      return step;
    })
    .join('');
}
