/*
 * Answers requests for recommended events, computed from the tables each time. Open, visible
 * events that the rider neither owns nor has a reservation for go through `recommend`, which
 * attaches the reasons. The reasons then decide which events stay in the list.
 */
import { RecommendationReasons } from '../../src/model/community';
import { DomainObjects, ReservationStatus } from '../../src/model/entities';
import type { Event } from '../../src/model/records';
import { asList, asText } from '../core/data';
import type { Feature } from '../core/feature';
import { readQuery } from '../core/query';
import type { Services } from '../core/services';
import { relationId } from '../core/tables';
import { reservationOf } from './attendance';
import { isNear, pointOf } from './distance';
import { summaryOf } from './summaries';
import { eventFor, isOpen, isVisible, NEARBY_KM } from './visibleEvents';
import { canSee } from './visibleRiders';

/** Recommendations with their reasons. Only events are recommended. */
export const recommendations: Feature = {
  requests: {
    'GET api/v2/recommendations': ({ rider, query, services }) => {
      const { domainObject, minReasons, requiredReasons } = readQuery(query);
      if (domainObject !== DomainObjects.Event) return { recommendations: [] };
      // An event must have every reason named here and at least `minReasons` in total. The default
      // of 1 drops events without a reason.
      const required = asList(requiredReasons).map(asText);
      return {
        recommendations: services.tables.events
          .filter((event) => isOpen(services, event) && isVisible(services, rider, event))
          .filter(({ id, ownerId }) => ownerId !== rider && reservationOf(services, rider, id) === null)
          .map((event) => recommend(services, rider, event))
          .filter(
            ({ reasons }) =>
              reasons.length >= Number(minReasons ?? 1) &&
              required.every((reason) => reasons.some((given) => given === reason)),
          ),
      };
    },
  },
};

function recommend(services: Services, rider: string, event: Event) {
  const { tables } = services;
  // The follower comes first in the id, so this asks whom the rider follows, not who follows them.
  const isFollowed = (other: string) => tables.follows.has(relationId(rider, other));
  // Accepted guests whom the rider follows and may see.
  const friends = tables.reservations
    .filter(({ sink, status }) => sink === event.id && status === ReservationStatus.ACCEPTED)
    .map(({ source }) => source)
    .filter((guest) => isFollowed(guest) && canSee(services, rider, guest));
  const home = pointOf(tables.profiles.get(rider)?.location);
  // Each condition gives its reason or false, and the false ones are filtered out. A distant event
  // by a followed owner with two such friends gets two reasons and a count of 2.
  const reasons = [
    isNear(home, NEARBY_KM)(event) && RecommendationReasons.CREATED_NEARBY,
    isFollowed(event.ownerId) && RecommendationReasons.CREATED_BY_FOLLOWING,
    friends.length > 0 && RecommendationReasons.JOINED_BY_HIGH_INCOMING_AFFINITY,
  ].filter((reason) => reason !== false);
  return {
    source: eventFor(services, rider, event),
    reasons,
    count: friends.length,
    supports: friends.map((id) => ({ id, snippet: { image: summaryOf(services, id).avatarUrl } })),
  };
}
