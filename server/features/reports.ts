import { ActionTypes } from '../../src/model/commands';
import { DomainObjects } from '../../src/model/entities';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { create } from '../core/tables';
import { asWritten } from '../core/writtenText';

/** The description is also the key of its translation. */
const reasons = [
  { key: 'inappropriate', description: 'Inappropriate Content' },
  { key: 'harassment', description: 'Harassment' },
  { key: 'spam', description: 'Spam' },
  { key: 'dangerous', description: 'Dangerous Riding' },
  { key: 'other', description: 'Other' },
];

const reportable: readonly unknown[] = [
  DomainObjects.Post,
  DomainObjects.Comment,
  DomainObjects.Profile,
  DomainObjects.Club,
  DomainObjects.Event,
  DomainObjects.Bike,
];

export const reports: Feature = {
  requests: {
    'GET api/v1/reports/reasons': ({ query }) => ({
      reportReasons: reportable.includes(query.get('entityType')) ? reasons : [],
    }),
  },
  commands: {
    [ActionTypes.REPORT_ENTITY]: (data, { id, rider, services }) => {
      const { entityType, reportedId, reportedUserId, reason, userMessage } = data;
      if (!reportable.includes(entityType) || !reportedId) throw new Refusal(422, 'invalid_report');
      create(services.tables.reports, id, {
        source: rider,
        sink: asText(reportedId),
        createdAt: services.now(),
        entityType: entityType as DomainObjects,
        reportedUserId: asText(reportedUserId) || undefined,
        reason: asText(reason),
        userMessage: asWritten(userMessage),
      });
    },
  },
};
