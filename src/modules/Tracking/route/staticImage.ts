import { configService } from '@/core/config/configService';
import { encodePolyline } from '@/model/polyline';
import type { Coordinates, LocationFix } from '@/model/records';
import { deployment } from '@/platform/deployment';
import { roundDegrees } from './cleanup';

/**
 * The address of a map with the route; empty without a route. While the address is too long, every second position is
 * removed.
 */
export function genStaticImage(fixes: readonly LocationFix[]): string {
  if (!fixes.length) return '';
  const { STATIC_IMAGE_MAX_LENGTH: limit } = configService.unsafeConfig();
  // Each position takes at least two characters, so very long routes need not be encoded to know that they don't fit.
  const url = fixes.length * 2 < limit ? generateUrl(fixes) : undefined;
  if (url && url.length < limit) return url;
  return fixes.length > 1 ? genStaticImage(fixes.filter((_, index) => index % 2 === 0)) : '';
}

function generateUrl(fixes: readonly LocationFix[]): string {
  const { MAP_DARK_THEME_STYLE_ID } = configService.unsafeConfig();
  const points = fixes.map(({ coords: { latitude, longitude } }) => ({
    latitude: roundDegrees(latitude),
    longitude: roundDegrees(longitude),
  }));
  const pair = (point?: Coordinates) => `${point?.longitude},${point?.latitude}`;
  const overlays = [
    `pin-s+7e9935(${pair(points[0])})`,
    `pin-s-embassy+B22524(${pair(points.at(-1))})`,
    `path+e6b839(${encodeURIComponent(encodePolyline(points))})`,
  ];
  const style = `${deployment.hosts.mapbox}/styles/v1/${MAP_DARK_THEME_STYLE_ID}/static`;
  return `${style}/${overlays}/auto/500x300@2x?access_token=${configService.buildConfig.MAPBOX_TOKEN}`;
}
