/*
 * Lists recently joined riders near the signed-in rider and records how that rider reacts to them.
 * The request and the command meet in the `welcomes` table: a stored reaction takes the newcomer
 * off the list, and a first Like also notifies them. Both apply `canSee`, so a rider who can't be
 * seen is neither listed nor welcomed.
 */
import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { WelcomeType } from '../../src/model/community';
import { NotificationCategories } from '../../src/model/notifications';
import { SignedInRoutes } from '../../src/model/routes';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { putRelation, relationId } from '../core/tables';
import { isNear, pointOf } from './distance';
import { notify } from './notifications';
import { summaryOf } from './summaries';
import { canSee } from './visibleRiders';

const DAY = 24 * 60 * 60_000;

/** New riders nearby, whom others can welcome. */
export const welcomes: Feature = {
  requests: {
    // `createdWithin` counts days, `radius` kilometres.
    'GET api/v2/profiles/welcomerequests': ({ rider, query, services }) => {
      const { tables, now } = services;
      // A missing, unreadable or zero parameter gives the fallback: `limit=0` lists up to 6
      // riders.
      const number = (name: string, fallback: number) => Number(query.get(name)) || fallback;
      const since = now() - number('createdWithin', 14) * DAY;
      const isNeighbour = isNear(pointOf(tables.profiles.get(rider)?.location), number('radius', 80));
      // Follows and welcomes are looked up with the rider's id first. A newcomer who already
      // follows the rider therefore stays on the list.
      const canBeWelcomed = (id: string) =>
        id !== rider &&
        canSee(services, rider, id) &&
        !tables.follows.has(relationId(rider, id)) &&
        !tables.welcomes.has(relationId(rider, id));
      return {
        data: [...tables.profiles.entries()]
          .filter(
            ([id, profile]) =>
              profile.createdAt > since && profile.username && isNeighbour(profile) && canBeWelcomed(id),
          )
          .sort(([, a], [, b]) => b.createdAt - a.createdAt)
          .slice(0, number('limit', 6))
          .map(([id]) => summaryOf(services, id)),
      };
    },
  },
  commands: {
    [ActionTypes.SAVE_WELCOME_EVENT]: (data, { rider, services }) => {
      const { tables, now } = services;
      const sink = asText(data.sink);
      if (sink === rider || !canSee(services, rider, sink)) throw new Refusal(404, 'profile_not_found');
      // An unknown type finds nothing, and the command then ends without an error or a stored row.
      const type = Object.values(WelcomeType).find((known) => known === data.type);
      // A visit to the profile doesn't count as a decision: the rider may still want to say hello.
      if (!type || type === WelcomeType.VisitProfile) return;
      const id = relationId(rider, sink);
      // A Like is final: a second one sends no further notification, and a later Dismiss doesn't
      // replace it. A stored Dismiss doesn't stop a later Like, which then notifies.
      const isWelcomed = tables.welcomes.get(id)?.type === WelcomeType.Like;
      if (isWelcomed) return;
      putRelation(tables.welcomes, { source: rider, sink, type, createdAt: now() });
      // A Dismiss is stored only to shorten the rider's own list; the other rider isn't told.
      if (type !== WelcomeType.Like) return;
      notify(services, {
        to: sink,
        author: rider,
        key: 'newUserWelcome.welcome',
        category: NotificationCategories.follow,
        canFollow: true,
        route: SignedInRoutes.Profile,
        params: { profileId: rider },
        channels: [channels.followers()],
      });
    },
  },
};
