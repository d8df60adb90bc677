import { currentRider } from './asker';
import type { ApiAction } from './command';

/** Later, the same is meant as something new. */
const SAME_MS = 60 * 60 * 1000;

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

const kindOf = ({ type }: ApiAction) => `${currentRider()} ${type}`;
const contentOf = ({ data }: ApiAction) => JSON.stringify(data);

/** The id of an unanswered command that says the same: a rider who tries again must not do it twice. */
export function idOfUnanswered(action: ApiAction): string | undefined {
  const last = unanswered.get(kindOf(action));
  const isSame = last && Date.now() - last.sentAt < SAME_MS && last.content === contentOf(action);
  return isSame ? last.id : undefined;
}

export function noteUnanswered(action: ApiAction, id: string): void {
  unanswered.set(kindOf(action), { id, content: contentOf(action), sentAt: Date.now() });
}

export function forgetUnanswered(action: ApiAction): void {
  unanswered.delete(kindOf(action));
}
