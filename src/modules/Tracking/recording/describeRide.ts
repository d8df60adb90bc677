import { I18n } from '@/localization';
import type { RecordingNotification } from '@/platform/backgroundLocation';
import { calcElapsed } from '../elapsed';
import { getDuration } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import type { Ride } from './ride';

const titles = {
  [TrackingStatus.NONE]: 'active',
  [TrackingStatus.TRACKING]: 'active',
  [TrackingStatus.PAUSED]: 'paused',
  [TrackingStatus.AUTO_PAUSED]: 'autoPaused',
} as const;

/** What the phone's notification says while a ride is under way. */
export function describeRide({ status, timings }: Pick<Ride, 'status' | 'timings'>): RecordingNotification {
  const title = I18n.t(`client.activities.tracking.foregroundService.title.${titles[status]}`);
  const riding = getDuration(timings);
  if (status === TrackingStatus.TRACKING) return { title, runningSince: Date.now() - riding };
  const { hours, minutes, seconds } = calcElapsed(riding);
  return { title, body: `${hours}:${minutes}:${seconds}` };
}
