import type { PushMessage } from '@/platform/pushMessages';
import { type Destination, parseDestination } from '@/shared/navigation/destinations';

/** The data of a push message beside its visible text: strings only. */
type PushData = NonNullable<PushMessage['data']>;

/** The screen that a push message opens, if it names one that it may open. */
export const pushDestination = ({ route, ...params }: PushData): Destination | undefined =>
  parseDestination(route, { ...params, club: clubOf(params) }, true);

/**
 * The fields of the club that a message is about stand among its others. The screen may not be allowed to read the club
 * itself.
 */
function clubOf({ id, channels, postId, ownerId, postType, clubId, tabKey, ...club }: PushData) {
  return { ...club, isPrivate: club.isPrivate === 'true', ownedByMe: club.ownedByMe === 'true' };
}

/** The keys of the notification channels that a message belongs to. Without the field, the message is not for riders. */
export const channelsOf = (data: PushData | undefined): readonly string[] | undefined =>
  data?.channels?.split(',');

/** Whether the message also has an entry in the rider's list of notifications. */
export const isListed = (data: PushData | undefined): boolean => data?.isVisible === 'true';
