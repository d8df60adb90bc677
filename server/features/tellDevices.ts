import { randomUUID } from 'node:crypto';
import type { ChannelMessageTypes } from '../../src/model/notifications';
import type { Data } from '../core/feature';
import type { Services } from '../core/services';

/** Sends a message to a rider's running application, which the rider doesn't see: the server has changed something. */
export function tellDevices(
  { documents, now }: Services,
  rider: string,
  type: ChannelMessageTypes,
  payload: Data,
): void {
  documents.set(`channels/${rider}/messages/${randomUUID()}`, {
    type,
    createdAt: now(),
    pullMode: 'online',
    isSeen: false,
    payload,
  });
}
