import type { Feature, OpenRequest } from '../core/feature';
import { Refusal, Reply } from '../core/http';
import { mapStyle } from './style';
import { type ThemeName, themes } from './themes';
import { tile } from './tiles';

/** Stands in for Mapbox: styles, vector tiles, static images and map matching of the demonstration land. */
export const mapbox: Feature = {
  open: {
    'GET api.mapbox.com/styles/v1/brumo/:style': (request) => {
      const token = accessToken(request);
      return mapStyle(themeName(request), request.services.origin, token);
    },
    'GET api.mapbox.com/v4/brumo.solvena/:zoom/:x/:file': (request) => {
      accessToken(request);
      const [zoom, x, y] = [
        request.params.zoom,
        request.params.x,
        request.params.file?.replace('.vector.pbf', ''),
      ].map(Number);
      const content = tile(zoom ?? 0, x ?? 0, y ?? 0);
      return content ? new Reply(200, content, { 'Content-Type': 'application/x-protobuf' }) : undefined;
    },
  },
};

function accessToken({ query }: OpenRequest): string {
  const token = query.get('access_token');
  if (!token) throw new Refusal(401, 'Not Authorized - No Token');
  return token;
}

function themeName({ params }: OpenRequest): ThemeName {
  if (params.style === undefined || !Object.hasOwn(themes, params.style))
    throw new Refusal(404, 'Style not found');
  return params.style as ThemeName;
}
