import { useEffect, useState } from 'react';
import type { Timing } from '@/model/records';
import { useToBackground } from '@/shared/hooks/useAppState';
import { getDuration } from '../route/metrics';

/** The riding time in milliseconds, without pauses. */
export function useRidingTime(timings: readonly Timing[]): number {
  const [duration, setDuration] = useState(() => getDuration(timings));
  const isInBackground = useToBackground();

  useEffect(() => {
    // Saves power: most rides take hours with the phone in a pocket.
    if (isInBackground) return;
    const last = timings.at(-1);
    const isRunning = last !== undefined && last.end === undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tick = () => {
      const now = getDuration(timings);
      setDuration(now);
      // Scheduled for the next full second, so that none is skipped.
      if (isRunning) timer = setTimeout(tick, 1_000 - (now % 1_000));
    };
    tick();
    return () => clearTimeout(timer);
  }, [timings, isInBackground]);

  return duration;
}
