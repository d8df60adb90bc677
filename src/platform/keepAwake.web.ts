import type * as KeepAwake from './keepAwake';

export const keepAwake: typeof KeepAwake.keepAwake = () => {
  let lock: Promise<WakeLockSentinel | undefined> | undefined;
  // Browsers release the lock whenever the page is hidden.
  const requestLock = () => {
    if (document.visibilityState === 'visible')
      lock = navigator.wakeLock?.request('screen').catch(() => undefined);
  };
  requestLock();
  document.addEventListener('visibilitychange', requestLock);
  return () => {
    document.removeEventListener('visibilitychange', requestLock);
    void lock?.then((sentinel) => sentinel?.release());
  };
};
