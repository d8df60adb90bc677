import { lazy, Suspense } from 'react';
import { TrackingStatus } from '@/modules/Tracking/trackingSlice';
import { useAppSelector } from '@/store/hooks';

const GoOnSaving = lazy(async () => {
  const { GoOnSaving } = await import('@/modules/Tracking/compose/GoOnSaving');
  return { default: GoOnSaving };
});

/** Looks after a ride that waits on the device: its saving may have been interrupted. */
export function UnsavedRide() {
  const isWaiting = useAppSelector(({ tracking }) => tracking.status === TrackingStatus.PAUSED);
  return (
    isWaiting && (
      <Suspense>
        <GoOnSaving />
      </Suspense>
    )
  );
}
