import { useEffect, useEffectEvent } from 'react';
import { getCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import type { ChannelMessageTypes } from '@/model/notifications';
import type { ChannelMessage } from '@/model/records';
import { subscribeToDocuments } from '@/platform/documentDatabase';

const NEWEST = 10;

/**
 * Subscribes a screen to a channel of the server. A message can arrive twice, the second time when it is deleted: the
 * listener has to handle that.
 */
export function useChannelListener(
  types: readonly ChannelMessageTypes[],
  callback: (message: ChannelMessage) => void,
): void {
  const onMessage = useEffectEvent((message: ChannelMessage) => {
    if (types.includes(message.type)) callback(message);
  });

  useEffect(() => {
    const riderId = getCurrentUserId();
    if (!riderId) return;
    return subscribeToDocuments(
      { collection: `channels/${riderId}/messages`, newestBy: 'createdAt', limit: NEWEST },
      ({ changes }) => {
        for (const { document } of changes) onMessage(document.data as unknown as ChannelMessage);
      },
      logger.error,
    );
  }, []);
}
