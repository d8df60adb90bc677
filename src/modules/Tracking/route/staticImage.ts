import { configService } from '@/core/config/configService';
import { encodePolyline } from '@/model/polyline';
import type { Coordinates, LocationFix } from '@/model/records';
import { deployment } from '@/platform/deployment';
import { round } from './cleanup';

type Points = readonly Coordinates[];

/** The address of a map with the route on it; an empty text without a route. */
export const genStaticImage = (fixes: readonly LocationFix[]): string =>
  generateUrl(
    fixes.map(({ coords }) => ({ latitude: round(coords.latitude), longitude: round(coords.longitude) })),
  );

/** Of a route that makes the address too long, every second point is left out until it fits. */
function generateUrl(points: Points): string {
  if (!points.length) return '';
  const { STATIC_IMAGE_MAX_LENGTH: limit } = configService.unsafeConfig();
  // Each point takes two letters at least, so that the longest routes need not be written out to see that.
  const url = points.length * 2 < limit ? writeUrl(points) : undefined;
  if (url && url.length < limit) return url;
  return points.length > 1 ? generateUrl(points.filter((_, index) => index % 2 === 0)) : '';
}

function writeUrl(points: Points): string {
  const { MAP_DARK_THEME_STYLE_ID, MAPBOX_TOKEN } = configService.unsafeConfig();
  const pair = (point?: Coordinates) => `${point?.longitude},${point?.latitude}`;
  const overlays = [
    `pin-s+7e9935(${pair(points[0])})`,
    `pin-s-embassy+B22524(${pair(points.at(-1))})`,
    `path+e6b839(${encodeURIComponent(encodePolyline(points))})`,
  ];
  const style = `${deployment.hosts.mapbox}/styles/v1/${MAP_DARK_THEME_STYLE_ID}/static`;
  return `${style}/${overlays}/auto/500x300@2x?access_token=${MAPBOX_TOKEN}`;
}
