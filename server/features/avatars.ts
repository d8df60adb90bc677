import type { Services } from '../core/services';

/** Leads to a rider's picture of the moment. There is always one: who has no photo gets a drawing. */
export const latestPictureOf = ({ origin }: Services, rider: string): string =>
  `${origin}/api/v1/images/profiles/${rider}/avatar`;

/** The address of a rider's picture itself, where they have one. */
export const avatarOf = (services: Services, rider: string): string =>
  services.tables.profiles.get(rider)?.avatarUrl ?? latestPictureOf(services, rider);
