import { useSyncExternalStore } from 'react';
import { whileInForeground } from '@/platform/appState';
import type { Obstacle } from '@/platform/backgroundLocation';
import type { TrackingStatus } from '../trackingSlice';
import { recorder } from './recorder';
import type { Ride } from './ride';

/** The ride that is being recorded. */
export const useRide = (): Ride => useSyncExternalStore(subscribeInForeground, recorder.getRide);

/** For components that should not be rendered again with each position. */
export const useRideStatus = (): TrackingStatus =>
  useSyncExternalStore(recorder.subscribe, () => recorder.getRide().status);

/** Why positions may be missing now. */
export const useObstacle = (): Obstacle | undefined =>
  useSyncExternalStore(recorder.subscribe, recorder.getObstacle);

/** Components aren't rendered in the background: most rides take hours with the phone in a pocket. */
const subscribeInForeground = (listener: () => void) =>
  whileInForeground(() => {
    // The ride may have changed in the background.
    listener();
    return recorder.subscribe(listener);
  });
