import { ActionTypes } from '../../src/model/commands';
import { asRecord } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { englishTexts } from './notificationTexts';

/** What the application reports about its use. */
export const usage: Feature = {
  requests: {
    // Nobody here runs campaigns: the services take the report, and that is all.
    'POST api/v2/attribution/events': () => undefined,

    'PUT api/v1/feedback/:clientId': ({ rider, params: { clientId = '' }, body, services: { tables } }) => {
      const earlier = tables.feedback.get(clientId);
      if (earlier && earlier.from !== rider) throw new Refusal(403, 'not_yours');
      tables.feedback.put(clientId, { from: rider, report: asRecord(body) });
    },

    'GET api/v2/localization/strings': () => ({ en: Object.fromEntries(englishTexts) }),
  },
  commands: {
    [ActionTypes.SESSION_START]: (_, { rider, services: { tables, now } }) => {
      tables.profiles.update(rider, { lastSeen: now() });
    },
    // Feeds are ordered by time, whatever a rider has seen.
    [ActionTypes.POST_IMPRESSIONS]: () => undefined,
  },
};
