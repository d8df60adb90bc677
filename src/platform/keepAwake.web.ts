import type * as KeepAwake from './keepAwake';

export const keepAwake: typeof KeepAwake.keepAwake = () => {
  let lock: Promise<WakeLockSentinel | undefined> | undefined;
  // Browsers release the lock whenever the page is hidden.
  const hold = () => {
    if (document.visibilityState === 'visible')
      lock = navigator.wakeLock?.request('screen').catch(() => undefined);
  };
  hold();
  document.addEventListener('visibilitychange', hold);
  return () => {
    document.removeEventListener('visibilitychange', hold);
    void lock?.then((held) => held?.release());
  };
};
