import type { ActionTypes, EventCategory } from '@/model/commands';
import { Paths } from '@/model/paths';
import { CANCELED, NO_CONNECTION, PlatformFailure } from '@/platform/failure';
import { keepaliveOption } from '@/platform/keepalive';
import { http, NOT_ALLOWED, RequestFailure, statusOf, USER_MESSAGE_HEADER } from './http';
import { isOneTime } from './oneTimeCommands';
import { reachability } from './reachability';
import shortId from './shortId';
import { v2ApiUrl } from './urls';

const TIMEOUT_MS = 20_000;
const CONFLICT = 409;

export interface ApiAction {
  readonly type: ActionTypes;
  readonly data: unknown;
}

/** What is posted to change something on the server. */
export interface ActionEnvelope {
  /** Stays the same for every retry, so that the server can recognise a command that it has executed already. */
  readonly id: string;
  readonly action: ApiAction & {
    readonly eventCategory: EventCategory;
    readonly createdAt: number;
    readonly userId: string | undefined;
  };
}

export interface ActionResult<Data = unknown> {
  /** The command's id. What the command created has the same id. */
  readonly id: string;
  /** The body of the server's response; most commands get none. */
  readonly data?: Data;
}

/** The ids of the commands that the server may have executed although there was no response. */
const unconfirmedIds = new Set<string>();

/** For a command that an earlier run may have sent. */
export const markAsUnconfirmed = (id: string): void => void unconfirmedIds.add(id);

/**
 * Whether the server may have executed a command although there was no response. It can't have executed one that never
 * left the phone, or that it has turned away each time.
 */
export const isUnconfirmed = (id: string): boolean => unconfirmedIds.has(id);

/** Sends a command. A retry that the server refuses because it has the id already does not fail. */
export async function postCommand<Data>(command: ActionEnvelope): Promise<ActionResult<Data>> {
  const { id, action } = command;
  const wasConnected = reachability.isConnected();
  try {
    return await post(command);
  } catch (error) {
    if (wasConnected && mayBeExecuted(error)) markAsUnconfirmed(id);
    if (!isUnconfirmed(id) || !isIdTaken(error)) throw error;
    // To repeat any other command does no harm, and gets the response that was lost.
    return isOneTime(action) ? { id } : post({ ...command, id: shortId() });
  }
}

/**
 * Whether the server may have executed a command before its request failed: without a response, and after an error on
 * the way. A server that is busy (503), like one that refuses, has not begun.
 */
function mayBeExecuted(error: unknown): boolean {
  const status = statusOf(error);
  return status === 0 || (status >= 500 && status !== 503);
}

/** A conflict that comes with a message for the rider is another one: a club was archived, or a name is taken. */
const isIdTaken = (error: unknown): boolean =>
  error instanceof RequestFailure &&
  error.response?.status === CONFLICT &&
  !error.response.headers[USER_MESSAGE_HEADER];

async function post<Data>({ id, action }: ActionEnvelope): Promise<ActionResult<Data>> {
  const body = { action, id };
  const options = { timeout: TIMEOUT_MS, ...keepaliveOption(body) };
  const response = await http.post<Data | ''>(v2ApiUrl + Paths.ACTIONS, body, options);
  return response.data ? { id, data: response.data } : { id };
}

/**
 * The statuses of a server that is busy or starting, of a gateway that reaches no server, and of a session that has
 * to be refreshed first.
 */
const UNKNOWN_OUTCOMES: ReadonlySet<number> = new Set([401, 408, 429, 502, 503, 504]);

/**
 * Whether it is unknown if the server has executed a failed request. The request may be a command, or an upload,
 * which does not go through `http`. Every other failure is a refusal.
 */
export function isOutcomeUnknown(error: unknown): boolean {
  if (error instanceof PlatformFailure) return error.code === NO_CONNECTION;
  return (
    error instanceof RequestFailure &&
    error.code !== CANCELED &&
    error.code !== NOT_ALLOWED &&
    (!error.response || UNKNOWN_OUTCOMES.has(error.response.status))
  );
}

/** Whether a refusal is due to the request itself, so that a retry is pointless. 5xx may be temporary. */
export function isFinalRefusal(error: unknown): boolean {
  const status = statusOf(error);
  return status >= 400 && status < 500 && !isOutcomeUnknown(error);
}

/** Whether the subject of a command does not exist any more. A deletion then counts as done. */
export const isAlreadyGone = (error: unknown): boolean => [404, 410].includes(statusOf(error));
