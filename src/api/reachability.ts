import { networkState } from '@/platform/networkState';

type Listener = (isReachable: boolean) => void;

let isReachable = true;
let isFollowingNetwork = false;
const listeners = new Set<Listener>();

/**
 * Whether Brumo's server can be reached, as far as the last request tells. The device alone does not know: in a tunnel, or in
 * a café before its sign-in, it has a connection that leads nowhere.
 */
export const reachability = {
  note(now: boolean): void {
    if (now === isReachable) return;
    isReachable = now;
    for (const listener of [...listeners]) listener(now);
  },

  /** Tells how it is, and each change. Returns what ends the listening. */
  listen(listener: Listener): () => void {
    if (!isFollowingNetwork) {
      isFollowingNetwork = true;
      networkState.listen(reachability.note);
    }
    listeners.add(listener);
    listener(isReachable);
    return () => listeners.delete(listener);
  },
};
