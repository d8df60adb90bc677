import type { Comment } from '../../src/model/records';
import type { Services } from '../core/services';
import type { Random } from '../pictures/random';
import { HOUR } from './clock';
import type { RiderKey } from './content/riders';
import { idOf, riderId } from './ids';
import { write } from './writing';

interface Thread extends Pick<Comment, 'threadId' | 'threadType' | 'ownerId' | 'type'> {
  readonly from: number;
  readonly until: number;
  readonly random: Random;
}

/** Lets riders answer one after the other. */
export function addComments(
  services: Services,
  comments: readonly (readonly [by: RiderKey, text: string])[],
  { from, until, random, ...thread }: Thread,
): void {
  let createdAt = from;
  comments.forEach(([by, text], index) => {
    const left = (until - createdAt) / (comments.length - index + 1);
    // Often at once, sometimes only after a few hours.
    createdAt += Math.round(Math.min(left, (0.02 + random.next() ** 3 * 5) * HOUR));
    const userId = riderId(by);
    // Who is new on the island has read what was said before.
    createdAt = Math.max(createdAt, services.tables.profiles.get(userId)?.createdAt ?? 0);
    const id = idOf('comment', `${thread.threadId}-${index}`);
    services.tables.comments.put(id, {
      id,
      clientId: id,
      ...write(text),
      userId,
      // Readers are shown the author as they are called then.
      authorName: '',
      ...thread,
      postId: thread.threadId,
      createdAt,
    });
  });
}
