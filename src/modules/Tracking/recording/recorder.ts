import { useSyncExternalStore } from 'react';
import type { LocationFix, Timing } from '@/model/records';
import { TrackingStatus } from '../trackingSlice';

/** The ride under way, as it is kept on the device. */
export interface Ride {
  readonly status: TrackingStatus;
  readonly timings: readonly Timing[];
  /** The newest position. */
  readonly position: LocationFix | null;
  /** In metres, so far. */
  readonly distance: number;
  /** All positions in order. The list grows in place: `useRide` draws anew when there is another one. */
  readonly fixes: readonly LocationFix[];
}

const noRide: Ride = {
  status: TrackingStatus.NONE,
  timings: [],
  position: null,
  distance: 0,
  fixes: [],
};

/**
 * Records rides. It works without a screen: positions also arrive while the application is behind, or was started by the
 * system for them alone.
 */
export const recorder = {
  getRide: (): Ride => noRide,
  /** Returns what ends the listening. */
  subscribe:
    (_listener: () => void): (() => void) =>
    () => {},
  /** Takes up the ride that this rider had under way when the application ended, and goes on recording. */
  async restore(_riderId: string): Promise<void> {},
  /** Starts a ride, or goes on after a pause. The rider has allowed it by then. */
  async start(): Promise<void> {},
  async pause(): Promise<void> {},
  /** The rider is done: nothing more is recorded or shown. The ride stays until it is saved or thrown away. */
  async finish(): Promise<void> {},
  /** Forgets the ride: it was saved, cancelled or thrown away. */
  async clear(): Promise<void> {},
};

export const useRide = (): Ride => useSyncExternalStore(recorder.subscribe, recorder.getRide);
