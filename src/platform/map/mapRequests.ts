import { deployment } from '../deployment';

/** The map service asks for the token with each request. No other host gets to see it. */
export function withAccessToken(address: string): string {
  const { settings, hosts } = deployment;
  if (!settings.MAPBOX_TOKEN || !address.startsWith(`${hosts.mapbox}/`)) return address;
  const url = new URL(address);
  url.searchParams.set('access_token', settings.MAPBOX_TOKEN);
  return url.href;
}
