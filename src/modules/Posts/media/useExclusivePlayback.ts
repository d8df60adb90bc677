import { useEffect, useState, useSyncExternalStore } from 'react';

/** The videos that want to play, each identified by an object. The last one plays. */
let waiting: readonly object[] = [];
const listeners = new Set<() => void>();

function change(next: readonly object[]) {
  waiting = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Lets only one video play at a time. Returns whether it is this one, and a function that makes it this one. */
export function useExclusivePlayback(wantsToPlay: boolean): [isOn: boolean, take: () => void] {
  const [me] = useState(() => ({}));
  useEffect(() => {
    if (!wantsToPlay) return;
    change([...waiting, me]);
    return () => change(waiting.filter((video) => video !== me));
  }, [wantsToPlay, me]);
  const isOn = useSyncExternalStore(subscribe, () => waiting.at(-1) === me);
  const take = () => {
    // A video that is about to play gets the turn through the effect.
    if (wantsToPlay) change([...waiting.filter((video) => video !== me), me]);
  };
  return [wantsToPlay && isOn, take];
}
