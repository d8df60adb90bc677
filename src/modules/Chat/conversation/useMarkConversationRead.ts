import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import { useAppState } from '@/shared/hooks/useAppState';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import type { KnownMessage } from './toRows';

/**
 * Marks the conversation as read on the server while it is in front: when it opens, and with every change of its
 * `messages`, also when the rider's own message arrives there. They are undefined until the server's are loaded.
 */
export function useMarkConversationRead(
  partner: string,
  messages: readonly KnownMessage[] | undefined,
): void {
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const me = useMyProfileId();
  /** The messages that were reported last while the conversation has been in front. */
  const reported = useRef<readonly KnownMessage[]>(undefined);
  const [connectionCount, setConnectionCount] = useState(1);
  useOnReconnect(() => setConnectionCount(connectionCount + 1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new connection retries what has failed offline
  useEffect(() => {
    if (!isInFront) reported.current = undefined;
    if (!isInFront || !messages?.length || reported.current === messages) return;
    const isOlderPage = reported.current && hasOnlyOlderOnes(messages, reported.current);
    reported.current = messages;
    if (isOlderPage) return;
    Analytics.logEvent(Prefixes.CHAT)
      .conversation_viewed()
      .sendWithParameters({ roomId: partner, userId: me });
    // The error is logged already. It is retried with the next connection, or when the conversation opens again.
    createAction(ActionTypes.MESSAGE_VIEWED, { userId: partner }).catch(() => {
      reported.current = undefined;
    });
  }, [isInFront, me, partner, messages, connectionCount]);
}

/** Whether the rider has just scrolled up, so that further messages were loaded before the first one. */
const hasOnlyOlderOnes = (messages: readonly KnownMessage[], before: readonly KnownMessage[]) =>
  messages[0]?._id !== before[0]?._id && messages.at(-1)?._id === before.at(-1)?._id;
