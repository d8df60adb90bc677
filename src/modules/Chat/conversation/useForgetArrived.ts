import { useLayoutEffect, useRef, useState } from 'react';
import { outbox } from '@/api/outbox';
import { useAppSelector } from '@/store/hooks';
import type { SentMessage } from '../useSentMessages';
import type { KnownMessage } from './toRows';

/**
 * Takes out of the outbox what the rider has `sent` and finds among the server's messages. `known` is undefined until the
 * newest are there.
 */
export function useForgetArrived(
  sent: readonly SentMessage[],
  known: readonly KnownMessage[] | undefined,
): void {
  const me = useAppSelector(({ auth }) => auth.user.profile);
  /** Of these, nothing is still to come: what the first look at the server doesn't find was deleted meanwhile. */
  const [answeredBefore] = useState(() => sent.filter(({ state }) => state === 'answered'));
  /** The server's messages that are no copy of anything that is still in `sent`. */
  const others = useRef(new Set<string>());

  // Before the screen is drawn: a message and its copy would both be there for a moment.
  useLayoutEffect(() => {
    if (!known) return;
    const missing = new Set<string>();
    for (const message of sent) {
      const copy =
        known.find(({ _id }) => _id === message._id) ??
        // Not every server gives its copy the command's id.
        (message.state === 'answered' &&
          known.find(
            ({ _id, userId, text }) => userId === me && text === message.text && !others.current.has(_id),
          ));
      if (copy) others.current.add(copy._id);
      if (copy || answeredBefore.includes(message)) outbox.remove(message._id);
      else missing.add(message.text);
    }
    for (const { _id, text } of known) if (!missing.has(text)) others.current.add(_id);
  }, [known, sent, me, answeredBefore]);
}
