import { appState } from '@/platform/appState';
import { networkState } from '@/platform/networkState';

const FIRST_PAUSE_MS = 4_000;
const LONGEST_PAUSE_MS = 60_000;
/** A server that is lost again so soon was never quite back. */
const SAME_OUTAGE_MS = 60_000;

let isConnected = true;
let isReachable = true;
let lostAt = 0;
/** Between a loss and the next look, and between two looks. */
let pause = FIRST_PAUSE_MS;
let nextLook: ReturnType<typeof setTimeout> | undefined;
let ask: (() => Promise<unknown>) | undefined;
const listeners = new Set<() => void>();

/**
 * Whether Brumo's server can be reached. The device alone does not know: in a tunnel, or in a café before its sign-in, it has a
 * connection that leads nowhere. While the server is lost it is looked for, less and less often.
 */
export const reachability = {
  /** Called with what each request to the server tells. */
  note(now: boolean): void {
    if (now === isReachable) return;
    // What got through just then does not end an outage: whatever failed would be loaded again, and fail, in a circle.
    if (now && Date.now() < lostAt + pause) return;
    if (!now) {
      pause = Date.now() < lostAt + SAME_OUTAGE_MS ? longer(pause) : FIRST_PAUSE_MS;
      lostAt = Date.now();
      if (ask) nextLook = setTimeout(look, pause);
    }
    change(now);
  },

  /** Called when the device finds or loses its connection. */
  connect(now: boolean): void {
    isConnected = now;
    if (now === isReachable) return;
    lostAt = 0;
    change(now);
  },

  /** Names something small that the server can be asked for. */
  lookWith(question: () => Promise<unknown>): void {
    ask = question;
  },

  /** Calls `listener` each time that the server is back. Returns what ends that. */
  onReturn(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

networkState.listen(reachability.connect);

function change(now: boolean): void {
  isReachable = now;
  if (!now) return;
  clearTimeout(nextLook);
  for (const listener of [...listeners]) listener();
}

async function look(): Promise<void> {
  // Its answer is noted as every other. Nobody waits for it while the rider is elsewhere.
  if (isConnected && appState.current() === 'active') await ask?.().catch(() => {});
  if (isReachable) return;
  pause = longer(pause);
  nextLook = setTimeout(look, pause);
}

const longer = (milliseconds: number) => Math.min(2 * milliseconds, LONGEST_PAUSE_MS);
