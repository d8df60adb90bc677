/*
 * Builds the style document that tells a Mapbox client where to get tiles and how to draw them.
 * The layers come from the same paints as the static images, so a change to a paint affects both.
 * Their order is the drawing order: ground, sea, paints, then labels on top.
 */
import { type Paint, paints, type Stops } from './drawing';
import { labels } from './labels';
import { type ThemeName, themes } from './themes';
import { MAX_ZOOM } from './tiles';

/** The Mapbox style document. Its tile URL contains the same `token`. */
export function mapStyle(name: ThemeName, origin: string, token: string) {
  const theme = themes[name];
  const tiles = `${origin}/api.mapbox.com/v4/brumo.solvena/{z}/{x}/{y}.vector.pbf`;
  return {
    version: 8,
    name: `Brumo ${name}`,
    center: [14.65, 43.17],
    zoom: 8,
    sources: {
      solvena: {
        type: 'vector',
        tiles: [`${tiles}?access_token=${encodeURIComponent(token)}`],
        maxzoom: MAX_ZOOM,
      },
    },
    layers: [
      { id: 'ground', type: 'background', paint: { 'background-color': theme.ground } },
      {
        id: 'sea',
        type: 'fill',
        source: 'solvena',
        'source-layer': 'sea',
        paint: { 'fill-color': theme.sea },
      },
      ...paints(theme).map(toStyleLayer),
      ...labels(theme),
    ],
  };
}

/**
 * Optional properties are spread in only when present, so the document has no undefined entries.
 */
function toStyleLayer({ id, layer, only, from, colour, opacity, width, dash }: Paint) {
  const common = {
    id,
    source: 'solvena',
    'source-layer': layer,
    ...(from !== undefined && { minzoom: from }),
    ...(only && { filter: ['==', ['get', only[0]], only[1]] }),
  };
  if (!width) {
    const paint = {
      'fill-color': colour,
      ...(opacity && { 'fill-opacity': byZoom(opacity), 'fill-antialias': false }),
    };
    return { ...common, type: 'fill', paint };
  }
  return {
    ...common,
    type: 'line',
    layout: { 'line-cap': dash ? 'butt' : 'round', 'line-join': 'round' },
    paint: {
      'line-color': colour,
      'line-width': byZoom(width),
      ...(opacity && { 'line-opacity': byZoom(opacity) }),
      ...(dash && { 'line-dasharray': dash }),
    },
  };
}

/**
 * The expression takes zooms and values in one flat list: stops [10, 1] and [14, 4] end as 10, 1,
 * 14, 4.
 */
const byZoom = (stops: Stops) => ['interpolate', ['linear'], ['zoom'], ...stops.flat()];
