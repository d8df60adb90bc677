/*
 * Ranks other riders by how much a rider has to do with them, and counts the profile visits that
 * feed into this. Only the visits are written here; the points are added up anew from follows,
 * visits, likes and comments at each request.
 */
import { ActionTypes } from '../../src/model/commands';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import type { Services } from '../core/services';
import { putRelation, relationId } from '../core/tables';
import { summaryOf } from './summaries';
import { canSee } from './visibleRiders';

const MAX_RIDERS = 25;

/** The riders closest to a rider, who are suggested first for a mention. */
export const network: Feature = {
  requests: {
    'GET api/v1/profiles/network': ({ rider, services }) => ({
      docs: closestRiders(services, rider).map((id) => ({ sink: summaryOf(services, id) })),
    }),
  },
  commands: {
    [ActionTypes.VISIT_PROFILE]: ({ profileId }, { rider, createdAt, services: { tables } }) => {
      const sink = asText(profileId);
      if (!tables.profiles.has(sink) || sink === rider) return;
      const id = relationId(rider, sink);
      putRelation(tables.visits, {
        source: rider,
        sink,
        createdAt,
        count: (tables.visits.get(id)?.count ?? 0) + 1,
      });
    },
  },
};

/**
 * A follow gives 5 points, a visit 1, a like 1 and a comment 3. A followed rider with two visits,
 * one liked post and one comment gets 5 + 2 + 1 + 3 = 11.
 */
function closestRiders(services: Services, rider: string): string[] {
  const { tables } = services;
  const points = new Map<string, number>();
  // The id is undefined if the post or event is no longer in its table; such an entry gives no
  // points.
  const add = (id: string | undefined, more: number) => id && points.set(id, (points.get(id) ?? 0) + more);
  for (const { source, sink } of tables.follows.values()) if (source === rider) add(sink, 5);
  for (const { source, sink, count } of tables.visits.values()) if (source === rider) add(sink, count);
  for (const { source, sink } of tables.likes.values())
    if (source === rider) add(tables.posts.get(sink)?.ownerId, 1);
  for (const { userId, threadId } of tables.comments.values())
    if (userId === rider) add((tables.posts.get(threadId) ?? tables.events.get(threadId))?.ownerId, 3);
  // Filtering comes before the cut, so that hidden riders take none of the 25 places. The rider
  // gets points too, by commenting on their own posts, and is removed here.
  return [...points]
    .filter(([id]) => id !== rider && canSee(services, rider, id))
    .sort(([, a], [, b]) => b - a)
    .slice(0, MAX_RIDERS)
    .map(([id]) => id);
}
