import { type NativeModule, requireNativeModule } from 'expo';
import type { LocationFix } from '@/model/records';
import { RIDE_LINK } from '@/model/routes';
import { backgroundLocationEvents } from './backgroundLocationEvents';
import type { BackgroundLocation, Obstacle, RecordingNotification } from './backgroundLocationTypes';

export type * from './backgroundLocationTypes';

interface LinkedNotification extends RecordingNotification {
  readonly link: string;
}

/** Brumo's own native module, in `modules/ride`. */
declare class RideModule extends NativeModule<{
  positions: (event: { positions: readonly LocationFix[] }) => void;
  obstacle: (event: { obstacle: Obstacle | null }) => void;
}> {
  start(notification: LinkedNotification, ifEnded: LinkedNotification): Promise<void>;
  pause(notification: LinkedNotification): Promise<void>;
  updateNotification(notification: LinkedNotification): Promise<void>;
  stop(): Promise<void>;
  waitUntil(time: number): Promise<void>;
}

const service = requireNativeModule<RideModule>('Ride');
service.addListener('positions', ({ positions }) => backgroundLocationEvents.emit(positions));
service.addListener('obstacle', ({ obstacle }) =>
  backgroundLocationEvents.emitObstacle(obstacle ?? undefined),
);

const withLink = (notification: RecordingNotification): LinkedNotification => ({
  ...notification,
  link: RIDE_LINK,
});

export const backgroundLocation: BackgroundLocation = {
  start(notification, ifEnded) {
    backgroundLocationEvents.markStart();
    return service.start(withLink(notification), withLink(ifEnded));
  },
  pause: (notification) => service.pause(withLink(notification)),
  updateNotification: (notification) => service.updateNotification(withLink(notification)),
  runAt: (time, run) => void service.waitUntil(time).then(run),
  stop: () => service.stop(),
  onPositions: backgroundLocationEvents.onPositions,
  onObstacle: backgroundLocationEvents.onObstacle,
};
