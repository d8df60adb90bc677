import { ActionTypes } from '@/model/commands';

/**
 * The commands that must take effect only once: they create or count something, notify other riders, or would be refused
 * the second time. When a rider sends the same content again after a lost response, it is the same command, except in the
 * outbox, which retries by itself. Every other command says how something is now, or that something has happened again.
 */
const oneTimeCommands: ReadonlySet<ActionTypes> = new Set([
  ActionTypes.SAVE_LIKE,
  ActionTypes.SAVE_SUBSCRIBER,
  ActionTypes.SAVE_POST,
  ActionTypes.SAVE_COMMENT,
  ActionTypes.SEND_MESSAGE,
  ActionTypes.SAVE_CLUB,
  ActionTypes.CREATE_EVENT,
  ActionTypes.UPDATE_EVENT,
  ActionTypes.CREATE_ACTIVITY,
  ActionTypes.UPLOAD_COORDINATES_WINDOW,
  ActionTypes.SKILL_CUSTOM_ADD,
  ActionTypes.REPORT_ENTITY,
  ActionTypes.SAVE_WELCOME_EVENT,
  ActionTypes.SOCIAL_SHARE_POST,
  ActionTypes.HASHTAG_CREATE,
  ActionTypes.POST_IMPRESSIONS,
  ActionTypes.UPDATE_PASSWORD,
]);

interface Action {
  readonly type: ActionTypes;
}

export const isOneTime = ({ type }: Action): boolean => oneTimeCommands.has(type);
