import { appState } from '@/platform/appState';
import { createListeners } from '@/platform/listeners';
import { networkState } from '@/platform/networkState';

const FIRST_PAUSE_MS = 4_000;
const LONGEST_PAUSE_MS = 60_000;
/** If the server is lost again within this time, it is still the same outage, and the pauses keep growing. */
const SAME_OUTAGE_MS = 60_000;

let isConnected = true;
let isReachable = true;
let lostAt = 0;
/** The pause before the next check of the server. */
let pause = FIRST_PAUSE_MS;
let nextCheck: ReturnType<typeof setTimeout> | undefined;
let sendCheck: (() => Promise<unknown>) | undefined;
const reconnectListeners = createListeners();

/**
 * Whether Brumo's server can be reached. The device alone cannot tell: in a tunnel, or before the sign-in to a café's
 * network, it has a connection that leads nowhere. During an outage the server is checked with growing pauses.
 */
export const reachability = {
  /** Called after each request to the server, with whether there was a response. */
  report(hasResponded: boolean): void {
    if (hasResponded === isReachable) return;
    // A response right after the loss does not end the outage: everything that failed would be loaded again, fail
    // again, and so on.
    if (hasResponded && Date.now() < lostAt + pause) return;
    if (!hasResponded) {
      pause = Date.now() < lostAt + SAME_OUTAGE_MS ? doubled(pause) : FIRST_PAUSE_MS;
      lostAt = Date.now();
      if (sendCheck) nextCheck = setTimeout(check, pause);
    }
    setReachable(hasResponded);
  },

  /** Called when the device finds or loses its connection. */
  setConnected(isNowConnected: boolean): void {
    isConnected = isNowConnected;
    if (isConnected === isReachable) return;
    lostAt = 0;
    setReachable(isConnected);
  },

  /** Whether the device itself has a connection, as far as it knows. Without one, no request leaves it. */
  isConnected: (): boolean => isConnected,

  /** Sets the small request that checks the server. */
  setCheck(request: () => Promise<unknown>): void {
    sendCheck = request;
  },

  /** Calls `listener` each time the server is back. Returns the unsubscribe function. */
  onReconnect: reconnectListeners.subscribe,
};

networkState.subscribe(reachability.setConnected);

function setReachable(isNowReachable: boolean): void {
  isReachable = isNowReachable;
  if (!isReachable) return;
  clearTimeout(nextCheck);
  reconnectListeners.notify();
}

async function check(): Promise<void> {
  // `http` reports the result, as for every request. In the background the server is not checked.
  if (isConnected && appState.current() === 'active') await sendCheck?.().catch(() => {});
  if (isReachable) return;
  pause = doubled(pause);
  nextCheck = setTimeout(check, pause);
}

const doubled = (milliseconds: number) => Math.min(2 * milliseconds, LONGEST_PAUSE_MS);
