import type { NetworkState } from './networkState';

export const networkState: NetworkState = {
  fetch: async () => navigator.onLine,
  subscribe(listener) {
    const notify = () => listener(navigator.onLine);
    notify();
    window.addEventListener('online', notify);
    window.addEventListener('offline', notify);
    return () => {
      window.removeEventListener('online', notify);
      window.removeEventListener('offline', notify);
    };
  },
};
