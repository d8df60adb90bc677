/*
 * Hashes kind and name together into 24 hexadecimal digits, so a club and an event with equal
 * names still get different ids.
 */
import { createHash } from 'node:crypto';
import type { ClubKey } from './content/clubs';
import type { EventKey } from './content/events';
import type { RiderKey } from './content/riders';

/** An opaque id, the same each time the community is made. */
export const idOf = (kind: string, name: string | number): string =>
  createHash('sha256').update(`${kind}/${name}`).digest('hex').slice(0, 24);

export function riderId(rider: RiderKey): string {
  const id = riderIds.get(rider) ?? idOf('rider', rider);
  riderIds.set(rider, id);
  return id;
}
/**
 * Spares hashing a rider twice; `riderId` can stand above it because the map is only read when
 * called.
 */
const riderIds = new Map<RiderKey, string>();

export const clubId = (club: ClubKey) => idOf('club', club);
export const eventId = (event: EventKey) => idOf('event', event);
