import { getCurrentUserId } from '@/core/currentUserId';
import { type ActionTypes, EventCategory } from '@/model/commands';
import {
  type ActionEnvelope,
  type ActionResult,
  type ApiAction,
  isUnconfirmed,
  postCommand,
} from './command';
import { outbox } from './outbox';
import { type DataFor, isForOutbox } from './outboxRules';
import { reportFailedAction } from './reportFailedAction';
import { retryBriefly } from './retries';
import { getSessionRiderId } from './sessionConnection';
import shortId from './shortId';
import { startupCache } from './startupCache';
import { deleteUnconfirmed, findUnconfirmedId, saveUnconfirmed } from './unconfirmedCommands';

export type { ActionResult, ApiAction };

/**
 * Sends a command: the one way to change something on the server. `createAction` does the same for commands that need
 * no `id` from their caller. Commands with an outbox rule go through the outbox, where they wait for a connection. All
 * others are retried for some seconds. A refusal is reported, and then rejected.
 */
export async function pushApiAction<
  ResponseData = unknown,
  Type extends ActionTypes = ActionTypes,
  Data extends DataFor<Type> = DataFor<Type>,
>(
  { type, data }: { readonly type: Type; readonly data: Data },
  eventCategory = EventCategory.INTERACTION,
  id?: string,
): Promise<ActionResult<ResponseData>> {
  const action = { type, data, eventCategory, createdAt: Date.now(), userId: getCurrentUserId() };
  if (isForOutbox(action) && getSessionRiderId()) {
    return outbox.send({ id: id ?? shortId(), action }) as Promise<ActionResult<ResponseData>>;
  }
  return sendNow({ id: id ?? (await findUnconfirmedId(action)) ?? shortId(), action });
}

async function sendNow<ResponseData>(command: ActionEnvelope): Promise<ActionResult<ResponseData>> {
  const { id, action } = command;
  // The application may end before there is a response.
  saveUnconfirmed(action, id);
  try {
    const result = await retryBriefly(() => postCommand<ResponseData>(command));
    deleteUnconfirmed(action);
    return result;
  } catch (error) {
    if (isUnconfirmed(id)) saveUnconfirmed(action, id);
    else deleteUnconfirmed(action);
    reportFailedAction(error, action);
    throw error;
  }
}

export function createAction<
  ResponseData = unknown,
  Type extends ActionTypes = ActionTypes,
  Data extends DataFor<Type> = DataFor<Type>,
>(type: Type, data: Data, eventCategory?: EventCategory): Promise<ActionResult<ResponseData>> {
  return pushApiAction<ResponseData>({ type, data }, eventCategory);
}

/** Sends a command in the background once the start-up is over, unless its rider has signed out by then. */
export async function createEventualAction(
  type: ActionTypes,
  data: unknown,
  eventCategory?: EventCategory,
): Promise<void> {
  startupCache.registerForAfterStartup(() => {
    // `createAction` has reported the failure already.
    createAction(type, data, eventCategory).catch(() => {});
  });
}
