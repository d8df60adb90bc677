import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import { useAppState } from '@/shared/hooks/useAppState';
import { useBackOnline } from '@/shared/hooks/useBackOnline';
import { useAppSelector } from '@/store/hooks';

/**
 * Tells the server that the rider has seen the partner's `newest` message, as soon as the conversation is in front. Each
 * opening says it again: the server may have counted the message as unread after the last time.
 */
export function useViewed(partner: string, newest: string | undefined): void {
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const me = useAppSelector(({ auth }) => auth.user.profile);
  /** What the server was told since the conversation is in front. */
  const viewed = useRef<string>(undefined);
  const [connection, setConnection] = useState(1);
  useBackOnline(() => setConnection(connection + 1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each new connection, what failed for want of one is said again
  useEffect(() => {
    if (!isInFront) viewed.current = undefined;
    if (!isInFront || !newest || viewed.current === newest) return;
    viewed.current = newest;
    Analytics.logEvent(Prefixes.CHAT)
      .conversation_viewed()
      .sendWithParameters({ roomId: partner, userId: me });
    // The failure has been reported. The next connection or opening says it again.
    createAction(ActionTypes.MESSAGE_VIEWED, { userId: partner }).catch(() => {
      viewed.current = undefined;
    });
  }, [isInFront, me, partner, newest, connection]);
}
