import { createHash } from 'node:crypto';
import type { ClubKey } from './content/clubs';
import type { EventKey } from './content/events';
import type { RiderKey } from './content/riders';

/** An id like those of the services: it says nothing, and is the same each time the community is made. */
export const idOf = (kind: string, name: string | number): string =>
  createHash('sha256').update(`${kind}/${name}`).digest('hex').slice(0, 24);

export const riderId = (rider: RiderKey) => idOf('rider', rider);
export const clubId = (club: ClubKey) => idOf('club', club);
export const eventId = (event: EventKey) => idOf('event', event);
