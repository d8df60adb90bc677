import { LocationSetBy } from '../../src/model/entities';
import type { Location } from '../../src/model/records';
import { asList, asNumber, asRecord, asText, type Complete } from '../core/data';

/** Reads a place from a rider's input, as far as it is given. */
export function readLocation(sent: unknown): Complete<Location> | undefined {
  if (!sent) return undefined;
  const { location, humanized, googlePlaceId, remoteResource, bucketId, setBy } = asRecord(sent);
  const [longitude, latitude] = asList(asRecord(location).coordinates).map(asNumber);
  const isPoint = longitude !== undefined && latitude !== undefined;
  return {
    location: isPoint ? { type: 'Point', coordinates: [longitude, latitude] } : undefined,
    // An empty name means that the rider has chosen no place.
    humanized: typeof humanized === 'string' ? humanized : undefined,
    googlePlaceId: asText(googlePlaceId) || undefined,
    remoteResource: remoteResource ? asRecord(remoteResource) : undefined,
    bucketId: asText(bucketId) || undefined,
    setBy: Object.values(LocationSetBy).find((source) => source === setBy),
  };
}
