import { logger } from '@/core/logger';
import { ActionTypes } from '@/model/commands';
import { keyValueStore } from '@/platform/keyValueStore';
import type { ApiAction } from './command';
import { currentRider } from './sessionConnection';

/** Later, the same is meant as something new. */
const SAME_MS = 60 * 60 * 1000;
const STORED = 'unansweredCommands';
/** Others are told of each of these, and their forms go on after a restart: then the command has to be known, too. */
const outlivesRestart = (kind: string) => kind.endsWith(ActionTypes.UPDATE_EVENT);

interface Unanswered {
  readonly id: string;
  readonly content: string;
  readonly sentAt: number;
}

/**
 * The last command of each type, if the server may have carried it out without our hearing of it. Not those before: who goes
 * from one thing to another and back again means the first one anew.
 */
const unanswered = new Map<string, Unanswered>();
let reading: Promise<void> | undefined;

const kindOf = ({ type }: ApiAction) => `${currentRider()} ${type}`;
const contentOf = ({ data }: ApiAction) => JSON.stringify(data);
const isRecent = ({ sentAt }: Unanswered) => Date.now() - sentAt < SAME_MS;

/** The id of an unanswered command that says the same: a rider who tries again must not do it twice. */
export async function idOfUnanswered(action: ApiAction): Promise<string | undefined> {
  const kind = kindOf(action);
  reading ??= read();
  await reading;
  const last = unanswered.get(kind);
  return last && isRecent(last) && last.content === contentOf(action) ? last.id : undefined;
}

export function noteUnanswered(action: ApiAction, id: string): void {
  const kind = kindOf(action);
  unanswered.set(kind, { id, content: contentOf(action), sentAt: Date.now() });
  if (outlivesRestart(kind)) void write();
}

export function forgetUnanswered(action: ApiAction): void {
  const kind = kindOf(action);
  if (unanswered.delete(kind) && outlivesRestart(kind)) void write();
}

async function read(): Promise<void> {
  try {
    const earlier = JSON.parse((await keyValueStore.get(STORED)) ?? '[]') as readonly [string, Unanswered][];
    for (const [kind, command] of earlier) if (!unanswered.has(kind)) unanswered.set(kind, command);
  } catch (error) {
    logger.warn(error);
  }
}

async function write(): Promise<void> {
  const kept = [...unanswered].filter(([kind, command]) => outlivesRestart(kind) && isRecent(command));
  try {
    await keyValueStore.set(STORED, JSON.stringify(kept));
  } catch (error) {
    logger.warn(error);
  }
}
