/*
 * Shows the part that resumes an upload while the tracking status is PAUSED, and loads its module
 * the first time that happens.
 */
import { useEffect, useState } from 'react';
import { TrackingStatus } from '@/modules/Tracking/trackingSlice';
import { lazyLoad, subscribeWhenLoaded } from '@/platform/lazyLoad';
import { useAppSelector } from '@/store/hooks';

const load = lazyLoad(() => import('@/modules/Tracking/compose/ResumeRideUpload'));

/** Resumes saving a recorded ride that is still on the device, after an interruption. */
export function UnsavedRide() {
  const isWaiting = useAppSelector(({ tracking }) => tracking.status === TrackingStatus.PAUSED);
  const [part, setPart] = useState<Awaited<ReturnType<typeof load>>>();
  useEffect(() => {
    if (!isWaiting) return;
    return subscribeWhenLoaded(load, (loaded) => {
      setPart(loaded);
      return () => {};
    });
  }, [isWaiting]);
  // The loaded part stays in the state after the status changes, so the status has to be checked
  // here as well.
  return isWaiting && part && <part.ResumeRideUpload />;
}
