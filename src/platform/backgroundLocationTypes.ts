import type { LocationFix } from '@/model/records';
import type { PositionFailure } from './location';

/** The notification that Android shows during the recording. */
export interface RecordingNotification {
  readonly title: string;
  readonly body?: string;
  /** Shows a timer that counts up from this moment. */
  readonly runningSince?: number;
}

/** Why there may be no positions. With "savingPower" some may still arrive. */
export type Obstacle = PositionFailure['code'] | 'savingPower';

/** Tracks the position while a ride is recorded, also with the screen off or another application in front. */
export interface BackgroundLocation {
  /**
   * Starts tracking, which only works while the application is in the foreground. Android requires a
   * notification for as long as it lasts, and shows `ifEnded` if the system ends the application meanwhile.
   */
  start(notification: RecordingNotification, ifEnded: RecordingNotification): Promise<void>;
  /** Pauses tracking for a break. The notification stays. */
  pause(notification: RecordingNotification): Promise<void>;
  /** Updates the notification, also from the background. */
  updateNotification(notification: RecordingNotification): Promise<void>;
  /** Like `setTimeout`, but also works in the background, where Android suspends JavaScript's own timers. */
  runAt(time: number, run: () => void): void;
  stop(): Promise<void>;
  /**
   * After sleep, a phone delivers many positions at once. Returns the unsubscribe function; tracking itself
   * continues.
   */
  onPositions(listener: (fixes: readonly LocationFix[]) => void): () => void;
  /** Called with `undefined` when the obstacle is gone. Returns the unsubscribe function. */
  onObstacle(listener: (obstacle: Obstacle | undefined) => void): () => void;
}
