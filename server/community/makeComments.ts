import type { Comment } from '../../src/model/records';
import type { Services } from '../core/services';
import type { Random } from '../pictures/random';
import { HOUR } from './clock';
import type { RiderKey } from './content/riders';
import { idOf, riderId } from './ids';
import { withMentions } from './writing';

interface Thread extends Pick<Comment, 'threadId' | 'threadType' | 'ownerId' | 'type'> {
  readonly from: number;
  readonly until: number;
  readonly random: Random;
}

/** Adds comments to a post or an event, one after the other. */
export function addComments(
  services: Services,
  comments: readonly (readonly [by: RiderKey, text: string])[],
  { from, until, random, ...thread }: Thread,
): void {
  let createdAt = from;
  comments.forEach(([by, text], index) => {
    const left = (until - createdAt) / (comments.length - index + 1);
    // Most comments follow quickly, some after a few hours.
    createdAt += Math.round(Math.min(left, (0.02 + random.next() ** 3 * 5) * HOUR));
    const userId = riderId(by);
    // Nobody comments before they have joined.
    createdAt = Math.max(createdAt, services.tables.profiles.get(userId)?.createdAt ?? 0);
    const id = idOf('comment', `${thread.threadId}-${index}`);
    services.tables.comments.put(id, {
      id,
      clientId: id,
      ...withMentions(text),
      userId,
      // Filled in at each request, with the author's current name.
      authorName: '',
      ...thread,
      postId: thread.threadId,
      createdAt,
    });
  });
}
