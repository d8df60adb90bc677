import { randomUUID } from 'node:crypto';
import type { ChannelMessage } from '../../src/model/records';
import type { Services } from '../core/services';

/** Sends a message to a rider's running application, which the rider doesn't see: the server has changed something. */
export function notifyDevices(
  { documents, now }: Services,
  rider: string,
  type: ChannelMessage['type'],
  payload: ChannelMessage['payload'],
): void {
  documents.set(`channels/${rider}/messages/${randomUUID()}`, {
    type,
    createdAt: now(),
    pullMode: 'online',
    isSeen: false,
    payload,
  } satisfies ChannelMessage);
}
