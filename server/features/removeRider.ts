import type { Services } from '../core/services';
import type { Table } from '../core/table';
import type { Relation } from '../core/tables';
import { leaveClubs } from './clubMembers';
import { removeComment } from './comments';
import { unlike } from './likes';
import { removeRide } from './storedRides';

/** Deletes a rider and all of their data. Other riders see a deleted profile. */
export function removeRider(services: Services, rider: string): void {
  const { tables, database, documents, now } = services;
  leaveClubs(services, rider);
  for (const table of [
    tables.accounts,
    tables.refreshTokens,
    tables.profiles,
    tables.settings,
    tables.languages,
    tables.seenConsumables,
  ])
    table.delete(rider);
  tables.deletedProfiles.put(rider, { at: now() });
  takeCountsBack(services, rider);

  const posts = remove(tables.posts, ({ ownerId }) => ownerId === rider);
  const events = remove(tables.events, ({ ownerId }) => ownerId === rider);
  const gone = new Set([rider, ...posts, ...events]);
  const isGone = ({ source, sink }: Relation) => gone.has(source) || gone.has(sink);
  const { follows, blocks, visits, likes, favorites, hiddenPosts, reservations, welcomes } = tables;
  for (const table of [follows, blocks, likes, favorites, hiddenPosts]) remove(table, isGone);
  remove(visits, isGone);
  remove(welcomes, isGone);
  remove(tables.acquaintances, isGone);
  remove(reservations, isGone);
  remove(tables.comments, ({ userId, threadId }) => gone.has(userId) || gone.has(threadId));

  for (const [id, { owner }] of [...tables.rides.entries()]) if (owner === rider) removeRide(services, id);
  remove(tables.products, ({ turs }) => turs.owner === rider);
  remove(tables.customSkills, ({ createdBy }) => createdBy === rider);
  remove(tables.notifications, ({ to, authorId }) => to === rider || authorId === rider);
  remove(tables.feedback, ({ from }) => from === rider);
  remove(tables.shortLinks, ({ owner }) => owner === rider);

  // The other rider keeps their copy of each conversation.
  for (const place of ['users', 'chats/rooms', 'chats/conversations'])
    database.set(`/${place}/${rider}`, null);
  for (const place of [`channels/${rider}/messages`, `user-chatrooms-meta/${rider}/rooms`])
    for (const [id] of documents.list(place)) documents.delete(`${place}/${id}`);
}

/** Reduces the counters of others' posts and events by the rider's likes, comments and answers. */
function takeCountsBack(services: Services, rider: string): void {
  const { likes, comments, reservations, events } = services.tables;
  for (const { source, sink } of likes.values()) if (source === rider) unlike(services, rider, sink);
  for (const comment of comments.values()) if (comment.userId === rider) removeComment(services, comment);
  for (const { source, sink, status } of reservations.values()) {
    const { rsvpCount } = (source === rider && events.get(sink)) || {};
    if (rsvpCount) events.update(sink, { rsvpCount: { ...rsvpCount, [status]: rsvpCount[status] - 1 } });
  }
}

function remove<T extends object>(table: Table<T>, wanted: (record: T) => boolean): string[] {
  const ids = [...table.entries()].filter(([, record]) => wanted(record)).map(([id]) => id);
  for (const id of ids) table.delete(id);
  return ids;
}
