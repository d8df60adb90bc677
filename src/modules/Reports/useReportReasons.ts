import { useState } from 'react';
import { fetchReportedForReasons, type ReportReason } from '@/api/reports';
import type { Reportable } from '@/model/entities';
import { useFetch } from '@/shared/hooks/useFetch';

/** The reasons for which this type of entity may be reported, by key; `null` until they are loaded. */
export function useReportReasons(entityType: Reportable): {
  readonly reasons: ReadonlyMap<string, ReportReason> | null;
} {
  const [reasons, setReasons] = useState<ReadonlyMap<string, ReportReason> | null>(null);
  useFetch(
    entityType,
    () => fetchReportedForReasons(entityType),
    ({ data: { reportReasons } }) => {
      if (reportReasons?.length) setReasons(new Map(reportReasons.map((reason) => [reason.key, reason])));
    },
  );
  return { reasons };
}
