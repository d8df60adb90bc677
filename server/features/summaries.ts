/*
 * Joins a rider's stored profile with their avatar into the short forms that lists, posts and
 * comments show. The profile is read at each call, so a changed name appears without rewriting
 * stored posts.
 */
import type { Location, Post, ProfileSummary, RidingStyle } from '../../src/model/records';
import type { Services } from '../core/services';
import { avatarOf } from './avatars';

/** A rider in a list of riders. */
export interface RiderSummary extends ProfileSummary {
  readonly profilePhotoUrl: string;
  readonly location?: Location;
  readonly ridingStyles: readonly RidingStyle[];
}

export function summaryOf(services: Services, id: string): RiderSummary {
  // A rider without a profile gets an empty name and no riding styles.
  const { username = '', accountTypes, location, ridingStyles = [] } = services.tables.profiles.get(id) ?? {};
  const avatarUrl = avatarOf(services, id);
  return { _id: id, username, accountTypes, location, ridingStyles, avatarUrl, profilePhotoUrl: avatarUrl };
}

/** The author's current name and picture, for posts and comments. */
export function authorOf(
  services: Services,
  id: string,
): Required<Pick<Post, 'authorName' | 'authorIsAdmin' | 'accountTypes' | 'profilePhotoUrl'>> {
  // `accountTypes` needs a default here, as the return type requires it.
  const { username = '', isAdmin = false, accountTypes = [] } = services.tables.profiles.get(id) ?? {};
  return {
    authorName: username,
    authorIsAdmin: isAdmin,
    accountTypes,
    profilePhotoUrl: avatarOf(services, id),
  };
}
