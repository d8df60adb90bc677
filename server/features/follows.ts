import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { NotificationCategories } from '../../src/model/notifications';
import { SignedInRoutes } from '../../src/model/routes';
import { asText } from '../core/data';
import type { Feature, RiderRequest } from '../core/feature';
import { type Page, showPage } from '../core/paging';
import { putRelation, relationId } from '../core/tables';
import { notify } from './notifications';
import { type RiderSummary, summaryOf } from './summaries';
import { canSee, checkCanSee } from './visibleRiders';

export const follows: Feature = {
  requests: {
    'GET api/v2/users/:id/following': (request) => riders(request, 'source', 'sink'),
    'GET api/v2/users/:id/followers': (request) => riders(request, 'sink', 'source'),
  },
  commands: {
    [ActionTypes.SAVE_SUBSCRIBER]: ({ subscribee }, { rider, services }) => {
      const { tables } = services;
      const sink = asText(subscribee);
      const id = relationId(rider, sink);
      if (sink === rider || tables.follows.has(id)) return;
      checkCanSee(services, rider, sink);
      putRelation(tables.follows, { source: rider, sink, createdAt: services.now() });
      notify(services, {
        to: sink,
        author: rider,
        key: 'follows.follow',
        category: NotificationCategories.follow,
        canFollow: true,
        route: SignedInRoutes.Profile,
        params: { profileId: rider },
        channels: [channels.followers()],
      });
    },

    [ActionTypes.DELETE_SUBSCRIBER]: ({ subscribee }, { rider, services: { tables } }) => {
      tables.follows.delete(relationId(rider, asText(subscribee)));
    },
  },
};

/** The followers of a rider, or the riders whom they follow. */
function riders(
  { rider, param, query, services }: RiderRequest,
  matchedSide: 'source' | 'sink',
  listedSide: 'source' | 'sink',
): Page<RiderSummary> {
  const id = param('id');
  checkCanSee(services, rider, id);
  const found = services.tables.follows.filter(
    (follow) => follow[matchedSide] === id && canSee(services, rider, follow[listedSide]),
  );
  return showPage(query, found, {
    time: ({ createdAt }) => createdAt,
    show: (follow) => summaryOf(services, follow[listedSide]),
  });
}
