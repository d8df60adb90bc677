import { deployment } from '../deployment';

/**
 * Adds the access token, which the map service requires with each request, but only to requests to that
 * service.
 */
export function withAccessToken(address: string): string {
  const { settings, hosts } = deployment;
  if (!settings.MAPBOX_TOKEN || !address.startsWith(`${hosts.mapbox}/`)) return address;
  const url = new URL(address);
  url.searchParams.set('access_token', settings.MAPBOX_TOKEN);
  return url.href;
}
