/*
 * Builds a rider's profile for a given viewer, from the stored row and from data in other tables.
 * Both ways in refuse an unknown rider, then pass the row to one shared step that adds follows,
 * section counts and bikes. For a rider's own profile the viewer is the rider, and settings are
 * added; for another viewer, private fields are blanked before that step. Lists and counts are
 * computed again on each call.
 */
import { DomainObjects, GarageLocations } from '../../src/model/entities';
import type { Bike, PrivateProfile, Product, ProfilePreview, RiderProfile } from '../../src/model/records';
import { withNulls } from '../core/data';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { relationId, type StoredProfile } from '../core/tables';
import { attends, isOver } from './attendance';
import { clubsOf, findClub } from './clubAccess';
import { defaultSettings } from './settings';
import { productFor } from './visibleMedia';
import { isRide, postsFor } from './visiblePosts';

/** The profile of a rider who has just signed up. */
export const newProfile = (_id: string, createdAt: number): StoredProfile => ({
  _id,
  createdAt,
  username: '',
  bio: '',
  location: { humanized: '', remoteResource: {} },
  accountTypes: [],
  ridingStyles: [],
  ridingSkills: [],
  isAdmin: false,
  isBeta: false,
  isSupport: false,
  viewedTutorial: false,
});

/** A profile for its own rider. */
export function ownProfile(services: Services, rider: string): RiderProfile {
  const profile = services.tables.profiles.get(rider);
  if (!profile) throw new Refusal(404, 'profile_not_found');
  // The defaults stand in while the rider has no settings row. Only these three fields reach the
  // answer, whatever else the row holds.
  const { isMetric, theme, videoAutoplay } = services.tables.settings.get(rider) ?? defaultSettings;
  return { ...addRelatedData(services, profile, rider), settings: { isMetric, theme, videoAutoplay } };
}

/** A profile for another rider, the `viewer`, without private fields. */
export function publicProfile(services: Services, id: string, viewer: string): RiderProfile {
  const { profiles, deletedProfiles, blocks } = services.tables;
  // Tested first, so a deleted account gives 410 whether or not a profile row or a block exists
  // too.
  if (deletedProfiles.has(id)) throw new Refusal(410, 'profile_deleted');
  const profile = profiles.get(id);
  // The order of the ids matters: the pair with the profile's rider first leads to a refusal, the
  // reverse pair doesn't. A blocked viewer gets the same answer as for an unknown id.
  if (!profile || blocks.has(relationId(id, viewer))) throw new Refusal(404, 'profile_not_found');
  // `withoutPrivate` has to be spread last, so that its undefined values replace the stored ones.
  return addRelatedData(services, { ...profile, ...withoutPrivate }, viewer);
}

/** Takes the place of the fields that only the rider themselves may see. */
const withoutPrivate: Readonly<Record<keyof StoredProfile & keyof PrivateProfile, undefined>> = {
  viewedTutorial: undefined,
  TOSAgreements: undefined,
  marketingAgreements: undefined,
  appVersionMeta: undefined,
  adminSettings: undefined,
  facebookId: undefined,
};

/** Adds the rider's data from other tables. */
function addRelatedData(services: Services, profile: StoredProfile, viewer: string): RiderProfile {
  const { follows } = services.tables;
  const { _id } = profile;
  // With the rows A to B and C to A, rider A is following B and has C as a follower.
  const following = follows.filter(({ source }) => source === _id).map(({ sink }) => ({ _id: sink }));
  const followers = follows.filter(({ sink }) => sink === _id).map(({ source }) => ({ _id: source }));
  const previews = previewsOf(services, _id, viewer);
  return {
    ...withNulls(profile, ['avatarUrl', 'bannerImage', 'mediaGallery', 'ridingSkills']),
    following,
    followingCount: following.length,
    followers,
    followersCount: followers.length,
    previews,
    bikes: previews.Bike.details,
  };
}

/** The number of entries in each section of a profile, and the garage's products themselves. */
function previewsOf(services: Services, rider: string, viewer: string) {
  const { tables } = services;
  const owned = tables.products.filter(({ turs }) => turs.owner === rider);
  const garage = <Item extends Product>(
    type: DomainObjects,
    location = GarageLocations.INVENTORY,
  ): ProfilePreview<Item> => {
    // Type and location must both match, so gear on the wishlist doesn't count as gear in the
    // inventory.
    const found = owned.filter((item) => item.type === type && item.product.location === location);
    const details = found.map((stored) => productFor(viewer, stored, services.now()) as Item);
    return { count: found.length, details };
  };
  // Other riders only see past events.
  const events = tables.events.filter(
    (event) => attends(services, rider, event) && (rider === viewer || isOver(services, event)),
  );
  const { isListed } = postsFor(services, viewer);
  // The count depends on the viewer: rides that aren't listed for them are left out.
  const rides = tables.posts.group(rider).filter((post) => isRide(post) && isListed(post));
  return {
    Bike: garage<Bike>(DomainObjects.Bike),
    Gear: garage(DomainObjects.Gear),
    [GarageLocations.WISHLIST]: garage(DomainObjects.Gear, GarageLocations.WISHLIST),
    Club: preview([...clubsOf(services, rider)].filter((id) => !findClub(services, id)?.archived).length),
    Event: preview(events.length),
    Activity: preview(rides.length),
  };
}

/**
 * For sections that show only a number: `details` stays empty even when `count` is above zero.
 */
const preview = (count: number): ProfilePreview => ({ count, details: [] });
