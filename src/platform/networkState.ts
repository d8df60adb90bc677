import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

export interface NetworkState {
  /** Whether the device has a connection. */
  fetch(): Promise<boolean>;
  /** Called with the current state and after each change. Returns the unsubscribe function. */
  subscribe(listener: (isConnected: boolean) => void): () => void;
}

// By default the package requests an outside web page every minute to test the connection.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const networkState: NetworkState = {
  fetch: async () => isConnected(await NetInfo.fetch()),
  subscribe(listener) {
    let last: boolean | undefined;
    return NetInfo.addEventListener((state) => {
      // The package also reports changes between two networks.
      if (isConnected(state) === last) return;
      last = isConnected(state);
      listener(last);
    });
  },
};

/**
 * An unknown state counts as connected, so that requests are tried. Android reports it as not connected: shortly after
 * the start, until it has checked, and for kinds of networks that the package doesn't know.
 */
const isConnected = ({ type, isConnected }: NetInfoState) => type === 'unknown' || isConnected !== false;
