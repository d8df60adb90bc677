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
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last) return '';
  const { STATIC_IMAGE_MAX_LENGTH, MAP_DARK_THEME_STYLE_ID, MAPBOX_TOKEN } = configService.unsafeConfig();
  const overlays = [
    `pin-s+7e9935(${first.longitude},${first.latitude})`,
    `pin-s-embassy+B22524(${last.longitude},${last.latitude})`,
    `path+e6b839(${encodeURIComponent(encodePolyline(points))})`,
  ];
  const style = `${deployment.hosts.mapbox}/styles/v1/${MAP_DARK_THEME_STYLE_ID}/static`;
  const url = `${style}/${overlays}/auto/500x300@2x?access_token=${MAPBOX_TOKEN}`;
  if (url.length < STATIC_IMAGE_MAX_LENGTH) return url;
  return points.length > 1 ? generateUrl(points.filter((_, index) => index % 2 === 0)) : '';
}
