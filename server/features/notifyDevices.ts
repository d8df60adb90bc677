import { randomUUID } from 'node:crypto';
import type { ChannelMessage } from '../../src/model/records';
import type { Services } from '../core/services';

/** Notifies a rider's running application that the server has changed something. The rider doesn't see the message. */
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
