import type { Services } from '../core/services';

/** A URL that always shows the rider's current picture, or a drawing for riders without a photo. */
export const latestPictureOf = ({ origin }: Services, rider: string): string =>
  `${origin}/api/v1/images/profiles/${rider}/avatar`;

/** The URL of the rider's photo itself, or `latestPictureOf` for riders without one. */
export const avatarOf = (services: Services, rider: string): string =>
  services.tables.profiles.get(rider)?.avatarUrl ?? latestPictureOf(services, rider);
