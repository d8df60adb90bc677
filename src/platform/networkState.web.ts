import type { NetworkState } from './networkState';

export const networkState: NetworkState = {
  fetch: async () => navigator.onLine,
  subscribe(listener) {
    const tell = () => listener(navigator.onLine);
    tell();
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
