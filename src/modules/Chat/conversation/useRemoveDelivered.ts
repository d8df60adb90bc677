import { useLayoutEffect, useRef, useState } from 'react';
import { outbox } from '@/api/outbox';
import { isExecuted } from '@/api/pendingRequests';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import type { QueuedMessage } from '../useQueuedMessages';
import type { KnownMessage } from './toRows';

/**
 * Removes messages from the outbox once they are among the server's messages (`known`, which is undefined until the
 * newest ones are loaded).
 */
export function useRemoveDelivered(
  queued: readonly QueuedMessage[],
  known: readonly KnownMessage[] | undefined,
): void {
  const me = useMyProfileId();
  /** What the server had before this screen opened: if one of these is missing there, it has been deleted. */
  const [executedBefore] = useState(() => queued.filter(({ deliveredAt }) => isExecuted(deliveredAt)));
  /** The server's messages that are already matched, or were there before: they match nothing else in `queued`. */
  const excluded = useRef(new Set<string>());

  // A layout effect, as otherwise a message and its copy would both show for a moment.
  useLayoutEffect(() => {
    if (!known) return;
    const missingTexts = new Set<string>();
    for (const message of queued) {
      const copy =
        known.find(({ _id }) => _id === message._id) ??
        // Not every server keeps the command's id: then the text has to match.
        (message.state === 'delivered' &&
          known.find(
            ({ _id, userId, text }) => userId === me && text === message.text && !excluded.current.has(_id),
          ));
      if (copy) excluded.current.add(copy._id);
      if (copy || executedBefore.includes(message)) outbox.remove(message._id);
      else missingTexts.add(message.text);
    }
    for (const { _id, text } of known) if (!missingTexts.has(text)) excluded.current.add(_id);
  }, [known, queued, me, executedBefore]);
}
