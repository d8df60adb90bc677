import { configService } from '@/core/config/configService';
import type { Coordinates } from '@/model/records';
import { deployment } from '@/platform/deployment';
import { type HttpResponse, http } from './http';

type Pair = readonly [longitude: number, latitude: number];

interface Matches {
  /** Each is a part of the way; none where no road is near. */
  readonly matchings?: readonly { readonly geometry?: { readonly coordinates?: readonly Pair[] } }[];
}

/** Matches recorded positions, 100 at most, to the map's roads. Empty where the map has none. */
export async function matchToRoads(
  positions: readonly Coordinates[],
  signal?: AbortSignal,
): Promise<readonly Pair[]> {
  const path = positions.map(({ latitude, longitude }) => `${longitude},${latitude}`).join(';');
  const { data }: HttpResponse<Matches> = await http.get(
    `${deployment.hosts.mapbox}/matching/v5/mapbox/cycling/${path}`,
    {
      signal,
      params: {
        geometries: 'geojson',
        overview: 'full',
        access_token: configService.buildConfig.MAPBOX_TOKEN,
      },
    },
  );
  return (data.matchings ?? []).flatMap(({ geometry }) => geometry?.coordinates ?? []);
}
