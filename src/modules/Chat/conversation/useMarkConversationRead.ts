import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import { useAppState } from '@/shared/hooks/useAppState';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { useMyProfileId } from '@/shared/profile/useMyProfile';

/**
 * Marks the conversation as read on the server while it is in front, for each `newest` message of the partner. It is
 * sent again each time the conversation opens, as the server may have counted the message as unread since.
 */
export function useMarkConversationRead(partner: string, newest: string | undefined): void {
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const me = useMyProfileId();
  /** The last message that was reported while the conversation has been in front. */
  const reported = useRef<string>(undefined);
  const [connectionCount, setConnectionCount] = useState(1);
  useOnReconnect(() => setConnectionCount(connectionCount + 1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new connection retries what has failed offline
  useEffect(() => {
    if (!isInFront) reported.current = undefined;
    if (!isInFront || !newest || reported.current === newest) return;
    reported.current = newest;
    Analytics.logEvent(Prefixes.CHAT)
      .conversation_viewed()
      .sendWithParameters({ roomId: partner, userId: me });
    // The error is logged already. It is retried with the next connection, or when the conversation opens again.
    createAction(ActionTypes.MESSAGE_VIEWED, { userId: partner }).catch(() => {
      reported.current = undefined;
    });
  }, [isInFront, me, partner, newest, connectionCount]);
}
