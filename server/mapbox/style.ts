import { paints } from './drawing';
import { type Theme, type ThemeName, themes } from './themes';
import { MAX_ZOOM } from './tiles';

/** The style document that map views load; it names the tiles' address, which needs the same `token`. */
export function mapStyle(name: ThemeName, origin: string, token: string) {
  const theme = themes[name];
  const address = `${origin}/api.mapbox.com/v4/brumo.solvena/{z}/{x}/{y}.vector.pbf`;
  return {
    version: 8,
    name: `Brumo ${name}`,
    center: [14.65, 43.17],
    zoom: 8,
    sources: {
      solvena: {
        type: 'vector',
        tiles: [`${address}?access_token=${encodeURIComponent(token)}`],
        maxzoom: MAX_ZOOM,
      },
    },
    layers: [
      { id: 'sea', type: 'background', paint: { 'background-color': theme.sea } },
      ...paints(theme).map(toStyleLayer),
      ...labels(theme),
    ],
  };
}

function toStyleLayer({
  id,
  layer,
  only,
  from,
  colour,
  opacity = 1,
  width,
  dash,
}: ReturnType<typeof paints>[number]) {
  const common = {
    id,
    source: 'solvena',
    'source-layer': layer,
    ...(from && { minzoom: from }),
    ...(only && { filter: ['==', ['get', only[0]], only[1]] }),
  };
  if (!width)
    return {
      ...common,
      type: 'fill',
      paint: { 'fill-color': colour, 'fill-opacity': opacity, 'fill-antialias': opacity === 1 },
    };
  return {
    ...common,
    type: 'line',
    layout: { 'line-cap': dash ? 'butt' : 'round', 'line-join': 'round' },
    paint: {
      'line-color': colour,
      'line-opacity': opacity,
      'line-width': ['interpolate', ['linear'], ['zoom'], ...width.flat()],
      ...(dash && { 'line-dasharray': dash }),
    },
  };
}

function labels(theme: Theme) {
  return [
    {
      id: 'road names',
      type: 'symbol',
      source: 'solvena',
      'source-layer': 'roads',
      minzoom: 10,
      layout: {
        'symbol-placement': 'line',
        'text-field': ['get', 'name'],
        'text-font': ['sans-serif'],
        'text-size': 11,
        'symbol-spacing': 320,
      },
      paint: { 'text-color': theme.quietText, 'text-halo-color': theme.halo, 'text-halo-width': 2 },
    },
    {
      id: 'street names',
      type: 'symbol',
      source: 'solvena',
      'source-layer': 'streets',
      minzoom: 14.5,
      layout: {
        'symbol-placement': 'line',
        'text-field': ['get', 'name'],
        'text-font': ['sans-serif'],
        'text-size': 11,
      },
      paint: { 'text-color': theme.quietText, 'text-halo-color': theme.halo, 'text-halo-width': 1.5 },
    },
    {
      id: 'town names',
      type: 'symbol',
      source: 'solvena',
      'source-layer': 'towns',
      layout: {
        'text-field': ['get', 'name'],
        'text-font': ['sans-serif'],
        'text-size': [
          'interpolate',
          ['linear'],
          ['zoom'],
          7,
          ['interpolate', ['linear'], ['get', 'population'], 0, 9, 20000, 13],
          13,
          ['interpolate', ['linear'], ['get', 'population'], 0, 14, 20000, 22],
        ],
        'symbol-sort-key': ['-', 0, ['get', 'population']],
        'text-padding': 6,
      },
      paint: { 'text-color': theme.text, 'text-halo-color': theme.halo, 'text-halo-width': 1.6 },
    },
  ];
}
