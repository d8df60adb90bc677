/*
 * Reports what is known about the signed-in rider as analytics properties and renders nothing. The
 * profile is sent whenever it changes, once it is no longer the initial one. Metrics, club
 * ownership and the version are read once after a delay, and each is sent separately when its read
 * finishes. Beside that, a change of the rider's coordinates resets the local feed.
 */
import { useEffect } from 'react';
import { forCurrentRider } from '@/api/sessionConnection';
import { Analytics } from '@/core/analytics';
import { configService } from '@/core/config/configService';
import { getCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { AccountTypeKeys, Roles } from '@/model/community';
import type { Club, Profile } from '@/model/records';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { feedActionCreators } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';

/** By then the first screens have loaded. */
const DELAY_MS = 10_000;

/** Sets the user properties of the analytics: clubs, account types, version. */
export function UserProperties() {
  const myProfile = useMyProfile();
  const dispatch = useAppDispatch();
  // Taken out as plain numbers, so the reset below depends on the values and not on the identity
  // of the location. Both are undefined for a profile without a place.
  const { lat, lng } = myProfile.location?.remoteResource?.geometry?.location ?? {};

  useEffect(() => {
    if (!myProfile.initial) Analytics.setUserProperties(propertiesOf(myProfile));
  }, [myProfile]);

  // The reads run side by side and each handles its own failure, so one that fails is logged and
  // the others are still reported.
  useTimeout(() => {
    for (const read of [readMetrics, readClubOwnership, readVersion]) {
      forCurrentRider(read()).then((properties) => Analytics.setUserProperties(properties), logger.info);
    }
  }, DELAY_MS);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another place has another local feed
  useEffect(() => {
    // Also runs on mount, so the local feed starts empty each time this component is mounted.
    dispatch(feedActionCreators.reset('local'));
  }, [dispatch, lat, lng]);

  return null;
}

/**
 * Adds one flag for each known account type, for example isAdmin: true and isBusiness: false.
 * Sending false as well overwrites a flag that was true before the type was taken away.
 */
const propertiesOf = ({ _id, isBeta, isSupport, location, accountTypes }: Profile) => ({
  userId: _id,
  isBeta,
  isSupport,
  location: location?.humanized,
  ...Object.fromEntries(
    Object.values(AccountTypeKeys).map((type) => [`is${type}`, accountTypes.includes(type)]),
  ),
});

type Properties = Readonly<Record<string, unknown>>;

/** What the server counts for each rider. */
async function readMetrics(): Promise<Properties> {
  const { value } = await realtimeDatabase.readOnce(databasePath('users', getCurrentUserId(), 'metrics'));
  // A rider without metrics has null here, which becomes an empty set of properties.
  return (value ?? {}) as Properties;
}

/**
 * The roles tell which clubs the rider owns, but not whether a club is archived, so each owned
 * club is looked up in the directory too. With three owned clubs, one archived and one without an
 * entry, the count is 1.
 */
async function readClubOwnership(): Promise<Properties> {
  const roles = databasePath('clubs', 'user-club-roles', getCurrentUserId());
  const owned = await realtimeDatabase.readOnce(roles, { orderByChild: 'role', equalTo: Roles.OWNER });
  const clubs = await Promise.all(
    owned.children.map(({ key }) => realtimeDatabase.readOnce(databasePath('clubs', 'directory', key))),
  );
  // The check of `exists` has to come first: a role can outlast its club, and reading `archived`
  // of a missing value would throw.
  const clubAdminCount = clubs.filter(({ exists, value }) => exists && !(value as Club).archived).length;
  return { isClubAdmin: clubAdminCount > 0, clubAdminCount };
}

async function readVersion(): Promise<Properties> {
  const { APP_VERSION: packageVersion } = await configService.getResolvedConfig();
  // Without a version the property is left out instead of being sent as undefined.
  return packageVersion ? { packageVersion } : {};
}
