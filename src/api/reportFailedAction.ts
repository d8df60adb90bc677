import { cleanError } from '@/core/cleanError';
import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { crashReports } from '@/platform/crashReports';
import { createListeners } from '@/platform/listeners';
import type { ApiAction } from './command';
import { RequestFailure, statusOf } from './http';

/** Not allowed, not found, in conflict with what has happened since, and gone. */
const OUTDATED: ReadonlySet<number> = new Set([403, 404, 409, 410]);

const refusals = createListeners<[refused: ApiAction]>();

/** Calls `listener` with each refused command whose subject may have changed or gone since this device fetched it. */
export const onOutdated = refusals.subscribe;

/** Reports a failed command to the developers, and names the error after the command. */
export function reportFailedAction(error: unknown, action: ApiAction): void {
  const { type, data } = action;
  if (OUTDATED.has(statusOf(error))) refusals.notify(action);
  if (!(error instanceof RequestFailure) || !error.code) {
    logger.error(error);
    return;
  }
  const { response } = error;
  const serverError = response ? errorOf(response.data) : 'no response';
  const errorStatus = response?.status ?? 'no response';
  error.name = response
    ? `Actions post response error ${type} ${errorStatus}`
    : `Actions post received no response ${type}`;
  crashReports.captureException(cleanError(error), {
    fingerprint: response ? [type, serverError] : [type],
    extras: {
      actionType: type,
      actionData: reportedFields(type, data),
      serverError,
      errorStatus,
      errorResponseExists: response !== undefined,
    },
  });
}

/** The server's description of the error. */
const errorOf = (data: unknown): string => String(asRecord(data).error ?? '');

/**
 * The fields of each command that a report may contain: ids, types and flags. Everything else is private: what riders
 * wrote, who they are, where they have been, their passwords and tokens. For a command that is not listed, a report
 * contains no fields.
 */
const REPORTED_FIELDS: Readonly<Partial<Record<ActionTypes, readonly string[]>>> = {
  [ActionTypes.SAVE_LIKE]: ['ownerId', 'postId', 'type'],
  [ActionTypes.DELETE_LIKE]: ['ownerId', 'postId', 'type'],
  [ActionTypes.SAVE_COMMENT]: ['clientId', 'ownerId', 'postId', 'threadId', 'threadType', 'type'],
  [ActionTypes.DELETE_COMMENT]: ['_id', 'ownerId', 'postId', 'threadId', 'threadType', 'type'],
  [ActionTypes.SAVE_SUBSCRIBER]: ['subscribee'],
  [ActionTypes.DELETE_SUBSCRIBER]: ['subscribee'],
  [ActionTypes.VISIT_PROFILE]: ['profileId'],
  [ActionTypes.BLOCK]: ['source', 'sink'],
  [ActionTypes.UNBLOCK]: ['source', 'sink'],
  [ActionTypes.REPORT_ENTITY]: ['reportedId', 'entityType'],
  [ActionTypes.DELETE_NOTIFICATION]: ['id'],
  [ActionTypes.GENERATE_SHORT_URL]: ['domainType'],
  [ActionTypes.ONBOARDING_COMPLETE]: ['firstAction'],
  [ActionTypes.VIEW_CONSUMABLE]: ['key'],
  [ActionTypes.HASHTAG_SELECT]: ['sourceId'],
  [ActionTypes.HASHTAG_CREATE]: ['sourceType'],
  [ActionTypes.SAVE_WELCOME_EVENT]: ['sink', 'type'],

  [ActionTypes.SAVE_POST]: ['id', 'type'],
  [ActionTypes.UPDATE_POST]: ['id', 'type'],
  [ActionTypes.CLEAR_POST_MEDIA]: ['id', 'type'],
  [ActionTypes.DELETE_POST]: ['id', 'type'],
  [ActionTypes.ADMIN_DELETE_POST]: ['id', 'type'],
  [ActionTypes.HIDE_POST]: ['id', 'type'],
  [ActionTypes.PIN_POST]: ['id'],
  [ActionTypes.UNPIN_POST]: ['id'],
  [ActionTypes.SAVE_FAVORITE]: ['postId'],
  [ActionTypes.SOCIAL_SHARE_POST]: ['ownerId', 'itemId'],

  [ActionTypes.GARAGE_PRODUCT_UPDATE]: ['clientId', 'location', 'productType'],
  [ActionTypes.GALLERY_FEATURE_MEDIA]: ['documentType', 'documentId', 'mediaKey'],
  [ActionTypes.GALLERY_REMOVE_MEDIA]: ['documentType', 'documentId', 'mediaKey'],

  [ActionTypes.SAVE_CLUB]: ['groupType', 'isPrivate'],
  [ActionTypes.UPDATE_CLUB]: ['_id', 'groupType', 'isPrivate'],
  [ActionTypes.ARCHIVE_CLUB]: ['_id'],
  [ActionTypes.UNARCHIVE_CLUB]: ['_id'],
  [ActionTypes.JOIN_CLUB]: ['clubId'],
  [ActionTypes.LEAVE_CLUB]: ['clubId'],
  [ActionTypes.PROMOTE_CLUB_MEMBER]: ['clubId'],
  [ActionTypes.DEMOTE_CLUB_MEMBER]: ['clubId'],
  [ActionTypes.BAN_CLUB_MEMBER]: ['clubId'],
  [ActionTypes.UNBAN_CLUB_MEMBER]: ['clubId'],
  [ActionTypes.DECLINE_CLUB_INVITE]: ['isBanned'],

  [ActionTypes.UPDATE_EVENT]: ['id'],
  [ActionTypes.CANCEL_EVENT]: ['id'],
  [ActionTypes.ADD_EVENT_RESERVATION]: ['id', 'status'],
  [ActionTypes.SEND_EVENT_INVITE]: ['id', 'recipientId'],

  [ActionTypes.CREATE_ACTIVITY]: ['id', 'lowPowerModeEnabled'],
  [ActionTypes.UPDATE_ACTIVITY]: ['id', 'lowPowerModeEnabled'],
  [ActionTypes.DELETE_ACTIVITY]: ['id', 'activityId'],
  [ActionTypes.UPLOAD_COORDINATES_WINDOW]: ['id', 'activityId'],
  [ActionTypes.PUBLISH_POST_TO_FEED]: ['id'],

  [ActionTypes.SEND_MESSAGE]: ['receiverId'],
  [ActionTypes.DELETE_CHATROOM]: ['roomId'],
  [ActionTypes.MESSAGE_VIEWED]: ['userId'],
};

/** Only plain values: an object under a listed name could contain anything. */
function reportedFields(type: ActionTypes, data: unknown): Readonly<Record<string, unknown>> {
  const record = asRecord(data);
  const allowed = (REPORTED_FIELDS[type] ?? []).filter((field) => isPlain(record[field]));
  return Object.fromEntries(allowed.map((field) => [field, record[field]]));
}

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

const asRecord = (value: unknown): Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
