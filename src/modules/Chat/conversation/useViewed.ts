import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import { useAppState } from '@/shared/hooks/useAppState';
import { useBackOnline } from '@/shared/hooks/useBackOnline';
import { useAppSelector } from '@/store/hooks';

/** By conversation: the partner's last message of which the server knows that the rider has seen it. */
const viewed = new Map<string, string>();

/** Tells the server that the rider has seen the partner's `newest` message, as soon as the conversation is in front. */
export function useViewed(partner: string, newest: string | undefined): void {
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const me = useAppSelector(({ auth }) => auth.user.profile);
  const [connection, setConnection] = useState(1);
  useBackOnline(() => setConnection(connection + 1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each new connection, what failed for want of one is said again
  useEffect(() => {
    const conversation = `${me}/${partner}`;
    if (!isInFront || !newest || viewed.get(conversation) === newest) return;
    viewed.set(conversation, newest);
    Analytics.logEvent(Prefixes.CHAT)
      .conversation_viewed()
      .sendWithParameters({ roomId: partner, userId: me });
    // The failure has been reported. The next connection or opening says it again.
    createAction(ActionTypes.MESSAGE_VIEWED, { userId: partner }).catch(() => viewed.delete(conversation));
  }, [isInFront, me, partner, newest, connection]);
}
