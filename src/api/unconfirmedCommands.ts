import { get, persist } from '@/core/jsonStore';
import { ActionTypes } from '@/model/commands';
import { onStoredByOtherTab } from '@/platform/otherTabs';
import { type ApiAction, markAsUnconfirmed } from './command';
import { isOneTime } from './oneTimeCommands';
import { getSessionRiderId } from './sessionConnection';

/** After this time, equal content counts as a new command. */
const EXPIRY_MS = 60 * 60 * 1000;
const STORAGE_KEY = 'unansweredCommands';
/**
 * The forms of these survive a restart: so must the command's id, or a retry would notify an event's guests twice, and
 * make a second report. The other forms have an id of their own.
 */
const survivesRestart = (kind: string) =>
  kind.endsWith(ActionTypes.UPDATE_EVENT) || kind.endsWith(ActionTypes.REPORT_ENTITY);

interface UnconfirmedCommand {
  readonly id: string;
  readonly content: string;
  readonly sentAt: number;
}

/**
 * The last one-time command of each type, if it got no response: the server may have executed it. Only the last,
 * because a rider who changes something and then changes it back means a new command.
 */
const unconfirmed = new Map<string, UnconfirmedCommand>();
let reading: Promise<void> | undefined;
onStoredByOtherTab(STORAGE_KEY, () => {
  reading = read();
});

const kindOf = ({ type }: ApiAction) => `${getSessionRiderId()} ${type}`;
const contentOf = ({ data }: ApiAction) => JSON.stringify(data);
const isRecent = ({ sentAt }: UnconfirmedCommand) => Date.now() - sentAt < EXPIRY_MS;

/** The id of the same command if it was sent before and is not confirmed. */
export async function findUnconfirmedId(action: ApiAction): Promise<string | undefined> {
  if (!isOneTime(action)) return undefined;
  const kind = kindOf(action);
  reading ??= read();
  await reading;
  const latest = unconfirmed.get(kind);
  return latest && isRecent(latest) && latest.content === contentOf(action) ? latest.id : undefined;
}

export function saveUnconfirmed(action: ApiAction, id: string): void {
  if (!isOneTime(action)) return;
  const kind = kindOf(action);
  unconfirmed.set(kind, { id, content: contentOf(action), sentAt: Date.now() });
  if (survivesRestart(kind)) void write();
}

export function deleteUnconfirmed(action: ApiAction): void {
  const kind = kindOf(action);
  if (unconfirmed.delete(kind) && survivesRestart(kind)) void write();
}

async function read(): Promise<void> {
  const stored = (await get(STORAGE_KEY)) as readonly [kind: string, UnconfirmedCommand][] | null;
  for (const kind of [...unconfirmed.keys()].filter(survivesRestart)) unconfirmed.delete(kind);
  for (const [kind, command] of stored ?? []) {
    unconfirmed.set(kind, command);
    markAsUnconfirmed(command.id);
  }
}

const write = (): Promise<void> =>
  persist(
    STORAGE_KEY,
    [...unconfirmed].filter(([kind, command]) => survivesRestart(kind) && isRecent(command)),
  );
