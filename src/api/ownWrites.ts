import { commandsExecuted, pendingRequestsSettled } from './pendingRequests';

type Change = (received: object) => object;

/** What the rider has just saved, by the ids of the records, oldest first: seldom more than one or two. */
const changes = new Map<string, readonly Change[]>();

/**
 * Read-your-writes consistency: applies a change that the server has accepted to the record in every response that may
 * be from before, wherever that goes. Otherwise the old version would come back, and the rider's next save would send it
 * to the server.
 */
export async function correctOlderReads(id: string, change: Change): Promise<void> {
  changes.set(id, [...(changes.get(id) ?? []), change]);
  await commandsExecuted();
  await pendingRequestsSettled();
  const others = changes.get(id)?.filter((other) => other !== change) ?? [];
  if (others.length > 0) changes.set(id, others);
  else changes.delete(id);
}

/** Changes fields of a received record. Those that it lacks, such as in a summary, the store keeps as they are. */
export const withFields = <Received extends object>(received: Received, fields: object): Received => ({
  ...received,
  ...Object.fromEntries(Object.entries(fields).filter(([name]) => Object.hasOwn(received, name))),
});

/** Parses a response. Only one that contains the id of a saved record is looked through. */
export function parseWithOwnWrites(text: string): unknown {
  const isConcerned = [...changes.keys()].some((id) => text.includes(id));
  return JSON.parse(text, isConcerned ? (_, value: unknown) => withOwnWrites(value) : undefined);
}

/** Corrects a single record, for one that is stored long after its response. */
export function withOwnWrites<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null) return value;
  const { id, _id, clientId } = value as Readonly<Partial<Record<'id' | '_id' | 'clientId', string>>>;
  return [...new Set([id, _id, clientId])]
    .flatMap((key) => (key && changes.get(key)) || [])
    .reduce<object>((record, change) => change(record), value) as Value;
}
