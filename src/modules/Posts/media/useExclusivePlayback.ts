import { useEffect, useState, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

/** The videos that want to play, each identified by an object. Only the last one plays. */
const candidates = createObservable<readonly object[]>([]);
const candidatesExcept = (video: object) => candidates.get().filter((other) => other !== video);

/** Lets only one video play at a time. Returns whether it is this one, and a function that makes it this one. */
export function useExclusivePlayback(wantsToPlay: boolean): [isPlaying: boolean, takeOver: () => void] {
  const [video] = useState(() => ({}));
  useEffect(() => {
    if (!wantsToPlay) return;
    candidates.set([...candidates.get(), video]);
    return () => candidates.set(candidatesExcept(video));
  }, [wantsToPlay, video]);
  const isLast = useSyncExternalStore(candidates.subscribe, () => candidates.get().at(-1) === video);
  const takeOver = () => {
    // A video that doesn't want to play yet becomes the last one through the effect.
    if (wantsToPlay) candidates.set([...candidatesExcept(video), video]);
  };
  return [wantsToPlay && isLast, takeOver];
}
