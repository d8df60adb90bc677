import { networkState } from '@/platform/networkState';

const FIRST_MS = 500;
const LONGEST_MS = 60_000;

/**
 * Rests before something is tried again that got no answer: twice as long after each try, and until there is a connection.
 * When the connection comes back the rest is over at once. `onBegin` gets what ends it early.
 */
export function restBeforeRetry(tries: number, onBegin: (end: () => void) => void): Promise<void> {
  return new Promise((done) => {
    let isConnected = true;
    let isRested = false;
    let stop = () => {};
    const end = () => {
      clearTimeout(timer);
      stop();
      done();
    };
    const timer = setTimeout(
      () => {
        isRested = true;
        if (isConnected) end();
      },
      Math.min(FIRST_MS * 2 ** tries, LONGEST_MS),
    );
    stop = networkState.listen((isThere) => {
      const isBack = isThere && !isConnected;
      isConnected = isThere;
      if (isBack || (isThere && isRested)) end();
    });
    onBegin(end);
  });
}
