import type { Services } from '../core/services';
import { endSessions } from './sessions';

/** Takes a rider out, with everything that is theirs. Others find the profile deleted. */
export function removeRider(services: Services, rider: string): void {
  const { tables, now } = services;
  endSessions(services, rider);
  tables.accounts.delete(rider);
  tables.profiles.delete(rider);
  tables.deletedProfiles.put(rider, { at: now() });
  tables.settings.delete(rider);
  tables.seenConsumables.delete(rider);
}
