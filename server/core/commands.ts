import type { ActionTypes } from '../../src/model/commands';
import type { CommandHandler, Data } from './feature';
import { Refusal } from './http';
import type { Services } from './services';

/** What the application posts to the actions endpoint. */
export interface Envelope {
  readonly id: string;
  readonly type: ActionTypes;
  readonly data: Data;
  readonly createdAt: number;
}

export function readEnvelope(body: unknown): Envelope {
  const { action, id } = asRecord(body);
  const { type, data, createdAt } = asRecord(action);
  if (typeof id !== 'string' || id === '' || typeof type !== 'string')
    throw new Refusal(400, 'invalid_envelope');
  return {
    id,
    type: type as ActionTypes,
    data: asRecord(data),
    createdAt: typeof createdAt === 'number' ? createdAt : 0,
  };
}

/**
 * Carries a command out, once: an envelope that comes again, as when its answer was lost on the way, gets the
 * first answer again.
 */
export function carryOut(
  services: Services,
  handlers: ReadonlyMap<string, CommandHandler>,
  rider: string,
  { id, type, data, createdAt }: Envelope,
): unknown {
  const { receipts } = services.tables;
  const receipt = receipts.get(id);
  if (receipt) {
    if (receipt.rider !== rider || receipt.type !== type) throw new Refusal(409, 'id_taken');
    return receipt.answer ?? undefined;
  }
  const handler = handlers.get(type);
  if (!handler) throw new Refusal(400, 'unknown_command');
  return services.state.together(() => {
    const answer = handler(data, { id, rider, createdAt: createdAt || services.now(), services });
    receipts.put(id, { rider, type, answer: answer ?? null });
    return answer;
  });
}

const asRecord = (value: unknown): Data =>
  typeof value === 'object' && value !== null ? (value as Data) : {};
