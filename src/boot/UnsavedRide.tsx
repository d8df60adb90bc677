import { useEffect, useState } from 'react';
import { TrackingStatus } from '@/modules/Tracking/trackingSlice';
import { listenLater, loadLater } from '@/platform/loadLater';
import { useAppSelector } from '@/store/hooks';

const load = loadLater(() => import('@/modules/Tracking/compose/GoOnSaving'));

/** Looks after a ride that waits on the device: its saving may have been interrupted. */
export function UnsavedRide() {
  const isWaiting = useAppSelector(({ tracking }) => tracking.status === TrackingStatus.PAUSED);
  const [part, setPart] = useState<Awaited<ReturnType<typeof load>>>();
  useEffect(() => {
    if (!isWaiting) return;
    return listenLater(load, (loaded) => {
      setPart(loaded);
      return () => {};
    });
  }, [isWaiting]);
  return isWaiting && part && <part.GoOnSaving />;
}
