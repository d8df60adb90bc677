import { ActionTypes } from '../../src/model/commands';
import { asRecord } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { englishTexts } from './notificationTexts';

/** Usage reports of the application. */
export const usage: Feature = {
  requests: {
    // Accepted and ignored: these services run no campaigns.
    'POST api/v2/attribution/events': () => undefined,

    'PUT api/v1/feedback/:clientId': ({ rider, param, body, services: { tables } }) => {
      const clientId = param('clientId');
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
    // Ignored: feeds are sorted by time, not by what a rider has seen.
    [ActionTypes.POST_IMPRESSIONS]: () => undefined,
  },
};
