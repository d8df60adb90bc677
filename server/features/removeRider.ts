/*
 * Deletes a rider from the tables, the database and the documents. Clubs and counters come first,
 * while the rider's records still exist to be read. Then `removalsFor` builds one test per table
 * and `remove` applies it. Finally the rider is marked as deleted, and their chats and messages
 * are cleared.
 */
import type { Services } from '../core/services';
import type { Table } from '../core/table';
import { type Relation, type Tables, windowKey } from '../core/tables';
import { leaveClubs } from './clubMembers';
import { removeComment } from './comments';
import { unlike } from './likes';

/** For every table, which records are deleted with a rider. The compiler reports a table that is missing here. */
type Removals = {
  /**
   * Infers each table's record type, so every test is checked against the records it will receive.
   */
  readonly [Name in keyof Tables]: Tables[Name] extends Table<infer T>
    ? (record: T, id: string) => boolean
    : never;
};

/** Deletes a rider and all of their data. Other riders see a deleted profile. */
export function removeRider(services: Services, rider: string): void {
  const { tables, database, documents, now } = services;
  leaveClubs(services, rider);
  reduceCounts(services, rider);

  // Built before the loop, because it collects the ids of the rider's posts, events and rides,
  // which can no longer be looked up once those tables are emptied.
  const removals = removalsFor(tables, rider);
  for (const name of Object.keys(tables) as (keyof Tables)[])
    remove(tables[name], removals[name] as (record: object, id: string) => boolean);
  tables.deletedProfiles.put(rider, { at: now() });

  // The other rider keeps their copy of each conversation.
  for (const place of ['users', 'chats/rooms', 'chats/conversations'])
    database.set(`/${place}/${rider}`, null);
  for (const place of [`channels/${rider}/messages`, `user-chatrooms-meta/${rider}/rooms`])
    for (const [id] of documents.list(place)) documents.delete(`${place}/${id}`);
}

function removalsFor({ posts, events, rides }: Tables, rider: string): Removals {
  const isRiderId = (_: object, id: string) => id === rider;
  const isOwnedByRider = ({ ownerId }: { readonly ownerId: string }) => ownerId === rider;
  // Includes the rider's posts and events, so that other riders' likes, comments and reservations
  // on them go as well.
  const removedIds = new Set([
    rider,
    ...[...posts.filter(isOwnedByRider), ...events.filter(isOwnedByRider)].map(({ id }) => id),
  ]);
  const refersToRemoved = ({ source, sink }: Relation) => removedIds.has(source) || removedIds.has(sink);
  // Collected as a list now, since the ride windows are tested after the rides have been deleted.
  const ridesOfRider = [...rides.entries()].filter(([, { owner }]) => owner === rider).map(([id]) => id);
  // Tables that keep their records still need an entry, as `Removals` requires one for each table.
  const neverRemoved = () => false;
  return {
    accounts: isRiderId,
    refreshTokens: isRiderId,
    profiles: isRiderId,
    settings: isRiderId,
    languages: isRiderId,
    seenConsumables: isRiderId,

    posts: isOwnedByRider,
    events: isOwnedByRider,
    // Covers the rider's comments anywhere and anybody's comments under a removed post or event.
    comments: ({ userId, threadId }) => removedIds.has(userId) || removedIds.has(threadId),
    follows: refersToRemoved,
    blocks: refersToRemoved,
    visits: refersToRemoved,
    likes: refersToRemoved,
    favorites: refersToRemoved,
    hiddenPosts: refersToRemoved,
    acquaintances: refersToRemoved,
    reservations: refersToRemoved,
    welcomes: refersToRemoved,

    rides: ({ owner }) => owner === rider,
    // A window is matched by its id alone, which starts with the key of its ride.
    rideWindows: (_, id) => ridesOfRider.some((ride) => id.startsWith(windowKey(ride, ''))),
    products: ({ turs }) => turs.owner === rider,
    deletedProducts: ({ owner }) => owner === rider,
    customSkills: ({ createdBy }) => createdBy === rider,
    // Removes notifications that the rider received as well as those they caused for others.
    notifications: ({ to, authorId }) => to === rider || authorId === rider,
    feedback: ({ from }) => from === rider,
    shortLinks: ({ owner }) => owner === rider,

    deletedProfiles: neverRemoved,
    receipts: neverRemoved,
    reports: neverRemoved,
    hashtags: neverRemoved,
  };
}

/** Reduces the counters of others' posts and events by the rider's likes, comments and reservations. */
function reduceCounts(services: Services, rider: string): void {
  const { likes, comments, reservations, events } = services.tables;
  for (const { source, sink } of likes.values()) if (source === rider) unlike(services, rider, sink);
  for (const comment of comments.values()) if (comment.userId === rider) removeComment(services, comment);
  for (const { source, sink, status } of reservations.values()) {
    // Another rider's reservation, or one whose event is gone, yields no counters and is skipped.
    const { rsvpCount } = (source === rider && events.get(sink)) || {};
    // Lowers only the counter of the reservation's own status: with 3 accepted guests, removing
    // one leaves 2, and the other counters stay.
    if (rsvpCount) events.update(sink, { rsvpCount: { ...rsvpCount, [status]: rsvpCount[status] - 1 } });
  }
}

function remove(
  table: Pick<Table<object>, 'entries' | 'delete'>,
  isRemoved: (record: object, id: string) => boolean,
): void {
  // Walks a copy of the entries, so deleting from the table cannot disturb the loop.
  for (const [id, record] of [...table.entries()]) if (isRemoved(record, id)) table.delete(id);
}
