import type { Feature, OpenRequest } from '../core/feature';
import { HttpResponse, Refusal, readBody } from '../core/http';
import { matchRoute } from './matching';
import { readOverlays } from './overlays';
import { drawImage, type View } from './staticImage';
import { mapStyle } from './style';
import { type ThemeName, themes } from './themes';
import { tile } from './tiles';

/** The map never changes, so clients may cache it. */
const CACHE_HEADERS = { 'Cache-Control': 'max-age=3600' };

/** A mock of Mapbox: styles, vector tiles, static images and map matching for the demonstration island. */
export const mapbox: Feature = {
  open: {
    'GET api.mapbox.com/styles/v1/:owner/:style': (request) => {
      const token = accessToken(request);
      // Uses the request's host: an Android emulator reaches this machine by another name than a browser on it.
      const { host } = request.headers;
      return mapStyle(themeOf(request), host ? `http://${host}` : request.services.origin, token);
    },

    'GET api.mapbox.com/v4/brumo.solvena/:zoom/:x/:file': (request) => {
      accessToken(request);
      // The last part also has the file's ending.
      const number = (name: string) => Number.parseInt(request.param(name), 10);
      const content = tile(number('zoom'), number('x'), number('file'));
      return new HttpResponse(200, content, { 'Content-Type': 'application/x-protobuf', ...CACHE_HEADERS });
    },

    'GET api.mapbox.com/styles/v1/:owner/:style/static/:overlays/:position/:size': (request) => {
      accessToken(request);
      const [, width, height, isDense] = /^(\d{1,4})x(\d{1,4})(@2x)?$/.exec(request.param('size')) ?? [];
      if (!width || !height) throw new Refusal(422, 'Size must be written as in "500x300"');
      const image = drawImage({
        theme: themeOf(request),
        ...readOverlays(request.param('overlays')),
        view: readView(request.param('position')),
        width: Number(width),
        height: Number(height),
        density: isDense ? 2 : 1,
      });
      return new HttpResponse(200, image, { 'Content-Type': 'image/svg+xml', ...CACHE_HEADERS });
    },

    'GET api.mapbox.com/matching/v5/mapbox/cycling/:coordinates': (request) => {
      accessToken(request);
      return matchRoute(request.param('coordinates'));
    },

    /** POST, since long routes don't fit into a URL. */
    'POST api.mapbox.com/matching/v5/mapbox/cycling': async (request) => {
      accessToken(request);
      const form = new URLSearchParams((await readBody(request.content)).toString('utf8'));
      return matchRoute(form.get('coordinates') ?? '');
    },
  },
};

/** Parses a view: "14.56,43.19,12" is a position and a zoom level, "auto" leaves both open. */
function readView(position: string): View | undefined {
  const [longitude = Number.NaN, latitude = Number.NaN, zoom = Number.NaN] = position.split(',').map(Number);
  return Number.isNaN(longitude + latitude + zoom) ? undefined : { centre: { latitude, longitude }, zoom };
}

function accessToken({ query }: OpenRequest): string {
  const token = query.get('access_token');
  if (!token) throw new Refusal(401, 'Not Authorized - No Token');
  return token;
}

function themeOf({ param }: OpenRequest): ThemeName {
  const style = param('style');
  if (param('owner') !== 'brumo' || !Object.hasOwn(themes, style)) throw new Refusal(404, 'Style not found');
  return style as ThemeName;
}
