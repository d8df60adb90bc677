import { useEffect, useState } from 'react';
import type { Timing } from '@/model/records';
import { useToBackground } from '@/shared/hooks/useAppState';
import { getDuration } from '../route/metrics';

/** For how long the rider has been riding, in milliseconds: a clock that stands still in pauses. */
export function useRidingTime(timings: readonly Timing[]): number {
  const [duration, setDuration] = useState(() => getDuration(timings));
  const isInBackground = useToBackground();

  useEffect(() => {
    // Most rides are ridden with the phone in a pocket, and go on for hours.
    if (isInBackground) return;
    const last = timings.at(-1);
    const isRunning = last !== undefined && last.end === undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tick = () => {
      const now = getDuration(timings);
      setDuration(now);
      // With each new second, so that none is left out.
      if (isRunning) timer = setTimeout(tick, 1_000 - (now % 1_000));
    };
    tick();
    return () => clearTimeout(timer);
  }, [timings, isInBackground]);

  return duration;
}
