import { getCurrentUserId } from '@/core/currentUserId';
import { type ActionTypes, EventCategory } from '@/model/commands';
import { Paths } from '@/model/paths';
import { http } from './http';
import { reportFailedAction } from './reportFailedAction';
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
    reportFailedAction(error, { type, data });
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
  startupCache.registerForAfterStartup(() => {
    // The failure has been reported, and there is nobody else to tell.
    createAction(type, data, eventCategory).catch(() => {});
  });
}
