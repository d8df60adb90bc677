import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import type { Reportable } from '@/model/entities';
import { Paths } from '@/model/paths';
import { type ActionResult, createAction } from './actions';
import { type HttpResponse, http } from './http';
import { v1ApiUrl, withIds } from './urls';

export interface ReportReason {
  readonly key: string;
  /** English, and the key of its translation. */
  readonly description?: string;
}

interface ReportReasons {
  readonly reportReasons?: readonly ReportReason[];
}

export function fetchReportedForReasons(entityType: Reportable): Promise<HttpResponse<ReportReasons>> {
  return http.get(`${v1ApiUrl}${Paths.REPORTS}/reasons`, { params: { entityType } });
}

/** Reports something to the moderators; `feed` is where the rider saw it. */
export function reportEntity(
  reportedId: string,
  reportedUserId: string | undefined,
  entityType: Reportable,
  reason: string,
  userMessage?: string,
  feed?: string,
): Promise<ActionResult> {
  const userId = getCurrentUserId();
  return createAction(ActionTypes.REPORT_ENTITY, {
    reportedId,
    reportedUserId,
    userId,
    entityType,
    reason,
    userMessage,
    feed,
  });
}

/** A rider's feedback to the makers of Brumo. */
interface FeedbackReport {
  readonly clientId: string;
  readonly feedbackType: string;
  readonly feedbackDetails: string;
  /** Whether they may write back. */
  readonly feedbackConsent: boolean;
  readonly contactEmail: string | null;
  readonly osVersion: number;
  readonly appVersion: string;
  readonly platform: string;
}

export async function saveFeedback(data: FeedbackReport): Promise<HttpResponse<void>> {
  return http.put(withIds(v1ApiUrl + Paths.FEEDBACK, data.clientId), data);
}
