import { ActionTypes } from '../../src/model/commands';
import { asNumber, asRecord, asText, isId } from './data';
import type { Command, CommandHandler, Data } from './feature';
import { Refusal } from './http';
import type { Services } from './services';

/** A command, as the application posts it to the actions endpoint. */
export interface Envelope {
  readonly id: string;
  readonly type: ActionTypes;
  readonly data: Data;
  readonly createdAt: number;
}

export function readEnvelope(body: unknown): Envelope {
  const { action, id } = asRecord(body);
  const { type, data, createdAt } = asRecord(action);
  if (!isId(asText(id)) || asText(type) === '') throw new Refusal(400, 'invalid_envelope');
  return {
    id: asText(id),
    type: type as ActionTypes,
    // Some commands send a list.
    data: typeof data === 'object' && data !== null ? (data as Data) : {},
    createdAt: asNumber(createdAt) ?? 0,
  };
}

/** The acting rider, for commands that name them in their data. */
const actorsOf: Readonly<Partial<Record<ActionTypes, (data: Data) => unknown>>> = {
  [ActionTypes.BLOCK]: ({ source }) => source,
  [ActionTypes.UNBLOCK]: ({ source }) => source,
  [ActionTypes.GARAGE_PRODUCT_UPDATE]: ({ turs }) => asRecord(turs).owner,
  [ActionTypes.SAVE_CLUB]: ({ owner }) => asRecord(owner).userId,
  [ActionTypes.JOIN_CLUB]: ({ user }) => asRecord(user).userId,
  [ActionTypes.LEAVE_CLUB]: ({ user }) => asRecord(user).userId,
  [ActionTypes.INVITE_TO_CLUB]: ({ initiator }) => asRecord(initiator).userId,
  [ActionTypes.APPROVE_CLUB_INVITE]: ({ initiator }) => asRecord(initiator).userId,
  [ActionTypes.DECLINE_CLUB_INVITE]: ({ initiator }) => asRecord(initiator).userId,
};

/**
 * Executes a command. It is idempotent: a repeated envelope, sent because the first response was lost, gets the
 * stored one.
 */
export function executeCommand(
  services: Services,
  handlers: ReadonlyMap<string, CommandHandler>,
  { rider, device }: Pick<Command, 'rider' | 'device'>,
  { id, type, data, createdAt }: Envelope,
): unknown {
  const { receipts } = services.tables;
  const receipt = receipts.get(id);
  if (receipt) {
    if (receipt.rider !== rider || receipt.type !== type) throw new Refusal(409, 'id_taken');
    return receipt.response ?? undefined;
  }
  const handler = handlers.get(type);
  if (!handler) throw new Refusal(400, 'unknown_command');
  // A rider can only act for themselves.
  if ((actorsOf[type]?.(data) ?? rider) !== rider) throw new Refusal(403, 'not_yours');
  return services.state.transaction(() => {
    const response = handler(data, { id, rider, device, createdAt: createdAt || services.now(), services });
    receipts.put(id, { rider, type, response: response ?? null });
    return response;
  });
}
