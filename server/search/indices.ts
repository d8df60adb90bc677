/*
 * Builds the records that a search runs on, from the tables, the club directory and the fixed
 * catalogues of motorcycles and skills. `openIndex` picks a view by name and calls its `records`
 * function at once, so the search receives finished records. Where there is a count, such as
 * followers, members, uses or posts, the builders sort by it in descending order. The search keeps
 * this order among equally good matches, so it decides what an empty query shows first.
 */
import type { Club, ClubSummary, ProfileSummary } from '../../src/model/records';
import { motorcycles } from '../community/motorcycles';
import { asRecord } from '../core/data';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import type { StoredProfile } from '../core/tables';
import { avatarOf } from '../features/avatars';
import { pointOf } from '../features/distance';
import { catalogueSkills } from '../features/skills';
import { postsFor } from '../features/visiblePosts';
import type { SearchRecord } from './record';
import type { Index } from './search';

/** Riders who have been inactive for this long are not suggested. */
const ACTIVE_WITHIN_MS = 90 * 24 * 60 * 60 * 1000;

interface View {
  readonly searchable: readonly string[];
  /**
   * Takes the services as an argument because `views` is a single constant, while several servers
   * with separate state can exist, as in tests.
   */
  readonly records: (services: Services) => readonly SearchRecord[];
}

/** All indices by name. They are computed from the state at each search, so they are never out of date. */
const views: Readonly<Record<string, View>> = {
  profile: { searchable: ['username', 'location.humanized'], records: (services) => riders(services) },
  'profile-alive': {
    searchable: ['username', 'location.humanized'],
    // A rider without a `lastSeen` counts from the creation of the account, so new riders are
    // suggested at once. The limit is exclusive: 89 days ago is included, exactly 90 days ago is
    // not.
    records: (services) =>
      riders(
        services,
        ({ lastSeen, createdAt }) => services.now() - (lastSeen ?? createdAt) < ACTIVE_WITHIN_MS,
      ),
  },
  club: { searchable: ['name', 'location.humanized', 'styles'], records: clubs },
  'places-geo': { searchable: ['humanized'], records: places },
  hashtag: {
    searchable: ['hashtag'],
    // Spreads the values into a new array, so that sorting does not touch the table.
    records: ({ tables }) =>
      [...tables.hashtags.values()]
        .sort((a, b) => b.uses - a.uses)
        .map(({ hashtag, uses }) => ({ objectID: hashtag, hashtag, uses })),
  },
  makes: {
    searchable: ['name'],
    records: () => Object.keys(motorcycles).map((name) => ({ objectID: name, name })),
  },
  models: {
    searchable: ['name'],
    // The id includes the make, since two makes may have a model of the same name. The make is
    // also a field of its own, for filters such as `make:Pike & Dell`.
    records: () =>
      Object.entries(motorcycles).flatMap(([make, models]) =>
        Object.keys(models).map((name) => ({ objectID: `${make} ${name}`, name, make })),
      ),
  },
  skills: {
    searchable: ['label'],
    // The 0 has to be present: a filter such as `userGenerated=0` does not match records that lack
    // the attribute.
    records: ({ tables }) => [
      ...catalogueSkills.map((label) => ({ objectID: label, label, userGenerated: 0 })),
      ...tables.customSkills.values().map((skill) => ({ ...skill })),
    ],
  },
};

/** Returns an index by name. Deployments may add a prefix to the names. */
export function openIndex(services: Services, name: string): Index {
  // Compares the end of the name, so `staging_profile-alive` opens `profile-alive`. If several
  // views fit, the longest name wins. If none fits, the lookup below finds no view and the search
  // is refused with a 404.
  const [known = ''] = Object.keys(views)
    .filter((view) => name.endsWith(view))
    .sort((a, b) => b.length - a.length);
  const view = views[known];
  if (!view) throw new Refusal(404, `Index ${name} does not exist`);
  return { searchable: view.searchable, records: view.records(services) };
}

/** Riders with a name, sorted by number of followers. */
function riders(
  services: Services,
  isIncluded: (profile: StoredProfile) => boolean = () => true,
): SearchRecord[] {
  const { profiles, follows } = services.tables;
  // Counts the followers once up front, so the sort needs no pass over `follows` for each
  // comparison. Riders without followers are missing from the map and count as 0.
  const followers = new Map<string, number>();
  for (const { sink } of follows.values()) followers.set(sink, (followers.get(sink) ?? 0) + 1);
  return profiles
    .filter((profile) => profile.username !== '' && isIncluded(profile))
    .sort((a, b) => (followers.get(b._id) ?? 0) - (followers.get(a._id) ?? 0))
    .map(({ _id, username, accountTypes, location, ridingStyles }): SearchRecord & ProfileSummary => ({
      objectID: _id,
      _id,
      username,
      avatarUrl: avatarOf(services, _id),
      profilePhotoUrl: avatarOf(services, _id),
      accountTypes,
      location: { humanized: location.humanized },
      ridingStyles: ridingStyles.map((style) => style._id),
      _geoloc: geoloc(location),
    }));
}

function clubs({ database }: Services): SearchRecord[] {
  const directory = asRecord(database.get('/clubs/directory')) as Readonly<Record<string, Omit<Club, '_id'>>>;
  // `archived` and `isPrivate` become real booleans, because an absent attribute matches no
  // condition: without this, `archived:false` would miss clubs that lack the flag. `styles` holds
  // the style names, not the ids, as it is also searched as text.
  return Object.entries(directory)
    .sort(([, a], [, b]) => b.memberCount - a.memberCount)
    .map(
      ([_id, { name, clubBanner, location, groupType, ridingStyles = [], ...club }]): SearchRecord &
        ClubSummary => ({
        objectID: _id,
        _id,
        name,
        clubBanner,
        location: { humanized: location?.humanized },
        archived: club.archived === true,
        isPrivate: club.isPrivate === true,
        memberCount: club.memberCount,
        groupType: { name: groupType?.name },
        styles: ridingStyles.map(({ style }) => style),
        _geoloc: geoloc(location),
      }),
    );
}

/** A viewer without clubs and blocks, who only sees public posts. */
const STRANGER = 'stranger';

/** The places of public posts. */
function places(services: Services): SearchRecord[] {
  const posts = postsFor(services, STRANGER);
  const found = new Map<string, SearchRecord & { readonly numPosts: number }>();
  for (const post of services.tables.posts.values()) {
    // Posts without a location fall back to an empty object, have no `bucketId` and are skipped.
    const { bucketId, humanized } = post.location ?? {};
    if (!bucketId || !posts.isListed(post) || !posts.isPublic(post)) continue;
    // Merges the posts of one place. If the first of three posts has no name for it and the second
    // has, the second supplies the name, the third does not change it, and `numPosts` ends at 3.
    const known = found.get(bucketId);
    found.set(bucketId, {
      objectID: bucketId,
      googlePlaceId: bucketId,
      // Posts with an automatic location have no name for the place.
      humanized: known?.humanized ?? humanized,
      numPosts: (known?.numPosts ?? 0) + 1,
      _geoloc: known?._geoloc ?? geoloc(post.location),
    });
  }
  // Places without a name are dropped only now, since a later post could still have supplied one.
  return [...found.values()].filter(({ humanized }) => humanized).sort((a, b) => b.numPosts - a.numPosts);
}

/**
 * Renames the coordinates to the `lat` and `lng` that the search reads from `_geoloc`. Without a
 * point the result is undefined, and the record then counts as infinitely far away.
 */
function geoloc(location: Parameters<typeof pointOf>[0]): { lat: number; lng: number } | undefined {
  const point = pointOf(location);
  return point && { lat: point.latitude, lng: point.longitude };
}
