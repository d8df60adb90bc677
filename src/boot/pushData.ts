import type { PushMessage } from '@/platform/pushMessages';
import { type Destination, destinationOf } from '@/shared/navigation/destinations';

/** What a push message says beside its words: texts only. */
type PushData = NonNullable<PushMessage['data']>;

/** The screen that a push message leads to, unless it names none that it may open. */
export const pushDestination = ({ route, ...params }: PushData): Destination | undefined =>
  destinationOf(route, { ...params, club: clubOf(params) });

/** What a message about a club's post says of the club: the screen may not get at the club's own record. */
function clubOf(data: PushData) {
  const { _id, name, isPrivate } = data;
  return _id && name ? { ...data, isPrivate: isPrivate === 'true' } : undefined;
}

/** The keys of the channels that a message belongs to. */
export const channelsOf = (data: PushData | undefined): readonly string[] =>
  data?.channels?.split(',').filter(Boolean) ?? [];

/** Whether a message tells of something in the rider's list. */
export const isListed = (data: PushData | undefined): boolean => data?.isVisible === 'true';
