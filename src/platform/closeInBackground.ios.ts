import { appState } from './appState';
import type * as Others from './closeInBackground';

/** A rider who only looks something up in another application finds the connection as it was. */
const GRACE_PERIOD_MS = 30_000;

/**
 * During a ride, an iPhone keeps the application running in the background for hours. An open connection is kept alive
 * all that time, and with it the phone's radio.
 */
export const closeInBackground: typeof Others.closeInBackground = ({ close, open }) => {
  let isClosed = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  appState.subscribe((state) => {
    clearTimeout(timer);
    if (state === 'background') {
      timer = setTimeout(() => {
        isClosed = true;
        close();
      }, GRACE_PERIOD_MS);
    } else if (isClosed) {
      isClosed = false;
      open();
    }
  });
  return () => isClosed;
};
