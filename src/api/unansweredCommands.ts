import { currentRider } from './asker';
import type { ApiAction } from './command';

/** Later, the same is meant as something new. */
const SAME_MS = 60 * 60 * 1000;

/** The ids of commands that the server may have carried out without our hearing of it, by what they say. */
const unanswered = new Map<string, { readonly id: string; readonly sentAt: number }>();

const contentOf = ({ type, data }: ApiAction) => `${currentRider()} ${type} ${JSON.stringify(data)}`;

/** The id of an unanswered command that says the same: a rider who tries again must not do it twice. */
export function idOfUnanswered(action: ApiAction): string | undefined {
  if (unanswered.size === 0) return undefined;
  const same = unanswered.get(contentOf(action));
  return same && Date.now() - same.sentAt < SAME_MS ? same.id : undefined;
}

export function noteUnanswered(action: ApiAction, id: string): void {
  unanswered.set(contentOf(action), { id, sentAt: Date.now() });
}

export function forgetUnanswered(action: ApiAction): void {
  if (unanswered.size > 0) unanswered.delete(contentOf(action));
}
