/*
 * Offers the reasons for reporting something and stores the reports that riders send. Both ways go
 * through the same check of the entity type: an unknown type gets an empty list of reasons, while
 * a report of one is refused. A stored report has the rider as its source and the id of the
 * reported thing as its sink.
 */
import { ActionTypes } from '../../src/model/commands';
import { REPORTABLE, type Reportable } from '../../src/model/entities';
import { asText } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { asLimitedText } from '../core/limitedText';
import { create } from '../core/tables';
import type { Texts } from '../core/texts';

interface ReportReason {
  readonly key: string;
  /** English, and the key of its translation. */
  readonly description: keyof Texts['collections']['reportreasons'];
}

const reasons: readonly ReportReason[] = [
  { key: 'inappropriate', description: 'Inappropriate Content' },
  { key: 'harassment', description: 'Harassment' },
  { key: 'spam', description: 'Spam' },
  { key: 'dangerous', description: 'Dangerous Riding' },
  { key: 'other', description: 'Other' },
];

export const reports: Feature = {
  requests: {
    'GET api/v1/reports/reasons': ({ query }) => ({
      reportReasons: asReportable(query.get('entityType')) ? reasons : [],
    }),
  },
  commands: {
    [ActionTypes.REPORT_ENTITY]: (data, { id, rider, services }) => {
      const { reportedId, reportedUserId, reason, userMessage } = data;
      const entityType = asReportable(data.entityType);
      // Thrown before the row is created, so a refused report leaves nothing behind.
      if (!entityType || !reportedId) throw new Refusal(422, 'invalid_report');
      create(services.tables.reports, id, {
        source: rider,
        sink: asText(reportedId),
        createdAt: services.now(),
        entityType,
        reportedUserId: asText(reportedUserId) || undefined,
        reason: asText(reason),
        userMessage: asLimitedText(userMessage),
      });
    },
  },
};

/**
 * Returns the matching list entry instead of a cast value. A missing query parameter arrives as
 * null, matches nothing and gives undefined.
 */
const asReportable = (value: unknown): Reportable | undefined => REPORTABLE.find((type) => type === value);
