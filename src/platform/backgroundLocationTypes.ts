import type { LocationFix } from '@/model/records';
import type { PositionFailure } from './location';

/** What Android shows for as long as the device is followed. */
export interface RecordingNotification {
  readonly title: string;
  readonly body?: string;
  /** Shows a clock that counts up from this moment. */
  readonly runningSince?: number;
}

/** Why positions may not come. With "savingPower" some may. */
export type Obstacle = PositionFailure['code'] | 'savingPower';

/** Follows the device with the screen off or another application in front, while a ride is recorded. */
export interface BackgroundLocation {
  /**
   * Begins to follow, which only works while the application is in front. Android allows it for as long as a
   * notification says so. If it ends the application meanwhile, the rider reads `ifEnded`.
   */
  start(notification: RecordingNotification, ifEnded: RecordingNotification): Promise<void>;
  /** For a break: no positions are looked for, but the notification stays. */
  rest(notification: RecordingNotification): Promise<void>;
  /** Changes what the notification says, also while the application is behind. */
  describe(notification: RecordingNotification): Promise<void>;
  /** Calls when that moment has come, also while the application is behind: other timers stand still then on Android. */
  wakeAt(time: number, run: () => void): void;
  stop(): Promise<void>;
  /**
   * Returns what ends the listening. The recording itself goes on. A phone that slept hands over many positions at once.
   * iOS lets the application run until what `onFixes` promises is done.
   */
  listen(
    onFixes: (fixes: readonly LocationFix[]) => Promise<void>,
    /** Hears `undefined` when the obstacle is gone. */
    onObstacle?: (obstacle: Obstacle | undefined) => void,
  ): () => void;
}
