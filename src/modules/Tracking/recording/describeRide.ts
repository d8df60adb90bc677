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

/** The text of the phone's notification during a ride. */
export function describeRide(
  { status, timings }: Pick<Ride, 'status' | 'timings'>,
  obstacle?: Obstacle,
): RecordingNotification {
  const title = I18n.t(`${texts}.foregroundService.title.${titles[status]}`);
  const duration = getDuration(timings);
  const warning = status === TrackingStatus.PAUSED ? undefined : describeObstacle(obstacle);
  if (status === TrackingStatus.TRACKING)
    return { title, body: warning, runningSince: Date.now() - duration };
  if (warning) return { title, body: warning };
  const { hours, minutes, seconds } = calcElapsed(duration);
  return { title, body: `${hours}:${minutes}:${seconds}` };
}

/** The notification after the system has killed Brumo during a ride. */
export const describeEnd = (): RecordingNotification => ({
  title: I18n.t(`${texts}.ended.title`),
  body: I18n.t(`${texts}.ended.body`),
});

/** Empty without an obstacle, and for one that the rider can only wait for. */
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
