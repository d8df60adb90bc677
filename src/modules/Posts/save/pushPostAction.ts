import { type ActionResult, pushApiAction } from '@/api/actions';
import { ActionTypes, EventCategory } from '@/model/commands';

const OPERATIONS: ReadonlySet<ActionTypes> = new Set([
  ActionTypes.SAVE_POST,
  ActionTypes.UPDATE_POST,
  ActionTypes.DELETE_POST,
]);

/** Sends a command about a post. */
export const pushPostAction = (data: unknown, type: ActionTypes, id?: string): Promise<ActionResult> =>
  pushApiAction(
    { type, data },
    OPERATIONS.has(type) ? EventCategory.OPERATION : EventCategory.INTERACTION,
    id,
  );
