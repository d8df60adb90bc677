import { deployment } from '../deployment';

/**
 * Adds the access token, which the map service requires with each request, but only to requests to that
 * service.
 */
export function withAccessToken(url: string): string {
  const { settings, hosts } = deployment;
  if (!settings.MAPBOX_TOKEN || !url.startsWith(`${hosts.mapbox}/`)) return url;
  const withToken = new URL(url);
  withToken.searchParams.set('access_token', settings.MAPBOX_TOKEN);
  return withToken.href;
}
