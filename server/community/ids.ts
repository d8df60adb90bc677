import { createHash } from 'node:crypto';
import type { ClubKey } from './content/clubs';
import type { EventKey } from './content/events';
import type { RiderKey } from './content/riders';

/** An id like those of the services: it says nothing, and is the same each time the community is made. */
export const idOf = (kind: string, name: string | number): string =>
  createHash('sha256').update(`${kind}/${name}`).digest('hex').slice(0, 24);

/** The id of a rider, of whom much is to be told. */
export function riderId(rider: RiderKey): string {
  const id = riderIds.get(rider) ?? idOf('rider', rider);
  riderIds.set(rider, id);
  return id;
}
const riderIds = new Map<RiderKey, string>();

export const clubId = (club: ClubKey) => idOf('club', club);
export const eventId = (event: EventKey) => idOf('event', event);
