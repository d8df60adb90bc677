/*
 * Builds the style layers for names and place marks from a theme. Small helpers assemble the
 * repeated parts: `layer` the source and minimum zoom, `symbols` a text layer, `text` and `ink`
 * its layout and colours. The values are style expressions, evaluated for each feature by the
 * map's renderer, so nothing is computed here from actual places.
 */
import type { PlaceKind } from '../world/places';
import type { LayerName } from './layers';
import type { Theme } from './themes';

/** The label layers. Later ones are placed first and take precedence, so roads come first in the list. */
export function labels(theme: Theme) {
  // `more` is spread last and can therefore override the defaults.
  const text = (size: unknown, more: object = {}) => ({
    'text-field': ['get', 'name'],
    'text-font': ['sans-serif'],
    'text-size': size,
    ...more,
  });
  const ink = (colour: unknown, halo = 1.6) => ({
    'text-color': colour,
    'text-halo-color': theme.halo,
    'text-halo-width': halo,
  });
  // Text follows the line and repeats every 320 pixels.
  const along = { 'symbol-placement': 'line', 'symbol-spacing': 320 };
  // Anchoring the text at its top and shifting it down puts it under the place's mark.
  const below = { 'text-anchor': 'top', 'text-offset': [0, 0.6], 'text-max-width': 8 };
  const isPass = ['==', ['get', 'kind'], 'pass'];
  const isPeak = ['==', ['get', 'kind'], 'peak'];
  // Marks appear at lower zoom levels than their names. Negating the population gives larger towns
  // the lower sort key, so they are placed first when labels collide. A town of 10,000 has text
  // size 11 at zoom 7 and 18 at zoom 13.
  return [
    symbols('street names', 'streets', 14.5, text(11, along), ink(theme.quietText)),
    symbols('road names', 'roads', 10, text(11, along), ink(theme.quietText, 2)),
    symbols('waters', 'landmarks', 9, text(12, { 'text-max-width': 7 }), ink(theme.waterText, 1), [
      '!',
      isPeak,
    ]),
    symbols('peaks', 'landmarks', 9.5, text(10.5), ink(theme.quietText), isPeak),
    {
      ...layer('place marks', 'places', 11.5),
      type: 'circle',
      filter: ['!', isPass],
      paint: mark(markColour(theme), theme.halo),
    },
    symbols('places', 'places', 12.5, text(11.5, below), ink(markColour(theme)), ['!', isPass]),
    {
      ...layer('pass marks', 'places', 9),
      type: 'circle',
      filter: isPass,
      paint: mark(theme.marks.pass, theme.halo),
    },
    symbols('passes', 'places', 9.5, text(11.5, below), ink(theme.marks.pass), isPass),
    symbols(
      'towns',
      'towns',
      0,
      text(townSize, { 'symbol-sort-key': ['-', 0, ['get', 'population']] }),
      ink(theme.text),
    ),
  ];
}

/** Labels of larger towns are larger, and all grow with the zoom level. */
const townSize = [
  'interpolate',
  ['linear'],
  ['zoom'],
  7,
  ['interpolate', ['linear'], ['get', 'population'], 0, 9, 20_000, 13],
  13,
  ['interpolate', ['linear'], ['get', 'population'], 0, 14, 20_000, 22],
];

/**
 * The `Record` type demands an entry for every place kind, so a new kind fails to compile until it
 * has a mark.
 */
const MARKS: Readonly<Record<PlaceKind, keyof Theme['marks']>> = {
  pass: 'pass',
  viewpoint: 'sight',
  castle: 'sight',
  beach: 'sight',
  café: 'food',
  restaurant: 'food',
  workshop: 'service',
  fuel: 'service',
  ferry: 'service',
  'riding school': 'service',
  campsite: 'rest',
  lodging: 'rest',
};

/**
 * A 'match' expression takes pairs of kind and colour, then the fallback, here the text colour.
 */
const markColour = (theme: Theme) => [
  'match',
  ['get', 'kind'],
  ...Object.entries(MARKS).flatMap(([kind, mark]) => [kind, theme.marks[mark]]),
  theme.text,
];

/**
 * The radius grows from 2.5 at zoom 9 to 5 at zoom 13, so it is 3.75 at zoom 11.
 */
const mark = (colour: unknown, edge: string) => ({
  'circle-color': colour,
  'circle-radius': ['interpolate', ['linear'], ['zoom'], 9, 2.5, 13, 5],
  'circle-stroke-color': edge,
  'circle-stroke-width': 1.5,
});

const layer = (id: string, name: LayerName, minzoom: number) => ({
  id,
  source: 'solvena',
  'source-layer': name,
  minzoom,
});

/**
 * Without a filter the key is left out altogether.
 */
const symbols = (
  id: string,
  name: LayerName,
  minzoom: number,
  layout: object,
  paint: object,
  filter?: readonly unknown[],
) => ({ ...layer(id, name, minzoom), type: 'symbol', layout, paint, ...(filter && { filter }) });
