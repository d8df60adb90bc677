import type { PushMessage } from '@/platform/pushMessages';
import { type Destination, parseDestination } from '@/shared/navigation/destinations';

/** The data of a push message beside its visible text: strings only. */
type PushData = NonNullable<PushMessage['data']>;

/** The screen that a push message opens, if it names one that it may open. */
export const pushDestination = ({ route, ...params }: PushData): Destination | undefined =>
  parseDestination(route, { ...params, club: clubOf(params) });

/** A few fields of the club, taken from the message: the screen may not be allowed to read the club itself. */
function clubOf(data: PushData) {
  const { _id, name, isPrivate } = data;
  return _id && name ? { ...data, isPrivate: isPrivate === 'true' } : undefined;
}

/** The keys of the notification channels that a message belongs to. */
export const channelsOf = (data: PushData | undefined): readonly string[] =>
  data?.channels?.split(',').filter(Boolean) ?? [];

/** Whether the message also has an entry in the rider's list of notifications. */
export const isListed = (data: PushData | undefined): boolean => data?.isVisible === 'true';
