import { cleanError } from '@/core/cleanError';
import { getCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { ActionTypes, EventCategory } from '@/model/commands';
import { Paths } from '@/model/paths';
import { crashReports } from '@/platform/crashReports';
import { currentRider } from './asker';
import { http, RequestFailure } from './http';
import shortId from './shortId';
import { startupCache } from './startupCache';
import { v2ApiUrl } from './urls';

const TIMEOUT_MS = 20_000;

export interface ApiAction {
  readonly type: ActionTypes;
  readonly data: unknown;
}

export interface ActionResult<Answer = unknown> {
  /** Names the command, and what it created. */
  readonly id: string;
  /** What the server answered; most commands get nothing. */
  readonly data?: Answer;
}

/** Sends a command: the one way to change something on the server. A failure is reported, then rejected. */
export async function pushApiAction<Answer = unknown>(
  { type, data }: ApiAction,
  eventCategory = EventCategory.INTERACTION,
  id = shortId(),
): Promise<ActionResult<Answer>> {
  const action = { type, data, eventCategory, createdAt: Date.now(), userId: getCurrentUserId() };
  try {
    const answer = await http.post<Answer | ''>(
      v2ApiUrl + Paths.ACTIONS,
      { action, id },
      { timeout: TIMEOUT_MS },
    );
    return answer.data ? { id, data: answer.data } : { id };
  } catch (error) {
    report(error, { type, data });
    throw error;
  }
}

export function createAction<Answer = unknown>(
  type: ActionTypes,
  data: unknown,
  eventCategory?: EventCategory,
): Promise<ActionResult<Answer>> {
  return pushApiAction<Answer>({ type, data }, eventCategory);
}

/** Sends a command for which nobody waits, once the start-up is over; unless its rider has left by then. */
export async function createEventualAction(
  type: ActionTypes,
  data: unknown,
  eventCategory?: EventCategory,
): Promise<void> {
  const rider = currentRider();
  startupCache.registerForAfterStartup(() => {
    if (rider !== currentRider()) return;
    // The failure has been reported, and there is nobody else to tell.
    createAction(type, data, eventCategory).catch(() => {});
  });
}

function report(error: unknown, { type, data }: ApiAction): void {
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
      actionData: CONFIDENTIAL.has(type) ? undefined : data,
      serverError,
      errorStatus,
      errorResponseExists: response !== undefined,
    },
  });
}

/** The server's own word for what went wrong. */
function errorOf(answer: unknown): string {
  const isRecord = typeof answer === 'object' && answer !== null;
  return isRecord && 'error' in answer ? String(answer.error) : '';
}

/**
 * Commands that carry passwords, tokens, the addresses of other people or where a rider has been: no report holds what they
 * say.
 */
const CONFIDENTIAL: ReadonlySet<ActionTypes> = new Set([
  ActionTypes.UPDATE_PASSWORD,
  ActionTypes.SAVE_REGISTRATION_TOKEN,
  ActionTypes.SAVE_DEVICE_CONTACTS,
  ActionTypes.SAVE_FACEBOOK_FRIENDS,
  ActionTypes.UPLOAD_COORDINATES_WINDOW,
]);
