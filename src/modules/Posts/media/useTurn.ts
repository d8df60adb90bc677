import { useEffect, useState, useSyncExternalStore } from 'react';

/** The videos that want to play, each by an object of its own. The last one does. */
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

/** Whether this video is the one that plays now, and what gives it the turn: of several in view only one moves. */
export function useTurn(wantsToPlay: boolean): [isOn: boolean, take: () => void] {
  const [me] = useState(() => ({}));
  useEffect(() => {
    if (!wantsToPlay) return;
    change([...waiting, me]);
    return () => change(waiting.filter((video) => video !== me));
  }, [wantsToPlay, me]);
  const isOn = useSyncExternalStore(subscribe, () => waiting.at(-1) === me);
  const take = () => {
    // Whoever begins to want it has the turn anyway.
    if (wantsToPlay) change([...waiting.filter((video) => video !== me), me]);
  };
  return [wantsToPlay && isOn, take];
}
