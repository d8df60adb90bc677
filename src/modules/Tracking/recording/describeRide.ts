import { I18n } from '@/localization';
import type { Obstacle, RecordingNotification } from '@/platform/backgroundLocation';
import { calcElapsed } from '../elapsed';
import { getDuration } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import type { Ride } from './ride';

const texts = 'client.activities.tracking';

const titles = {
  [TrackingStatus.NONE]: 'active',
  [TrackingStatus.TRACKING]: 'active',
  [TrackingStatus.PAUSED]: 'paused',
  [TrackingStatus.AUTO_PAUSED]: 'autoPaused',
} as const;

/** What the phone's notification says while a ride is under way. */
export function describeRide(
  { status, timings }: Pick<Ride, 'status' | 'timings'>,
  obstacle?: Obstacle,
): RecordingNotification {
  const title = I18n.t(`${texts}.foregroundService.title.${titles[status]}`);
  const riding = getDuration(timings);
  const warning = status === TrackingStatus.PAUSED ? undefined : describeObstacle(obstacle);
  if (status === TrackingStatus.TRACKING) return { title, body: warning, runningSince: Date.now() - riding };
  if (warning) return { title, body: warning };
  const { hours, minutes, seconds } = calcElapsed(riding);
  return { title, body: `${hours}:${minutes}:${seconds}` };
}

/** What the rider reads when the system has ended Brumo in the middle of a ride. */
export const describeEnd = (): RecordingNotification => ({
  title: I18n.t(`${texts}.ended.title`),
  body: I18n.t(`${texts}.ended.body`),
});

/** Without an obstacle, and where only waiting helps, there is nothing to say. */
export function describeObstacle(obstacle: Obstacle | undefined): string | undefined {
  switch (obstacle) {
    case 'refused':
      return I18n.t(`${texts}.adjustPermissions.subTitle`);
    case 'switchedOff':
    case 'savingPower':
      return I18n.t(`${texts}.obstacles.${obstacle}`);
    default:
      return undefined;
  }
}
