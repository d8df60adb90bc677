import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

export interface NetworkState {
  /** Whether the device has a connection. */
  fetch(): Promise<boolean>;
  /** Tells whether there is a connection, now and at each change. Returns what ends the listening. */
  listen(listener: (isConnected: boolean) => void): () => void;
}

// Otherwise the package calls a web page of its own choice every minute to see whether the connection works.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const networkState: NetworkState = {
  fetch: async () => isConnected(await NetInfo.fetch()),
  listen(listener) {
    let last: boolean | undefined;
    return NetInfo.addEventListener((state) => {
      // A phone that goes from one network to another reports that too.
      if (isConnected(state) === last) return;
      last = isConnected(state);
      listener(last);
    });
  },
};

/** As long as the system doesn't know, a request is worth a try. */
const isConnected = (state: NetInfoState) => state.isConnected !== false;
