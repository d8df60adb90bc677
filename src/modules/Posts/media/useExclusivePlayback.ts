import { useEffect, useState, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

/** The videos that want to play, each identified by an object. The last one plays. */
const waiting = createObservable<readonly object[]>([]);
const without = (me: object) => waiting.get().filter((video) => video !== me);

/** Lets only one video play at a time. Returns whether it is this one, and a function that makes it this one. */
export function useExclusivePlayback(wantsToPlay: boolean): [isOn: boolean, take: () => void] {
  const [me] = useState(() => ({}));
  useEffect(() => {
    if (!wantsToPlay) return;
    waiting.set([...waiting.get(), me]);
    return () => waiting.set(without(me));
  }, [wantsToPlay, me]);
  const isOn = useSyncExternalStore(waiting.subscribe, () => waiting.get().at(-1) === me);
  const take = () => {
    // A video that is about to play gets the turn through the effect.
    if (wantsToPlay) waiting.set([...without(me), me]);
  };
  return [wantsToPlay && isOn, take];
}
